import { component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { BlockingLayer } from './blockingLayer';

/** Keeps the player from tapping anything, for a short time without being seen. */
@activeUIEmit
@component('ForbidLayer')
export class ForbidLayer extends fields(BlockingLayer, {
  LabelWait: Label,
  textWait: Node,
  aniWait: Node,
  bgWait: Node,
}) {
  /** Seconds that are left of a short forbid. */
  _runTimerCnt = 0;

  override onEnable(): void {
    super.onEnable();
    this.showLook(true);
  }

  override update(dt: number): void {
    if (this._runTimerCnt <= 0) return;
    this._runTimerCnt -= dt;
    if (this._runTimerCnt <= 0) this.showLook(true);
  }

  override onDestroy(): void {
    console.log('ForbidLayer onDestroy');
  }

  /** Blocks without being seen for so many seconds. */
  onShortForbid(seconds: number): void {
    this._runTimerCnt = seconds;
    this.showLook(seconds <= 0);
  }

  onResetText(text: string, seconds?: number): void {
    console.log('[TEST] onResetText', text);
    this.LabelWait.text = text;
    this.autoTime = seconds || 15;
    this.startTimer();
  }

  override hears() {
    return { reConnect: this.onResetText.bind(this) };
  }

  private showLook(isShown: boolean): void {
    for (const node of [this.textWait, this.aniWait, this.bgWait]) node.active = isShown;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    forbidLayer: ForbidLayer;
  }
}
