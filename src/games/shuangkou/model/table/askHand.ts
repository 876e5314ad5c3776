import { ENUM_GAME_STEP } from '../gameDefine';
import type { AuditionResult } from './lasting';
import { table } from './table';

const { ZW_GAME_STEP_NONE, ZW_GAME_STEP_WIN_LOST, ZW_GAME_STEP_ESCAPE_WIN_LOST } = ENUM_GAME_STEP;

const isSettled = (): boolean =>
  table.room.gameStep === ZW_GAME_STEP_WIN_LOST || table.room.gameStep === ZW_GAME_STEP_ESCAPE_WIN_LOST;

const NO_AUDITION: AuditionResult = { bSignUp: false, nChangeScore: 0, nMatchScore: 0, nMatchExtraScore: 0 };

/** The running hand and its result. A seat is a local one unless it is called `serverSeat`. */
export const askHand = {
  getGameStep: (): number => table.room.gameStep,
  /** The hand has been played, or somebody has escaped. */
  isSettled,
  isBetweenHands: (): boolean => isSettled() || table.room.gameStep === ZW_GAME_STEP_NONE,
  getIsGameStart: (): boolean => table.room.bGameStart,
  getMixCardsSeat: (): number => table.hand.mixCardsSeat,
  getOpenCardData: () => table.hand.openCardData,
  getOpenCardSeat: () => table.hand.openCardSeat,
  getSpecfAllCards: (): number[] => table.hand.specfAllCards,

  getPower: () => table.hand.power,
  getChaoDiFlag: (): boolean => table.hand.bChaoDi,
  /** The first place is 0; nothing while the seat still plays. */
  getSeatOrder: (seat: number): number | undefined => table.hand.seatOrder[seat],
  getShowTeamCard: (): boolean => table.hand.bShowTeamCard,
  getDoubleBombCards: (): number[] => table.hand.doubleBombCards,
  getDoubleBombMult: (seat: number, type: number): number => table.hand.doubleBombMult[seat]?.[type] ?? 0,

  getResultPlayer: () => table.lasting.resultPlayer,
  getWinLostExtraMut: (): number[] => table.hand.winLostExtra?.nMut ?? [],
  getWinLostExtraDouble: (): number[] => table.hand.winLostExtra?.nDouble ?? [],
  getExtraBonus: () => table.hand.extraBonus,
  getUsePayProp: () => table.lasting.usePayProp,
  /** One of `ResultFlag`, or 0. */
  getResultFlag: (seat: number): number => table.hand.resultFlag[seat] ?? 0,
  getTrustPunishment: (serverSeat: number): number => table.hand.trustPunishment[serverSeat] ?? 0,
  getTrustChastise: (seat: number): number => table.hand.trustChastise[seat] ?? 0,
  getAuditionResult: (seat: number): AuditionResult => table.lasting.auditionResult[seat] ?? NO_AUDITION,
  getAbnormalFlag: (): boolean => table.hand.abnormalFlag,
};
