import { component } from '../component';
import type { Touch } from '../input/touch';
import { callHandler, type Handler } from './handler';
import { Tappable } from './tappable';

/** Calls its handler when it is tapped, and tells its node's listeners with "click". */
@component('Button')
export class Button extends Tappable {
  /** Receives the touch, which is null when code clicks, and `data`. */
  on: Handler = '';
  data: unknown;

  /** Does what a tap does. */
  click(touch: Touch | null = null): void {
    if (!this.interactable || !this.isValid) return;
    callHandler(this.node, this.on, touch, this.data);
    this.node.emit('click', touch);
  }

  protected onTapped(touch: Touch): void {
    this.click(touch);
  }
}
