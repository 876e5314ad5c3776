import { Component, fields, Node } from '#engine';
import type { GameRow } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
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
  protected readonly otherButtons: readonly ('MoreGameItem' | 'TopGameItem')[] = [];

  protected abstract draw(games: GameRow[]): void;
  /** Goes the whole way into a game, with the check for updates. */
  protected abstract enter(game: GameRow, goOn?: GoOn): void;
  protected abstract onOpenMoreGameBtn(gameid: number, goOn?: GoOn): void;

  override start(): void {
    const buttons = ['GameItem' as const, ...this.otherButtons];
    lobbyGameListController.follow(this, this.hears());
    lobbyToolUtil.follow(this, this.hears());
    lobbyGameUpdateController.follow(this, {
      initProgressUI: gameId => this.emit(buttons, 'initProgressUI', gameId),
      updateProgressUI: (...progress) => this.emit(buttons, 'updateProgressUI', ...progress),
      closeProgressUI: gameId => this.emit(buttons, 'closeProgressUI', gameId),
    });
    // Whoever comes back from a game need not wait for the server.
    this.draw(HallData.getGameListConfig());
  }

  override hears() {
    return {
      respGameList: this.updateGameList.bind(this),
      updateRoomConfig: this.showContests.bind(this),
      onEnterGameBtn: this.onGameListBtn.bind(this),
      onBtnGame: this.onBtnGame.bind(this),
      onJumpEnterGameBtn: this.onJumpGameListBtn.bind(this),
      openMoreGameBtn: this.onOpenMoreGameBtn.bind(this),
    };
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
