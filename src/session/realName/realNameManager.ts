import { GameConfig } from '#framework/config/gameConfig';
import { MEvents } from '#framework/events/moduleEvent';
import * as read from '#framework/format/read';
import type { NetCallback } from '#framework/http/net';
import { isAndroidMode, isXiaoMi } from '#framework/util/builds';
import { onePerName } from '#framework/util/onePerName';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { UserData } from '../userData';
import { inThisVisit } from '../visit';
import { type RealNameAnswer, RealNameComp } from './realNameComp';
import { IS_REAL_NAME, realNameModuleConfig } from './realNameModule';
import { fetchRegistration, register } from './realNameService';

const { TP_Join, TP_Leave, TP_real } = CustomProtocol.ReqRealName.ACTIVE_TYPE;
const REGISTERED = 0;

const readAnswer = read.record({ code: read.code });

const bus = MEvents.Module(realNameModuleConfig.ModuleName);

/** Players must be registered under their real names, and their time in games is counted. */
export class RealNameManager {
  static readonly on = bus.on.bind(bus);
  static readonly onNew = bus.onNew.bind(bus);

  static readonly getInstance = onePerName(RealNameManager);

  readonly ModuleName = realNameModuleConfig.ModuleName;
  private realNameComp!: RealNameComp;
  /** The game joined last. */
  private gameid = 0;

  constructor(readonly name: string) {
    this.init();
  }

  init(): void {
    this.realNameComp = RealNameComp.new();
  }

  /** The Xiaomi store checks its players itself. */
  isStopRealName(): boolean {
    return isAndroidMode() && isXiaoMi();
  }

  /** Answers 0 for a registered player, else the server's 1, 2 or 3. */
  isRealName(callback: (flag: number) => void): void {
    const { numid } = UserData;
    if (this.isStopRealName() || readLocalDataByNumid(numid, IS_REAL_NAME)) return callback(REGISTERED);
    const take: RealNameAnswer = ({ ucFlag }) => {
      if (ucFlag === REGISTERED) saveLocalDataByNumid(numid, IS_REAL_NAME, true);
      if (ucFlag >= REGISTERED && ucFlag <= 3) callback(ucFlag);
    };
    this.reqRealName(GameConfig.lobbyid, inThisVisit(take));
  }

  reqRealName(callback: RealNameAnswer): void;
  reqRealName(gameid?: number, callback?: RealNameAnswer): void;
  reqRealName(first: number | RealNameAnswer = 0, callback?: RealNameAnswer): void {
    if (typeof first === 'function') return this.reqRealName(0, first);
    if (!this.isStopRealName()) this.realNameComp.reqRealName(1, TP_real, first, callback);
  }

  throwRealNameByGameID(gameid: number): void {
    if (this.isStopRealName()) return;
    this.gameid = gameid;
    this.realNameComp.reqRealName(1, TP_Join, gameid);
  }

  throwRealNameLeave(): void {
    if (!this.isStopRealName()) this.realNameComp.reqRealName(1, TP_Leave, this.gameid);
  }

  /** The callback gets what an HTTP request gives: the error, the service's answer and the options. */
  startRealName(idcard: string, name: string, source: unknown, callback: NonNullable<NetCallback>): void {
    if (this.isStopRealName()) callback(null, '', {});
    else this.setRealName(idcard, name, source, callback);
  }

  getRealName(callback: NetCallback): void {
    fetchRegistration(callback);
  }

  setRealName(idcard: string, name: string, source: unknown, callback?: NetCallback): void {
    const { numid } = UserData;
    register(idcard, name, source, (error, answer, opt) => {
      if (!error && readAnswer(answer).code === 0) saveLocalDataByNumid(numid, IS_REAL_NAME, true);
      callback?.(error, answer, opt);
    });
  }
}
