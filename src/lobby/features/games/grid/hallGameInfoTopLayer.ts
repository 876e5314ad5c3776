import { Component, component, fields } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { GameItem } from './gameItem';

/** A single tile for the doubling game, for scenes that have no strip of recommended games. */
@activeUIEmit
@component('hallGameInfoTopLayer')
export class hallGameInfoTopLayer extends fields(Component, { gameItem: GameItem }) {
  start(): void {
    lobbyGameListController.onHandleMsgNew(() => this.isValid && this.showGame(), null, this.className);
    this.showGame();
  }

  private showGame(): void {
    const place = HallData.placeOfGame(GameIDList.SKRVD);
    this.gameItem.node.active = place >= 0;
    this.gameItem.setItem(place);
  }

  onGameBtn(): void {
    lobbyToolUtil.jumpOtherLayer({ gameid: GameIDList.SKRVD });
  }
}
