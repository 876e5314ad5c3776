import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';

/** Seconds for which a text is there unless the caller says otherwise. */
const USUAL = 3;
/** A longer line is broken. */
const WIDEST = 760;

/** A short text that hides itself and takes no touch. */
abstract class Toast extends fields(Component, { spr_bg: Node, content: Label }) {
  tim: ReturnType<typeof setTimeout> | undefined;

  override onDisable(): void {
    this.clear();
  }

  /** A text in place of one that is still there stays for its full time. `y` moves it from its usual place. */
  setContent(text?: string | null, seconds?: number, y = 0): void {
    this.spr_bg.y = y;
    this.showText(text ?? '');
    this.clear();
    this.tim = setTimeout(() => this.hide(), (seconds || USUAL) * 1000);
  }

  override hears() {
    return { updateInfo: this.setContent.bind(this) };
  }

  clear(): void {
    clearTimeout(this.tim);
  }

  private showText(text: string): void {
    const { content, spr_bg } = this;
    const { node } = content;
    content.overflow = 'none';
    content.text = text;
    if (node.width > WIDEST) {
      node.width = WIDEST;
      content.overflow = 'wrap';
    }
    spr_bg.setSize(node.width + 80, node.height + 38);
  }

  private hide(): void {
    if (this.isValid) this.node.active = false;
  }
}

@activeUIEmit
@component('MessageSimpleBox')
export class MessageSimpleBox extends Toast {}

@activeUIEmit
@component('MessageSimpleBox2')
export class MessageSimpleBox2 extends Toast {}

declare module '#framework/uibus/views' {
  interface Views {
    messageSimpleBox: MessageSimpleBox;
    messageSimpleBox2: MessageSimpleBox2;
  }
}
