import type { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { ENUM_PLAYER_STATE, UserState } from '#games/common/model/frame/frameValues';

/** A fresh record for every player message: what other messages have set must come again. */
export const playerFrom = (data: FWProtocol.msgPlayerData) => ({
  areaid: data.nBrandID,
  numid: data.nNumberID,
  nickname: data.szNickname,
  shortName: data.szNickname || '未知',
  sex: data.nSex,
  nFaceID: data.nFaceID,
  /** The address of his picture, where he has sent one. */
  wxHeadUrl: '',
  vipid: data.nVipID,
  charm: data.nCharm,
  /** What he plays with at this table, as text: gold, or a private table's score. */
  sr: String(data.nPlayTypeScore),
  gameMoney: data.nGameMoney,
  exp: data.nGameExp,
  win: data.nWin,
  lose: data.nLose,
  draw: data.nDraw,
  escape: data.nEscape,
  /** The server seat; of a looker the one that he watches. */
  sitorder: data.nSeat,
  localSeat: 0,
  isLooker: data.nState === UserState.US_SEEING,
  playState: ENUM_PLAYER_STATE.ZW_PLAYER_STATE_NULL as number,
});

export type PlayerData2 = ReturnType<typeof playerFrom>;

export const isReady = (player: PlayerData2): boolean =>
  player.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY;
