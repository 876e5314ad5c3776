import { Component } from '#engine';
import { playClick } from '../sound/playClick';
import { pfbm } from '../ui/pfbm';

/**
 * What the player can close: a screen, or a panel in one. Most have nothing to add. What belongs to every end of the
 * view extends `close`; what only his own leaving means, such as a report or a refusal, extends `onBtnClose`.
 */
export class Closable extends Component {
  /** A closed screen stays, with all its state, for the next opening. */
  isKept = false;
  /** Hears that the player has closed the view. */
  protected whenClosed?: (() => void) | null;

  /** What the ✕ calls, and with it the phone's back key. */
  onBtnClose(): void {
    const { whenClosed } = this;
    playClick();
    this.close();
    whenClosed?.();
  }

  /** A screen ends here and opens anew the next time; a panel is only hidden. */
  close(): void {
    if (!this.isKept && pfbm.isUI(this.node)) pfbm.async().closeNode(this.node);
    else this.node.active = false;
  }
}
