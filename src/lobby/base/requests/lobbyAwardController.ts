import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { objToStr } from '#framework/format/requestText';
import { Hall } from '#framework/hall';
import { TIME_OUT } from '#framework/http/exchange';
import { TIMED_OUT } from '#framework/http/net';
import { showToast } from '#framework/ui/boxes';
import { hideWaiting } from '#framework/ui/waiting';
import { formatLuaAwardData } from '#framework/util/awardText';
import { describeMessage } from '#net/log';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { claim } from '#session/claims';
import { insist } from '#session/links/insist';
import { askServer } from '#session/links/keepAsking';
import { UserData } from '#session/userData';
import { BaseControllerData } from '../data/baseControllerData';
import { GameIDList } from '../data/gameIDList';
import { isSubsidised } from '../data/gameList';
import { HallData } from '../data/hallData';
import { playerGameDataController } from '../identity/playerGameDataController';
import { members, pairs, readPayload, type ScriptReply } from './payload';
import { takeReply } from './replies';
import { Script } from './scripts';
import { type PlayPass, type Relief, readPlayPass, readRelief } from './subsidies';

/** Texts, numbers and flags, as the script wants them. */
type Parameters = Readonly<Record<string, unknown>>;
type ReplyCallback = (reply: ScriptReply) => unknown;
type DataCallback<T = unknown> = (data: T) => unknown;

interface ClaimAnswer {
  code: number;
  /** Nothing when it got lost. */
  reply?: ScriptReply;
  message?: string;
}

/** The scripts that the lobby asks at its start. */
const RequestType = {
  respLogoutStatus: 7766,
  respTicketActInfo: 7783,
  respShopAwardInfo: 7803,
  respRunHourse: 7807,
  reqGoldCoupon: 7837,
  reqXNLayer: 7840,
} as const;

const RELIEF_PAUSE = 1000;
const REPLAY_PIECE = 2000;

/**
 * The way to the server's scripts, behind which stand most of the lobby's features. A request has a type and named
 * parameters. The reply has a name: what the lobby knows by it is kept and told to everybody who listens here, each of
 * whom makes a record of it with a reader.
 */
class LobbyAwardController extends BaseControllerData {
  readonly reqType = RequestType;
  /** The relief was asked for a moment ago. */
  bankruptcyLimit = false;

  constructor() {
    super('LobbyAwardController');
  }

  init(): void {
    this.clear();
    this.clearData('respShopAwardInfo');
    this.clearData('respShopAwardData');
  }

  /** Asks a script. Only a sound reply comes back. */
  onReqLobbyAward(
    parameters: Parameters,
    type: number,
    gameid = GameConfig.lobbyid,
    callback?: ReplyCallback | null,
  ): void {
    this.reqAwardInfo(onThisChannel(parameters), type, gameid, reply => this.take(reply, callback));
  }

  /** The same for what a script gives the player or takes from him: it is done once, and asked for until it answers. */
  claim(
    parameters: Parameters,
    type: number,
    gameid = GameConfig.lobbyid,
    callback?: ReplyCallback | null,
  ): void {
    const send = (reqid: string, heard: (answer: ClaimAnswer) => void) => {
      const ask = (take: ReplyCallback) =>
        this.reqAwardInfo(onThisChannel({ ...parameters, reqid }), type, gameid, take);
      const answer = (reply: ScriptReply) => heard({ code: 0, reply });
      // A script that fails is no lost link.
      if (deployment.answersAgain) return void insist({ ask, answer, patience: Infinity });
      const lost = setTimeout(heard, TIME_OUT, { ...TIMED_OUT });
      ask(reply => {
        clearTimeout(lost);
        answer(reply);
      });
    };
    claim(`script ${type} ${objToStr(parameters)}`, send, ({ reply, message }) => {
      if (reply) return this.take(reply, callback);
      hideWaiting();
      showToast(message!);
    });
  }

  /** False when there is nobody any more who could show what the reply has brought. */
  private take(reply: ScriptReply, callback?: ReplyCallback | null): boolean {
    const isHeard = takeReply(reply, (message, ...data) => this.HandleMsg(message, ...data));
    if (isHeard === undefined) return false;
    if (isHeard === null && !callback) console.warn(`nobody knows the reply "${reply[0]}": see replies.ts`);
    const isShown = !!callback && callback(reply) !== false;
    return isHeard || isShown;
  }

  /** Asks a script and leaves the reply to the caller. */
  reqAwardInfo(data: string, type: number, gameid: number, callback: ReplyCallback): void {
    const { areaid } = GameConfig;
    const request = new ToolProtocol.ReqAwardInfo({
      areaid,
      gameid,
      numid: Number(UserData.numId),
      data,
      type,
    });
    const take = (reply: ToolProtocol.RespAwardInfo) => {
      if (reply.error_code || !reply.msg)
        console.error('AwardModel reqAwardInfo err', describeMessage(reply));
      else callback(reply.msg.split('|'));
    };
    askServer(request, take);
  }

  /** Takes the relief. Only when it was granted does the callback come. */
  onReqBankruptcy(gameid = GameConfig.lobbyid, callback?: DataCallback<Relief> | null): void {
    if (this.bankruptcyLimit) return;
    this.bankruptcyLimit = true;
    setTimeout(() => {
      this.bankruptcyLimit = false;
    }, RELIEF_PAUSE);
    this.claim({ reqBankruptcyAward: 1 }, Script.relief, gameid, reply => {
      const relief = readRelief(reply[0] === 'respBankruptcyAward' && readPayload(reply, members));
      if (relief.flag !== 0) return false;
      playerGameDataController.reqNewGameInfo();
      HallData.setBrokenApplyCount(relief.info.totalCount - relief.info.curCount);
      return callback ? callback(relief) : false;
    });
  }

  // The offers of the tables: `gameidEx` is the table's game.

  onReqBankruptGiftEx(
    gameid = GameConfig.lobbyid,
    roomLevel?: number,
    gameidEx?: number,
    callback?: DataCallback,
  ): void {
    const parameters = { reqRevengeBankrupt: 1, roomLevel, gameidEx };
    this.ask('respSKRevengeBankrupt', parameters, Script.bankruptGift, gameid, callback);
  }

  onReRevengeGift(
    gameid = GameConfig.lobbyid,
    roomLevel?: number,
    gameidEx?: number,
    callback?: DataCallback,
  ): void {
    this.ask(
      'respRevegeInfo',
      { reqRevegeInfo: 1, roomLevel, gameidEx },
      Script.revengeGift,
      gameid,
      callback,
    );
  }

  onReqDoubleGiftGift(
    gameid = GameConfig.lobbyid,
    roomLv?: number,
    gameidEx?: number,
    callback?: DataCallback,
  ): void {
    this.ask(
      'respDoubleGiftInfo',
      { reqDoubleGiftInfo: 1, roomLv, gameidEx },
      Script.doubleGift,
      gameid,
      callback,
    );
  }

  onReqPlayAwardGiftPower(gameid = GameConfig.lobbyid, callback?: DataCallback<PlayPass>): void {
    this.ask('respPlayAwardPower', { reqPlayAwardPower: 1 }, Script.playPasses, gameid, data =>
      callback?.(readPlayPass(data)),
    );
  }

  /** False when the game has no such help. */
  onReqXinRenBuzhuInfo(gameid: number = GameIDList.DVSK, callback?: DataCallback): boolean {
    if (!isSubsidised(gameid)) {
      console.log(`[XRBZ]<C2S>${gameid}不在活动范围内!`);
      return false;
    }
    this.onReqLobbyAward({ cmdid: 'reqXinRenBuZhuInfo' }, Script.newPlayerHelp, gameid, reading(callback));
    return true;
  }

  onReqXinRenBuzhuAward(gameid: number = GameIDList.DVSK, isFree = true, callback?: DataCallback): void {
    const parameters = { cmdid: 'reqXinRenBuZhuAward', reqType: isFree ? 0 : 1 };
    this.claim(parameters, Script.newPlayerHelp, gameid, reading(callback));
  }

  /** Fetches the player's score in the audition for the televised match. */
  onReqAuditionMatch(gameid: number = GameIDList.MWSK, callback?: DataCallback): void {
    this.reqAwardInfo('', Script.auditionScore, gameid, ([name, payload]) => {
      if (name !== 'MatchScoreInfo' || !payload) return;
      const info = formatLuaAwardData(payload);
      UserData.auditionMatchScore = read.number(info.matchscore);
      callback?.(info);
    });
  }

  handleCollectAward(payload: string): unknown {
    return readPayload(['handleCollectAward', payload], pairs);
  }

  /** Stores a replay on the server, piece by piece. */
  reqUploadRecord(replay: string): void {
    const total = Math.ceil(replay.length / REPLAY_PIECE);
    const send = (index: number) => {
      const piece = replay.slice((index - 1) * REPLAY_PIECE, index * REPLAY_PIECE);
      const data = `${objToStr({ cmdid: 1, index, total })};data='${piece}'`;
      this.reqAwardInfo(data, Script.replays, GameConfig.lobbyid, ([name]) => {
        if (name === 'respUploadFupan' && index < total) send(index + 1);
      });
    };
    send(1);
  }

  /** Asks a script whose reply concerns nobody but the caller. */
  private ask(
    replyName: string,
    parameters: Parameters,
    type: number,
    gameid: number,
    callback?: DataCallback,
  ): void {
    this.reqAwardInfo(onThisChannel(parameters), type, gameid, reply => {
      const data = reply[0] === replyName && reply[1] && readPayload(reply, members);
      if (data) callback?.(data);
    });
  }
}

const onThisChannel = (parameters: Parameters): string =>
  objToStr({ ...parameters, channelid: GameConfig.channelid });

const reading =
  (callback?: DataCallback): ReplyCallback =>
  reply => {
    const data = readPayload(reply);
    return data && callback ? callback(data) : false;
  };

export const lobbyAwardController = new LobbyAwardController();

declare module '#framework/hall' {
  interface HallServices {
    lobbyAwardController: LobbyAwardController;
  }
}

Hall.add('lobbyAwardController', lobbyAwardController);
