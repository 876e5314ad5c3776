import { Changed } from '../changes';
import { Component } from '../component';

/** A component that puts something on the screen. A node shows its first enabled one, below its children. */
export abstract class Drawable extends Component {
  /** Tells the renderer which painter to use. */
  abstract readonly look: 'sprite' | 'text';
  /** Whether it belongs to something that can't be used now. */
  abstract grey: boolean;

  redraw(): void {
    this.node?.touch(Changed.look);
  }
}
