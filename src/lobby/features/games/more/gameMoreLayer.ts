import { component, fields, instantiate, Node, PageView, Toggle } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import type { GameRow } from '#lobby/base/data/gameList';
import type { GoOn } from '../grid/gameButton';
import { GridTile } from '../grid/gridTile';
import { tilePlaces } from '../grid/tilePlaces';

/** How far a tile's badges look out over its edges. A page cuts off what looks out of it. */
const BADGE = 16;

/** The games that have no tile in the lobby, on pages. */
@activeUIEmit
@component('gameMoreLayer')
export class gameMoreLayer extends fields(baseUI, {
  ZW_MoreGame_PageView: PageView,
  /** What the pages are copied from, and their dots. */
  ZW_MoreGame_Item: Node,
  ZW_PageIndex_Item: Node,
  ZW_MoreGame_PageIndex: Node,
}) {
  /** A download goes on in its tile. */
  override isKept = true;
  /** On one page. */
  readonly maxShowGame = 6;
  moreGameList: GameRow[] | null = null;

  override hears() {
    return { openGame: this.openGame.bind(this) };
  }

  /** The pages are made once. `start` is the place of the first game in the lobby's list. */
  setMoreGameList(start: number, games: GameRow[]): void {
    const { maxShowGame, ZW_MoreGame_PageView: pages } = this;
    if (pages.getPages().length) return;
    this.moreGameList = games;
    const { height, width } = this.ZW_MoreGame_Item;
    const room = { width: width - 2 * BADGE, height: height - 2 * BADGE };
    const { places, scale } = tilePlaces(Math.min(games.length, maxShowGame), room);
    for (let first = 0; first < games.length; first += maxShowGame) {
      const page = instantiate(this.ZW_MoreGame_Item);
      page.active = true;
      pages.addPage(page);
      for (const [i, tile] of page.getComponentsInChildren(GridTile).entries()) {
        tile.node.active = first + i < games.length;
        if (!tile.node.active) continue;
        tile.node.setPosition(places[i].x, places[i].y);
        tile.node.scale = scale;
        tile.setItem(start + first + i);
      }
      this.ZW_MoreGame_PageIndex.addChild(instantiate(this.ZW_PageIndex_Item));
    }
    this.onTouchBgPageView();
  }

  openGame(gameid: number, goOn?: GoOn): void {
    const { maxShowGame, moreGameList, ZW_MoreGame_PageView: pages } = this;
    const place = moreGameList?.findIndex(game => Number(game.gameid) === Number(gameid)) ?? -1;
    if (place < 0) return;
    const page = Math.floor(place / maxShowGame);
    pages.scrollToPage(page, 0);
    this.onTouchBgPageView();
    const tile = pages.getPages()[page].getComponentsInChildren(GridTile)[place % maxShowGame];
    this.emit('hallGameInfoLayer', 'clickGameByNode', gameid, tile.node, goOn);
  }

  /** Another page has come: its dot lights up. A single page needs none. */
  onTouchBgPageView(): void {
    const { ZW_MoreGame_PageIndex: dots, ZW_MoreGame_PageView: pages } = this;
    const current = pages.getCurrentPageIndex();
    for (const [i, dot] of dots.children.entries()) {
      dot.active = dots.children.length > 1;
      dot.getComponent(Toggle)!.isChecked = i === current;
      dot.getChildByName('bg')!.active = i !== current;
    }
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameMoreLayer: gameMoreLayer;
  }
}
