import { Component, component } from '../component';
import { toLocal } from '../geometry';
import { takeOver } from '../input/pointer';
import { claim, type Touch } from '../input/touch';
import { callHandler, type Handler } from './handler';
import { Progress, toShare } from './progress';

/** A handle that the player moves along the node's width. */
@component('Slider')
export class Slider extends Component {
  /** Receives the slider and `data` when the player moves the handle. The node emits "changed" as well. */
  on: Handler = '';
  data: unknown;
  /** Name of the node below that is the handle. */
  handle = 'handle';
  /** Name of the node below whose `Progress` follows; empty without one. */
  bar = '';
  private _progress = 0;

  /** 0..1 */
  get progress() {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = toShare(value);
    this.refresh();
  }

  override onLoad(): void {
    this.node.on('size-changed', this.refresh, this);
    this.refresh();
  }

  override onEnable(): void {
    this.node.on('touch-start', this.grasp, this);
    this.node.on('touch-move', this.follow, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this.grasp, this);
    this.node.off('touch-move', this.follow, this);
  }

  private grasp(touch: Touch): void {
    if (!claim(touch, this.node)) return;
    takeOver(touch, this.node);
    this.follow(touch);
  }

  private follow(touch: Touch): void {
    if (touch.holder !== this.node) return;
    const { node } = this;
    this.progress = toLocal(node, touch).x / node.width + node.anchorX;
    callHandler(node, this.on, this, this.data);
    node.emit('changed', this);
  }

  private refresh(): void {
    const { node, _progress: progress } = this;
    const handle = node.find(this.handle);
    if (handle) handle.x = (progress - node.anchorX) * node.width;
    const bar = this.bar ? node.find(this.bar)?.getComponent(Progress) : null;
    if (bar) bar.progress = progress;
  }
}
