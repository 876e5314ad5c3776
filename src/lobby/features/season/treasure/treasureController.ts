import { pfbm } from '#framework/ui/pfbm';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { refreshPurse, spend } from '#lobby/base/purchase/index';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { faceOf, tokenFace } from './awardFaces';
import { AutoDraw, LOG_LENGTH } from './define';
import {
  type Award,
  type LogEntry,
  type Outcome,
  readInfo,
  readLog,
  readOutcome,
  type TreasureInfo,
} from './records';
import { treasureData } from './treasureData';

const PATH = '202211/sktb/';

type TreasureMessages = {
  updateTreasureBaseInfo: [info: TreasureInfo | undefined];
  updateTreasureRed: [];
  updateTreasureBeadNum: [beads: number];
  updateTreasureGetTaskAward: [];
  updateTreasureGetAccAward: [];
  updateTreasureExchange: [];
  treasureAutoDraw: [kind: AutoDraw];
};

const who = () => ({ numid: UserData.numid, areaid: UserData.areaid });

const tellRefusal = ({ message, describe }: Reply): void => showMessage(message || describe);

/** The treasure hunt's requests, and what follows each of them. `done` comes last, and only after a success. */
class TreasureController extends ActivityClient<TreasureMessages> {
  readonly className = 'TreasureController';
  /** The wait layer comes too late for a double tap. */
  private readonly request = visitState(() => ({ isActing: false }));

  /** With `redOnly` the record is stored all the same, but no page is drawn anew. */
  reqBaseInfo(done?: (info?: TreasureInfo) => void, redOnly = false): void {
    const take = ({ code, data, message }: Reply<TreasureInfo>) => {
      if (code !== 0) return console.log('treasure info failed:', message);
      if (data?.etime) treasureData.store(data);
      if (redOnly) this.HandleMsg('updateTreasureRed');
      else this.HandleMsg('updateTreasureBaseInfo', data);
      done?.(data);
    };
    this.ask(`${PATH}info`, who(), readInfo, take);
  }

  sendReqRed(): void {
    this.reqBaseInfo(undefined, true);
  }

  reqLog(done?: (log: LogEntry[]) => void): void {
    const take = (reply: Reply<ReturnType<typeof readLog>>) => {
      if (reply.code !== 0) return tellRefusal(reply);
      treasureData.log = reply.data?.list.slice(0, LOG_LENGTH) ?? [];
      done?.(treasureData.log);
    };
    this.ask(`${PATH}lotterylog`, who(), readLog, take);
  }

  reqBuyBox(boxes: number, kind: AutoDraw = AutoDraw.NONE, done?: () => void): void {
    this.pay('buybox', { count: boxes }, ({ bead_num, awards, count }) => {
      treasureData.beadNum = bead_num;
      this.showAwards(awards, count, kind);
      this.HandleMsg('updateTreasureBeadNum', bead_num);
      done?.();
    });
  }

  /** The caller shows what was won. He gives a promise if he does it later. */
  reqLottery(draws: number, won: (prizes: Award[]) => unknown): void {
    this.act('lottery', { count: draws }, ({ free_num, bead_num, count, awards }) => {
      treasureData.freeNum = free_num;
      treasureData.beadNum = bead_num;
      treasureData.drawNum += count;
      this.HandleMsg('updateTreasureBeadNum', bead_num);
      this.reqLog();
      refreshPurse();
      return won(awards);
    });
  }

  reqTaskAward(id: number, done?: () => void): void {
    this.act('gettaskaward', { id }, ({ token_num, awards }) => {
      treasureData.tokenNum = token_num;
      treasureData.setTaskStatus(id);
      this.showAwards(awards);
      this.HandleMsg('updateTreasureGetTaskAward');
      this.reqBaseInfo();
      done?.();
    });
  }

  reqAccAward(num: number, done?: () => void): void {
    this.act('getaccaward', { num }, ({ token_num, token }) => {
      treasureData.tokenNum = token_num;
      treasureData.setBoxStatus(num);
      openAwardBox().callFun('onUpdateData', [tokenFace(token, treasureData.baseInfo?.token_name)]);
      this.HandleMsg('updateTreasureGetAccAward');
      done?.();
    });
  }

  reqExchange(entry: number, done?: () => void): void {
    this.pay('exchange', { id: entry }, ({ token_num, id, awards }) => {
      treasureData.tokenNum = token_num;
      treasureData.setExchangeStatus(id);
      this.showAwards(awards);
      this.HandleMsg('updateTreasureExchange');
      done?.();
    });
  }

  /** Shows awards that were had so many times. The draw that the player wanted follows when he has seen them. */
  showAwards(awards: readonly Award[], times = 1, kind: AutoDraw = AutoDraw.NONE): void {
    const faces = awards.map(award => faceOf(award, times));
    const seen = () => kind && this.HandleMsg('treasureAutoDraw', kind);
    if (faces.length) openAwardBox().callFun('onUpdateData', faces, seen);
    else seen();
  }

  /** For the player's diamonds or tokens. */
  private pay(name: string, fields: object, done: (outcome: Outcome) => void): void {
    const ask = (answer: Answer<Outcome>) =>
      this.claim(PATH + name, { ...who(), ...fields }, readOutcome, answer);
    const arrived = ({ data }: Reply<Outcome>) => {
      if (data) done(data);
      this.sendReqRed();
    };
    spend(ask, { arrived });
  }

  /** One action at a time, behind a wait that does not dim the screen. */
  private act(name: string, fields: object, done: (outcome: Outcome) => unknown): void {
    if (this.request.isActing) return;
    this.request.isActing = true;
    showClearWaiting('');
    const take = (reply: Reply<Outcome>) => {
      this.request.isActing = false;
      hideWaiting();
      if (reply.code !== 0 || !reply.data) return tellRefusal(reply);
      const shown = done(reply.data);
      this.sendReqRed();
      return shown;
    };
    this.claim(PATH + name, { ...who(), ...fields }, readOutcome, take);
  }
}

const openAwardBox = () => pfbm.async().ui('TreasureAwardBox').show().autoTop();

export const treasureController = new TreasureController();
