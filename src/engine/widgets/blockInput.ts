import { Component, component } from '../component';
import type { Touch } from '../input/touch';

/** Keeps touches from everything behind the node and above it in the tree. */
@component('BlockInput')
export class BlockInput extends Component {
  override onEnable(): void {
    this.node.on('touch-start', this.block, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this.block, this);
  }

  private block(touch: Touch): void {
    touch.stop();
  }
}
