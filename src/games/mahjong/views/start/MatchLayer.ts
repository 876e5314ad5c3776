import { Component, component, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { TableData2 } from '../../model/table/TableData2';
import { isHandRunning } from '../../model/tiles/Constants';

/** Covers the table while a lineup room looks for players. */
@activeUIEmit
@component('MatchLayer_42092')
export class MatchLayer extends Component {
  private isWanted = false;

  override hears() {
    return { resetUI: (): void => this.show(false), showUI: (): void => this.onShow() };
  }

  /** It can have been asked for before its start. */
  override start(): void {
    this.show(this.isWanted);
  }

  onShow(): void {
    this.show(!isHandRunning(TableData2.getGameStep()));
    tween(this.node).set({ opacity: 0 }).to(0.2, { opacity: 255 }).start();
  }

  private show(isShown: boolean): void {
    this.isWanted = this.node.active = isShown;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    matchLayer_42092: MatchLayer;
  }
}
