import { component, fields, Label, Node, Sprite } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { BlockingLayer } from './blockingLayer';

const WHITE = '#FFFFFF';

/** The wait with a spinner and a text that every part of the client opens by its name. */
@activeUIEmit
@component('WaitingLayer')
export class WaitingLayer extends fields(BlockingLayer, {
  LabelWait: Label,
  Sprite_icon: Node,
  bgWait: Node,
}) {
  private onExpiry?: () => void;

  override onDisable(): void {
    super.onDisable();
    this.onOpacityBG(255);
    this.tint(WHITE);
    this.LabelWait.text = '加载中~';
    this.onExpiry = undefined;
  }

  /** What follows if the wait is still there when its time is over; nothing unless somebody asks for it. */
  setExpiry(onExpiry?: () => void): void {
    this.onExpiry = onExpiry;
  }

  protected override expire(): void {
    const { onExpiry } = this;
    super.expire();
    onExpiry?.();
  }

  /** Without seconds the running countdown goes on, and later waits end after 30. */
  onResetText(text: string, seconds?: number, color?: string): void {
    console.log('[TEST] onResetText', text);
    this.LabelWait.text = text;
    this.autoTime = seconds || 30;
    if (seconds) this.startTimer();
    if (color) this.tint(color);
  }

  /** 0 for a wait that does not dim the screen, up to 255. */
  onOpacityBG(opacity: number): void {
    this.bgWait.opacity = opacity;
  }

  override hears() {
    return { reConnect: this.onResetText.bind(this), setExpiry: this.setExpiry.bind(this) };
  }

  private tint(color: string): void {
    this.LabelWait.color = color;
    for (const sprite of this.Sprite_icon.getComponentsInChildren(Sprite)) sprite.color = color;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    waitingLayer: WaitingLayer;
  }
}
