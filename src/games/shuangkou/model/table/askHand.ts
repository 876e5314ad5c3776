import { ENUM_GAME_STEP } from '../gameDefine';
import type { AuditionResult } from './lasting';
import { SEATS } from './Seating';
import { HIDDEN, type OutCard, type SeatCards } from './seatCards';
import { table } from './table';

const { ZW_GAME_STEP_NONE, ZW_GAME_STEP_WIN_LOST, ZW_GAME_STEP_ESCAPE_WIN_LOST } = ENUM_GAME_STEP;

const isSettled = (): boolean =>
  table.room.gameStep === ZW_GAME_STEP_WIN_LOST || table.room.gameStep === ZW_GAME_STEP_ESCAPE_WIN_LOST;

const cardsAt = (seat: number): SeatCards => table.seating.at(seat).cards;

const NO_AUDITION: AuditionResult = { bSignUp: false, nChangeScore: 0, nMatchScore: 0, nMatchExtraScore: 0 };

/** The running hand and its result. A seat is a local one unless it is called `serverSeat`. */
export const askHand = {
  getGameStep: (): number => table.room.gameStep,
  /** The hand has been played, or somebody has escaped. */
  isSettled,
  isBetweenHands: (): boolean => isSettled() || table.room.gameStep === ZW_GAME_STEP_NONE,
  getIsGameStart: (): boolean => table.room.bGameStart,
  /** The cut can be asked for. */
  getQiePaiBtnFlag: (): boolean => table.room.showQiePaiBtn,
  getTalkBtnFlag: (): boolean => table.room.showTalkBtn,
  isDealing: (): boolean => table.hand.deal.isRunning,
  getMixCardsSeat: (): number => table.hand.mixCardsSeat,
  getOpenCardData: () => table.hand.openCardData,
  getOpenCardSeat: () => table.hand.openCardSeat,
  getSpecfAllCards: (): number[] => table.hand.specfAllCards,

  getHandCards: (seat: number): number[] => cardsAt(seat).handCards,
  getLastCardNum: (seat: number): number => cardsAt(seat).handCards.length,
  /** The hand holds no hidden card. */
  isShowCard: (seat: number): boolean => !cardsAt(seat).handCards.includes(HIDDEN),
  getOutCards: (seat: number): OutCard => cardsAt(seat).outCard,
  getGroupOutCard: (seat: number): number[][] => cardsAt(seat).groupOutCard,
  /** Without a seat, those of all four. */
  getAllOutCard: (seat?: number): number[] =>
    (seat === undefined ? SEATS : [seat]).flatMap(one => cardsAt(one).groupOutCard.flat()),

  getPower: () => table.hand.power,
  getChaoDiFlag: (): boolean => table.hand.bChaoDi,
  /** The first place is 0; nothing while the seat still plays. */
  getSeatOrder: (seat: number): number | undefined => table.hand.seatOrder[seat],
  getShowTeamCard: (): boolean => table.hand.bShowTeamCard,
  getDoubleBombCards: (): number[] => table.hand.doubleBombCards,

  getResultFilled: (): boolean => table.room.isResultFilled,
  /** Seconds in which the player has to go on, or 0. */
  getStartLeftTime: (): number => Math.max(0, Math.ceil((table.room.startBy - Date.now()) / 1000)),
  /** He has read that he has lost his seat for not starting in time. */
  isOvertime: (): boolean => table.room.isOvertime,
  getMatchChange: (): boolean => table.lasting.bMatchChange,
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
