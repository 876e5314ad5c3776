import { GameConfig } from '#framework/config/gameConfig';
import type { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import { Hall } from '#framework/hall';
import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import { MAKEUSERID } from '#framework/util/values';
import { GameProtocol } from '#net/game/GameProtocol';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { insist } from '#session/links/insist';
import { UserData } from '#session/userData';
import { FWProtocol } from '../frame/FWProtocol';
import { isReplay } from '../replay/isReplay';
import { type FuPanData, REPLAY_PARTS } from '../replay/transfer';
import { GAME_OWNER, GameChannel, gameLink } from './GameChannel';

const { ReqClientAward, ReqPlayerAct, ReqPlayerConnect, ReqUseProps, XYID } = GameProtocol;

/** The script that tops up a player who has bought free play. */
const PLAY_AWARD_SCRIPT = 7812;

/** Milliseconds for which a request for a seat may go unanswered, until the room is asked whether it is there. */
const LONGEST_SILENCE = 5000;

export type FrameEvents = {
  showBtn: [message: FWProtocol.msgShowBtn];
  messageBox: [message: FWProtocol.msgMessageBox];
  /** The server has taken the player from the table. */
  playerLeaveToClient: [text: string];
  respUseProps: [reply: GameProtocol.RespUseProps];
  changeTableDone: [success: boolean];
  sitDownDone: [success: boolean];
  stasrted: [];
  /** A player's link is lost, and back. */
  playerBreak: [player: FWProtocol.msgPlayerBreak];
  playerRelink: [player: FWProtocol.msgPlayerRelink];
  cheatPlayerCount: [reply: GameProtocol.RespCheatPlayerCount];
  /** The members of a JSON record. */
  respPlayAwardGet: [payload: string];
};

/** `text` is the server's reason for a refusal, where it gives one. */
export type PlayerActCallback = (success: boolean, text?: string) => void;

/** What the table-frame controllers of both games hear and ask. Each adds its own handling of the players. */
export abstract class FrameChannel<M extends EventArgs> extends GameChannel<M & FrameEvents> {
  /** A table shows itself, which answers any request for a seat. */
  private onTable = (): void => {};
  private stopWaiting = (): void => {};

  override clear(): void {
    this.stopWaiting();
    super.clear();
  }

  /** Asks for the table as it is now. */
  ReqPlayerConnect(): void {
    const { sessionId, rid, areaid, numId } = UserData;
    this.send(
      new ReqPlayerConnect({
        session_id: sessionId,
        roomid: Number(rid),
        areaid: Number(areaid),
        numid: Number(numId),
      }),
    );
  }

  sendChangeTable(callback?: PlayerActCallback): void {
    this.sendPlayerAct({ action: ReqPlayerAct.Action.kChange2Start }, 'changeTableDone', callback);
  }

  /** Asks for a seat at any table of the room. */
  reqSitDown(callback?: PlayerActCallback): void {
    this.sendPlayerAct({ action: ReqPlayerAct.Action.kSitdown, table_id: -1 }, 'sitDownDone', callback);
  }

  /** Asks the room for the player's money. */
  ReqSR(mode = 1, callback?: (reply: GameProtocol.RespSR) => void): void {
    if (callback) gameLink().once(Processid.game, XYID.kRespSR, this, callback, GAME_OWNER);
    this.send(new HallRelayProtocol.ReqSR({ mode }));
  }

  /** Brings the gold in `UserData` up to date. The desktop shell has no way to the tool service. */
  reqCurrencyInfo(gameid: number, callback?: (reply: ToolProtocol.RespCurrencyInfo) => void): void {
    if (protocolManager.desktopShell) return;
    this.send(new ToolProtocol.ReqCurrencyInfo({ gameid }), (reply: ToolProtocol.RespCurrencyInfo) => {
      UserData.sr = reply.purse;
      callback?.(reply);
    });
  }

  reqPropInfo(callback?: (reply: ToolProtocol.RespNewPlayerPropsData) => void): void {
    if (!isReplay()) Hall.lobbyPropController.reqNewProp(callback);
  }

  /** Uses a prop from the bag at the table; "respUseProps" answers. */
  reqUserPropInfo(props_id: number, count: number, param: string): void {
    this.send(new ReqUseProps({ props_id, count, param: TextEncoderGBK(param), price_id: 0 }));
  }

  reqClientAward(text: string): void {
    this.send(new ReqClientAward({ data: TextEncoderGBK(text) }));
  }

  /** "respPlayAwardGet" answers. */
  sendGetPlayAward(): void {
    this.reqClientAward(`stype=${PLAY_AWARD_SCRIPT};reqPlayAwardGet=1;lobbygameid=${GameConfig.gameid};`);
  }

  protected subscribe(): void {
    const { shared } = this;
    this.on(FWProtocol.msgTableData, () => this.onTable());
    // With a new link the table opens anew, and shows where he sits.
    gameLink().on('socket', 'close', this, () => this.stopWaiting(), GAME_OWNER);
    this.on(FWProtocol.msgShowBtn, message => shared.HandleMsg('showBtn', message));
    this.on(FWProtocol.msgMessageBox, message => shared.HandleMsg('messageBox', message));
    this.on(FWProtocol.msgStarted, () => shared.HandleMsg('stasrted'));
    this.on(FWProtocol.msgPlayerBreak, player => shared.HandleMsg('playerBreak', player));
    this.on(FWProtocol.msgPlayerRelink, player => shared.HandleMsg('playerRelink', player));
    this.onService(XYID.kRespCheatPlayerCount, (reply: GameProtocol.RespCheatPlayerCount) =>
      shared.HandleMsg('cheatPlayerCount', reply),
    );
    this.onService(XYID.kRespUseProps, (reply: GameProtocol.RespUseProps) =>
      shared.HandleMsg('respUseProps', reply),
    );
    this.onService(XYID.kPlayerLeaveEx_ToClient, ({ text }: GameProtocol.PlayerLeaveEx_ToClient) =>
      shared.HandleMsg('playerLeaveToClient', TextDecoderGBK(text ?? [])),
    );
    this.onService(XYID.kChatMsg, (chat: GameProtocol.ChatMsg) => this.scanChat(chat));
  }

  /** `keep` gets the replay file of every hand. */
  protected joinReplays(joiner: FuPanData, keep: (file: number[]) => void): void {
    for (const type of REPLAY_PARTS) {
      this.on(type, part => {
        const file = joiner.take(part);
        if (file) keep(file);
      });
    }
  }

  /**
   * The request goes out once, for a second one could move the player again. While no answer comes, the room is asked
   * for his gold: what it hasn't answered by then is lost.
   */
  private sendPlayerAct(
    act: { action: number; table_id?: number },
    done: 'changeTableDone' | 'sitDownDone',
    callback?: PlayerActCallback,
  ): void {
    if (isReplay()) return;
    // The relay's request asks for any table, and is never answered.
    if (protocolManager.desktopShell)
      return this.send(new HallRelayProtocol.ReqPlayerAct({ m_Action: act.action }));
    this.stopWaiting();
    let isOver = false;
    const answer: PlayerActCallback = (success, text) => {
      if (isOver) return;
      this.stopWaiting();
      this.shared.HandleMsg(done, success);
      callback?.(success, text);
    };
    const doubt = setTimeout(
      () => insist({ ask: heard => this.ReqSR(1, heard), answer: () => answer(false), isOver: () => isOver }),
      LONGEST_SILENCE,
    );
    this.stopWaiting = () => {
      isOver = true;
      clearTimeout(doubt);
    };
    this.onTable = () => answer(true);
    this.send(new ReqPlayerAct(act), ({ flag, msg_box }: GameProtocol.RespPlayerAct) => {
      const success = flag === 0;
      answer(success, msg_box ? TextDecoderGBK(success ? [] : msg_box.text) : undefined);
    });
  }

  /** Scripts answer through the chat, as "name|payload". */
  private scanChat({ areaid, numid, msg }: GameProtocol.ChatMsg): void {
    if (!MAKEUSERID(areaid, numid)) return;
    const [name, payload] = TextDecoderGBK(msg).split('|');
    if (name === 'respPlayAwardGet' && payload !== undefined) this.shared.HandleMsg(name, payload);
  }

  /** The channel with the events that are known here, whatever a game adds. */
  private get shared(): Pick<ControllerChannel<FrameEvents>, 'HandleMsg'> {
    return this as ControllerChannel<EventArgs>;
  }
}
