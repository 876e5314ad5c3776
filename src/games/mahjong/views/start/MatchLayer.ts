import { Component, component, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { TableData2 } from '../../model/table/TableData2';
import { isHandRunning } from '../../model/tiles/Constants';

/** Covers the table while a lineup room looks for players. */
@activeUIEmit
@component('MatchLayer_42092')
export class MatchLayer extends Component {
  override hears() {
    return { resetUI: (): void => this.resetUI(), showUI: (): void => this.onShow() };
  }

  override onLoad(): void {
    this.resetUI();
  }

  onShow(): void {
    this.node.active = !isHandRunning(TableData2.getGameStep());
    tween(this.node).set({ opacity: 0 }).to(0.2, { opacity: 255 }).start();
  }

  private resetUI(): void {
    this.node.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    matchLayer_42092: MatchLayer;
  }
}
