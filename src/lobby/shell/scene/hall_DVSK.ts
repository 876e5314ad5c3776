import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LobbyScene } from './lobbyScene';

/** The lobby of the edition that runs by default. It has a background of its own, whatever the player wears. */
@activeUIEmit
@component('Hall_DVSK')
export class HallScene_DVSK extends LobbyScene {
  override onFinishLoginConfig(): void {
    super.onFinishLoginConfig();
    this.emit('hallBottom', 'updateStoreInfo');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hall_DVSK: HallScene_DVSK;
  }
}
