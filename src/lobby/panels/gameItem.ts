/*
 * Shows one game as a picture and turns a tap on it into a quick start of that game. setItem()
 * must come first, since it sets the gameid that the tap uses. The two components differ only in
 * the bundle and the file name prefix of their pictures.
 */
import { component, fields, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import type { GameRow } from '../data/gameList';
import { playClick } from '../data/soundConfig';
import { lobbyGameUpdateController } from '../games/lobbyGameUpdateController';
import { LobbyPanel } from './lobbyPanel';

/** One game. A tap brings the player to a table that suits his gold. */
export abstract class GameTile extends fields(LobbyPanel, { gameIcon: Sprite }) {
  protected abstract readonly bundle: string;
  protected abstract readonly picture: string;
  gameid = 0;

  setItem({ gameid }: GameRow): void {
    this.gameid = Number(gameid);
    // For GameItem, gameid 12 loads res/texture/gameIcon/img_game_btn_12 from the bundle hall.
    loadRemoteImage(this.gameIcon, `res/texture/gameIcon/${this.picture}${gameid}`, this.bundle);
  }

  onEnterGameBtn(): void {
    playClick();
    lobbyGameUpdateController.checkUpdate(this.gameid, needUpdate => {
      // The answer comes by callback, so the tile may be gone by then. If an update is needed, no
      // game is started from here.
      if (!needUpdate && this.isValid) this.emit('hallBottom', 'quickStartGame', this.gameid);
    });
  }
}

@component('GameItem')
export class GameItem extends GameTile {
  protected readonly bundle = 'hall';
  protected readonly picture = 'img_game_btn_';
}

@component('gameItem_DVSK')
export class gameItem_DVSK extends GameTile {
  protected readonly bundle = 'hall_DVSK';
  protected readonly picture = 'btn_game_';
}
