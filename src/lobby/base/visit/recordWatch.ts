import { toolController } from '#net/roomTree/toolController';
import { visitTimer } from '#session/visit';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { HallData } from '../data/hallData';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { Script } from '../requests/scripts';
import { offerLogin } from './leaving';
import type { LobbyView } from './lobbyView';

const TICK = 1000;
/** The tick at which the player sees that something is missing, and the one at which the lobby gives up. */
const ASK_AGAIN = 3;
const GIVE_UP = 6;
const PATIENCE = 30;

const hasTree = (): boolean => Object.keys(toolController.getTreeData()).length > 0;
const hasGames = (): boolean => HallData.getGameListConfig().length > 0;

export const askForRecord = (): void =>
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);

const clock = visitTimer();

/** Insists on what the lobby can't do without: the player's record and the room tree. */
export const recordWatch = {
  infoCompleteNumer: 0,
  /** The player sees that the lobby waits. */
  isWaiting: false,

  /** `fill` fills the lobby if both are there, and answers whether it is filled. */
  updateLobbyGameInfoComplete(lobby: LobbyView, fill: () => boolean): void {
    this.infoCompleteNumer = 0;
    this.isWaiting = false;
    clock.every(TICK, () => {
      // The tree that the login has asked for comes without a word.
      if (!lobby.isValid || fill()) return;
      this.infoCompleteNumer++;
      if (this.infoCompleteNumer === ASK_AGAIN) this.askAgain(() => fill() || askForRecord());
      if (this.infoCompleteNumer === GIVE_UP) this.giveUp();
    });
  },

  clearCompleteOverTimer: clock.stop,

  /** The lobby has all it needs. */
  onComplete(): void {
    this.clearCompleteOverTimer();
    if (this.isWaiting) hideWaiting();
    this.isWaiting = false;
  },

  askAgain(treeCame: () => void): void {
    this.isWaiting = true;
    showWaiting('请求数据中...', PATIENCE);
    if (!hasTree()) return toolController.getTreeList(treeCame);
    if (hasGames()) this.clearCompleteOverTimer();
    askForRecord();
  },

  giveUp(): void {
    this.clearCompleteOverTimer();
    if (hasTree() && hasGames()) return askForRecord();
    offerLogin();
  },
};
