import { Component } from '#engine';
import { CefUtil } from '#framework/bridges/cefUtil';
import { shellPage } from '#framework/bridges/shell';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { LoginManager } from '#session/login/LoginManager';
import { visitState } from '#session/visit';
import { showNotice, showQuestion, showToast } from '../boxes';
import { isReplay } from '../replay/isReplay';

export const PLAYER_LEAVE_TYPE = GameProtocol.ReqPlayerLeave.TYPE;

export const askToEscape = (ok: () => void): void =>
  showQuestion('强制离开会扣除金币，确定要退出？', { ok, isCostly: true });

export const refuseToLeave = (ok?: () => void): void =>
  showNotice('亲爱的牌友，对局中无法退出游戏哦', { ok, okText: '回到对局' });

/** Leaves table and room, and goes to the lobby without waiting for the server's answer. */
export function leaveAtOnce(type: number = PLAYER_LEAVE_TYPE.kWillLeave): void {
  const { roomController } = Hall;
  roomController.leaveTable(type);
  roomController.leaveRoom();
  roomController.quitRoom();
}

/** Seconds without an answer after which the player is told why nothing happens, and after which he goes without one. */
const ANSWERED_WITHIN = 1.5;
const PATIENCE = 5;

/** Seconds in which the table to which a player comes back must be there. */
const TABLE_PATIENCE = 15;

/** The player has asked to leave and still sits there. A reconnect loads the scene anew, and the wish outlives it. */
const wish = visitState(() => ({ toLeave: false }));

export function forgetWishToLeave(): void {
  wish.toLeave = false;
}

/** Every way out of a table ends here: its buttons, the back key, the desktop shell's close button, the server. */
export abstract class TableExit extends Component {
  private isTableHere = false;

  /** The player wishes to go. Asks him, refuses him, or lets him. */
  protected abstract onClose(): void;
  /** A hand runs that needs him: asks whether he escapes, or refuses him. */
  protected abstract onCloseInHand(): void;
  /** Sends the requests to leave, with one of `PLAYER_LEAVE_TYPE`. */
  protected abstract askToLeave(type: number): void;
  /** He has to go, whatever the hand. */
  protected abstract leaveForced(): void;
  /** Has the scene's root go to the lobby, without a word to the servers. */
  protected abstract toLobby(): void;

  override hears() {
    return {
      exitGame: (): void => this.takeCloseButton(),
      btnExit: (forced = false): void => this.onBtnExit(forced),
      leaveGame: (type?: number): void => this.leaveGame(type),
      tableIsHere: (): void => this.onTableHere(),
    };
  }

  override start(): void {
    Hall.roomController.follow(this, { leaveRefused: () => this.onRefused() });
    if (wish.toLeave) this.awaitTable();
  }

  protected leaveGame(type: number = PLAYER_LEAVE_TYPE.kWillLeave): void {
    const { roomController } = Hall;
    wish.toLeave = !roomController.getIsChangeRoom();
    roomController.setLeaveTableFail(false);
    const askedAt = Date.now();
    this.askToLeave(type);
    this.awaitAnswer();
    // A second tap doesn't put off what the first one has begun.
    if (wish.toLeave) this.scheduleOnce(() => this.leaveRoom(askedAt), PATIENCE);
    CefUtil.closeCef();
  }

  /** It takes a while until the client knows that its link is dead, and puts up a message of its own. */
  protected awaitAnswer(): void {
    const askedAt = Date.now();
    this.scheduleOnce(() => {
      const { socket } = connect;
      if (socket?.isLoggedIn && socket.lastSign <= askedAt) showToast('网络不稳定，请稍候...');
    }, ANSWERED_WITHIN);
  }

  private leaveRoom(askedAt: number): void {
    const { roomController } = Hall;
    if (roomController.getLeaveTableFail()) return console.log('the table has not let the player go');
    // A new link may have found his seat already. The scene that it loads asks him there.
    const { socket } = connect;
    if (!socket?.isLoggedIn || socket.loggedInAt > askedAt)
      return console.log('the table has not heard that the player wishes to go');
    roomController.leaveRoom();
    roomController.quitRoom();
  }

  private takeCloseButton(): void {
    shellPage.callToolBalClose = () => this.onClose();
  }

  private onBtnExit(forced: boolean): void {
    if (isReplay()) {
      GlobalData.clearFupanData();
      this.toLobby();
    } else if (LoginManager.getInstance().isCutOff) {
      // Nobody is there who could let him go.
      this.toLobby();
    } else if (forced) this.leaveForced();
    // Only the table to which he comes back can tell whether a hand still needs him.
    else if (this.isComingBack) this.awaitTable();
    else this.onClose();
  }

  /** Not for ever: while the link is lost there is nobody to ask, but a silent server keeps no one. */
  private awaitTable(): void {
    wish.toLeave = true;
    this.awaitAnswer();
    this.scheduleOnce(() => {
      if (wish.toLeave && this.isComingBack && connect.socket?.isLoggedIn) this.onClose();
    }, TABLE_PATIENCE);
  }

  private get isComingBack(): boolean {
    return !this.isTableHere && Hall.roomController.isReconncet();
  }

  private onTableHere(): void {
    const isDue = wish.toLeave && this.isComingBack;
    this.isTableHere = true;
    if (!isDue) return;
    wish.toLeave = false;
    this.onClose();
  }

  /** The server knows of a hand, whatever this screen has seen of it. */
  private onRefused(): void {
    if (!wish.toLeave) return;
    wish.toLeave = false;
    this.onCloseInHand();
  }
}
