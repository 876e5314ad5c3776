import { getBLen } from '#framework/format/width';
import { MAKEUSERID } from '#framework/util/values';
import type { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { ENUM_PLAYER_STATE } from '../gameDefine';

/** The area of a record that names none. */
export const USUAL_AREA = 10;

// In columns, of which a Chinese character takes two.
const WIDEST_NAME = 10;
const CUT_NAME = 8;

/** Who sits on a seat. A fresh record is an empty seat. */
export class PlayerData {
  areaid = USUAL_AREA;
  numid = 0;
  nickname = '';
  sex = 0;
  /** What he plays with at this table, as text. */
  sr = '0';
  gameMoney = 0;
  exp = 0;
  win = 0;
  lose = 0;
  draw = 0;
  vipid = 0;
  charm = 0;
  headUrl = '';
  faceId = 0;
  /** His seat as the server numbers it. */
  sitorder = 0;
  localSeat = 0;
  playState: number = ENUM_PLAYER_STATE.ZW_PLAYER_STATE_NULL;
  private initExp: number | null = null;

  get shortName(): string {
    const name = this.nickname || '未知';
    if (getBLen(name) <= WIDEST_NAME) return name;
    let kept = '';
    for (const char of name) if (getBLen(kept) < CUT_NAME) kept += char;
    return `${kept}...`;
  }

  isVaildPlayer(): boolean {
    return this.numid !== 0;
  }

  setData(data: FWProtocol.msgPlayerData): void {
    this.areaid = data.nBrandID;
    this.numid = data.nNumberID;
    this.nickname = data.szNickname;
    this.sex = data.nSex;
    this.sr = String(data.nPlayTypeScore);
    this.gameMoney = data.nGameMoney;
    this.exp = data.nGameExp;
    this.win = data.nWin;
    this.lose = data.nLose;
    this.draw = data.nDraw;
    this.vipid = data.nVipID;
    this.charm = data.nCharm;
    this.faceId = data.nFaceID;
  }

  setInitExp(exp: number): void {
    this.initExp = exp;
  }

  /** The own player's experience here when the lobby's was last told. */
  getInitExp(): number | null {
    return this.initExp;
  }
}

export const userIdOf = ({ areaid, numid }: PlayerData): number => MAKEUSERID(areaid, numid);
