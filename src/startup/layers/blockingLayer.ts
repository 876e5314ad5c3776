import { Component } from '#engine';

/** Covers the screen while the client waits, and hides itself after a time when nobody else does. */
export abstract class BlockingLayer extends Component {
  /** Seconds until the layer hides itself. They hold for later shows in the same scene as well. */
  autoTime = 15;
  timer: ReturnType<typeof setTimeout> | undefined;

  override onEnable(): void {
    console.log(`${this.className} onEnable`);
    this.startTimer();
  }

  override onDisable(): void {
    console.log(`${this.className} onDisable`);
    clearTimeout(this.timer);
  }

  /** A plain timer, because a wait also ends while the page is hidden. */
  protected startTimer(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.expire(), this.autoTime * 1000);
  }

  protected expire(): void {
    this.node.active = false;
  }
}
