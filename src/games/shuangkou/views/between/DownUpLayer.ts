import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { RoomNotice, DownUpLayer as Shared } from '#games/common/views/between/index';
import { cardSide } from './side';

@activeUIEmit
@component('DownUpLayer_42038')
export class DownUpLayer extends Shared {
  protected get side() {
    return cardSide;
  }

  override hears() {
    return { ...super.hears(), gameStart: (): void => this.clear() };
  }
}

@activeUIEmit
@component('UpLayer_42038')
export class UpLayer extends RoomNotice {
  protected readonly isUp = true;
}

@activeUIEmit
@component('DownLayer_42038')
export class DownLayer extends RoomNotice {
  protected readonly isUp = false;
}

declare module '#framework/uibus/views' {
  interface Views {
    downUpLayer_42038: DownUpLayer;
    upLayer_42038: UpLayer;
    downLayer_42038: DownLayer;
  }
}
