/*
 * Spreads the configured games over a fixed set of tile nodes. The layout runs at start, again
 * when the node changes size, and again when the game list controller speaks. One pass picks the
 * games, asks for places and a scale that suit their number, and fills or hides the tiles.
 */
import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { HallData } from '../data/hallData';
import { lobbyGameListController } from '../games/lobbyGameListController';
import { GameTile } from './gameItem';
import { LobbyPanel } from './lobbyPanel';
import { tilePlaces } from './tilePlaces';

/** The games, in the middle of the lobby. */
@activeUIEmit
@component('HallGameInfoLayer')
export class HallGameInfoLayer extends fields(LobbyPanel, { gameBtn: [Node] }) {
  start(): void {
    this.node.on('size-changed', this.updateGameList, this);
    lobbyGameListController.onHandleMsgNew(() => this.updateGameList(), null, this.className);
    this.updateGameList();
  }

  onListens(): void {}

  updateGameList(): void {
    if (!this.isValid) return;
    // Games beyond the number of tiles are dropped. With 8 tiles, 10 games show the first 8, and 5
    // games hide the last 3.
    const games = HallData.getGameListConfig().slice(0, this.gameBtn.length);
    const { places, scale } = tilePlaces(games.length, this.node);
    for (const [i, tile] of this.gameBtn.entries()) {
      tile.active = i < games.length;
      if (!tile.active) continue;
      tile.setPosition(places[i].x, places[i].y);
      tile.scale = scale;
      tile.getComponent(GameTile)?.setItem(games[i]);
    }
  }
}

@activeUIEmit
@component('HallGameInfoLayer_DVSK')
export class HallGameInfoLayer_DVSK extends HallGameInfoLayer {}
