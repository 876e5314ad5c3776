import { Component, component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';

/** Shown while a line-up room looks for the other players. */
@activeUIEmit
@component('MatchLayer_42038')
export class MatchLayer extends Component {
  private isWanted = false;

  override hears() {
    return { showUI: (): void => this.onShow(), resetUI: (): void => this.show(false) };
  }

  /** It can have been asked for before its start. */
  override start(): void {
    this.show(this.isWanted);
  }

  onShow(): void {
    this.show(true);
  }

  private show(shown: boolean): void {
    this.isWanted = this.node.active = shown;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    matchLayer_42038: MatchLayer;
  }
}
