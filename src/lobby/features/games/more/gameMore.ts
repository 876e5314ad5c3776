import { component, fields, Node, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import type { GameRow } from '#lobby/base/data/gameList';
import { playClick } from '#lobby/base/data/soundConfig';
import type { GoOn } from '../grid/gameButton';

/** The button for the games that have no tile, with the pictures of the first of them. */
@activeUIEmit
@component('gameMore')
export class gameMore extends fields(baseUI, { ZW_More_List: Node }) {
  override isAutoTop = false;
  /** The first of them has this place in the lobby's list. */
  startIndex = 0;
  moreGameList: GameRow[] = [];

  override hears() {
    return { openMoreGame: this.openMoreGames.bind(this) };
  }

  setStartIndex(index: number): void {
    this.startIndex = index;
  }

  setMoreGameList(games: GameRow[]): void {
    this.moreGameList = games;
    for (const [i, icon] of this.ZW_More_List.children.entries()) {
      icon.active = i < games.length;
      if (!icon.active) continue;
      const picture = `res/texture/gameIcon/btn_game_${games[i].gameid}`;
      loadRemoteImage(icon.getComponent(Sprite), picture, 'hall_DVSK');
    }
  }

  onBtnOpenMoreGame(): void {
    playClick();
    this.openMoreGames();
  }

  /** With a game it goes on into that. */
  private openMoreGames(gameid?: number, goOn?: GoOn): void {
    const dialog = pfbm.async().ui('gameMoreLayer').show();
    dialog.callFun('setMoreGameList', this.startIndex, this.moreGameList);
    if (gameid) dialog.callFun('openGame', gameid, goOn);
    dialog.autoTop();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameMore: gameMore;
  }
}
