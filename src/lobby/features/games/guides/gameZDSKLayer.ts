import { component } from '#engine';
import { Closable } from '#framework/views/closable';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';

/** Recommends the game with the doubling cards. */
@component('GameZDSKLayer')
export class GameZDSKLayer extends Closable {
  onBtnGoGame(): void {
    lobbyToolUtil.jumpOtherLayer({ gameid: GameIDList.SKRVD });
    this.onBtnClose();
  }
}
