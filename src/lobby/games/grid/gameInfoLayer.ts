import { Component, fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import type { GameRow } from '../../data/gameList';
import { HallData } from '../../data/hallData';
import { playClick } from '../../data/soundConfig';
import { openFeature } from '../../later';
import { lobbyToolUtil } from '../../tools/lobbyToolUtil';
import { reportEvent } from '../../tools/reportEvent';
import { lobbyGameListController } from '../lobbyGameListController';
import { lobbyGameUpdateController } from '../lobbyGameUpdateController';
import type { GoOn } from './gameButton';
import { GridTile } from './gridTile';
import { hallGameInfoPresenter } from './hallGameInfoPresenter';
import { offerInfiniteGold } from './infiniteGold';
import { openGame } from './openGame';

/**
 * The games, in the middle of the lobby. A tile brings its game up to date and then asks here to open it; others ask
 * by the UI bus. `button` is what the player has tapped, and null for whoever sends him to a game.
 */
export abstract class GameInfoLayer extends fields(Component, { gameBtn: [Node] }) {
  /** Buttons beside the grid's own that show how far a download is. */
  protected readonly otherButtons: string[] = [];

  protected abstract draw(games: GameRow[]): void;
  /** Goes the whole way into a game, with the check for updates. */
  protected abstract enter(game: GameRow, goOn?: GoOn): void;
  protected abstract onOpenMoreGameBtn(gameid: number, goOn?: GoOn): void;

  start(): void {
    const owner = this.className;
    const hear = (event: string, ...args: any[]) => this.isValid && this.onListens(event, ...args);
    lobbyGameListController.onHandleMsgNew(hear, null, owner);
    lobbyToolUtil.onHandleMsgNew(hear, null, owner);
    lobbyGameUpdateController.onHandleMsgNew(
      (...progress) => this.isValid && this.emit(['GameItem', ...this.otherButtons], ...progress),
      null,
      owner,
    );
    // Whoever comes back from a game need not wait for the server.
    this.draw(HallData.getGameListConfig());
  }

  onListens(event: string, ...[first, second, third]: any[]): void {
    if (event === 'respGameList') this.updateGameList(first);
    else if (event === 'updateRoomConfig') this.showContests();
    else if (event === 'onEnterGameBtn') this.onGameListBtn(first, second);
    else if (event === 'onBtnGame') this.onBtnGame(first, second);
    else if (event === 'onJumpEnterGameBtn') this.onJumpGameListBtn(first, second, third);
    else if (event === 'openMoreGameBtn') this.onOpenMoreGameBtn(first, second);
  }

  updateGameList(games: GameRow[]): void {
    this.draw(games);
    hallGameInfoPresenter.checkNormalGameUI();
    offerInfiniteGold();
  }

  /** Places count from 1. */
  onGameListBtn(button: unknown, place: number): void {
    const game = HallData.getGameListConfig()[place - 1];
    if (!game) return;
    if (!button) return this.enter(game);
    playClick();
    openGame(game);
  }

  onBtnGame(_button: unknown, gameid: number | string): void {
    const game = HallData.getGameinfoByGameid(gameid);
    if (game) openGame(game);
  }

  onJumpGameListBtn(_button: unknown, place: number, goOn?: GoOn): void {
    const game = HallData.getGameListConfig()[place - 1];
    if (game) this.enter(game, goOn);
  }

  /** The entry to the private rooms, in scenes that have it here. */
  onBoxRoomBtn(): void {
    playClick();
    openFeature('boxRoomLayer').cb(() => this.emit('hall', 'checkJoinRoom'));
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_FRIENDS, '点击好友房入口');
  }

  /** The tiles that are seen, in the order of the list. */
  protected get tiles(): GridTile[] {
    return this.gameBtn.filter(({ active }) => active).map(node => node.getComponent(GridTile)!);
  }

  /** Shows the first so many games of the list. */
  protected drawTiles(count: number): void {
    for (const [i, node] of this.gameBtn.entries()) {
      node.active = i < count;
      if (node.active) node.getComponent(GridTile)!.setItem(i);
    }
  }

  private showContests(): void {
    for (const tile of this.tiles) tile.showContest();
  }
}
