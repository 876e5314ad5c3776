import { component, fields, type Node } from '#engine';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import type { GameRow } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { gameMore } from '../more/gameMore';
import { isPluginGame } from '../plugin/pluginGames';
import { lobbyGameH5Controller } from '../web/lobbyGameH5Controller';
import type { GoOn } from './gameButton';
import { GameInfoLayer } from './gameInfoLayer';
import { GridTile } from './gridTile';
import { openPluginGame } from './openGame';
import { tilePlaces } from './tilePlaces';

/** The games in the edition that runs by default. The last tile gives way to a button for those that have no room. */
@activeUIEmit
@component('HallGameInfoLayer_DVSK')
export class HallGameInfoLayer_DVSK extends fields(GameInfoLayer, { gameMoreBtn: gameMore }) {
  override start(): void {
    this.node.on('size-changed', this.arrange, this);
    super.start();
  }

  override hears() {
    return { ...super.hears(), clickGameByNode: this.clickGameByNode.bind(this) };
  }

  protected draw(games: GameRow[]): void {
    const { gameBtn, gameMoreBtn } = this;
    const hasMore = games.length > gameBtn.length;
    const count = hasMore ? gameBtn.length - 1 : games.length;
    this.drawTiles(count);
    gameMoreBtn.node.active = hasMore;
    gameMoreBtn.setStartIndex(count);
    gameMoreBtn.setMoreGameList(games.slice(count));
    this.arrange();
  }

  private arrange(): void {
    const shown = [...this.gameBtn, this.gameMoreBtn.node].filter(({ active }) => active);
    const { places, scale } = tilePlaces(shown.length, this.node);
    for (const [i, node] of shown.entries()) {
      node.setPosition(places[i].x, places[i].y);
      node.scale = scale;
    }
  }

  protected enter({ gameid }: GameRow, goOn?: GoOn): void {
    const tile = this.gameBtn[HallData.placeOfGame(gameid)];
    if (tile?.active) this.clickGameByNode(Number(gameid), tile, goOn);
    else this.emit('gameMore', 'openMoreGame', Number(gameid), goOn);
  }

  /** Others can't know which games have no tile here. */
  protected onOpenMoreGameBtn(gameid: number, goOn?: GoOn): void {
    const game = HallData.getGameinfoByGameid(gameid);
    if (game) this.enter(game, goOn);
  }

  /** Does what a tap on the game's tile does, which can also be one among the further games. */
  clickGameByNode(gameid: number, node: Node, goOn?: GoOn): void {
    if (isPluginGame(gameid)) openPluginGame(gameid);
    else if (lobbyGameH5Controller.isGameH5(gameid))
      pfbm
        .async()
        .ui(outsideName(`gameH5${gameid}`))
        .show()
        .autoTop();
    else node.getComponent(GridTile)?.onEnterGameBtn(null, goOn);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hallGameInfoLayer_DVSK: HallGameInfoLayer_DVSK;
  }
}
