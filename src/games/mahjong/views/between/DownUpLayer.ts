import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { RoomNotice, DownUpLayer as Shared } from '#games/common/views/between/index';
import { mahjongSide } from './side';

@activeUIEmit
@component('DownUpLayer_42092')
export class DownUpLayer extends Shared {
  protected get side() {
    return mahjongSide;
  }

  override hears() {
    // A hand can begin within a second of the arrival, so the greeting is left to end by itself.
    return { ...super.hears(), startGame: (_flag: number): void => this.endPause() };
  }
}

@activeUIEmit
@component('UpLayer_42092')
export class UpLayer extends RoomNotice {
  protected readonly isUp = true;
}

declare module '#framework/uibus/views' {
  interface Views {
    downUpLayer_42092: DownUpLayer;
    upLayer_42092: UpLayer;
  }
}
