import type { GLProtocol } from '../messages/GLProtocol';
import { Deal } from './Deal';

/** How the result marks a seat. */
export const ResultFlag = { wonBigWithSmall: 1, outOfGold: -1 } as const;

/** What is known of the running hand, apart from its cards. Lists go by local seat unless they say otherwise. */
export const newHand = () => ({
  /** The turn's number, and the server seats that are to play and to be beaten. */
  power: { trun: -1, powerSeat: -1, prePowerSeat: -1 },
  /** The places of those who are out, from 0. */
  seatOrder: [] as (number | undefined)[],
  bChaoDi: false,
  bShowTeamCard: false,
  /** Seconds for which the player had been on auto-play when he was told of it. */
  trustTime: 0,

  // The deal.
  /** The server seat whose cut is shown, or -1. */
  mixCardsSeat: -1,
  openCardData: null as GLProtocol.msgOpenCard | null,
  /** The server seats that hold the shown card. */
  openCardSeat: { playAni: false, firstSeat: -1, secondSeat: -1 },
  /** After a swap: the local seat that each player had before it. */
  swapSeatInfo: [] as number[],
  /** The pool from which the player may pick his hand. */
  specfAllCards: [] as number[],
  deal: new Deal(),

  // Doubled bombs.
  /** Faces, not cards. */
  doubleBombCards: [] as number[],
  /** By type of bomb. */
  doubleBombMult: [] as (Record<number, number> | undefined)[],

  // What comes with the result.
  winLostExtra: null as GLProtocol.msgWinLostExtra | null,
  extraBonus: null as GLProtocol.msgExtraBonus | null,
  /** By server seat. */
  resultYxbd: [] as number[],
  resultFlag: [] as (number | undefined)[],
  /** By server seat. */
  trustPunishment: [] as number[],
  /** 1 for who is penalised for auto-play. */
  trustChastise: [] as (number | undefined)[],
  abnormalFlag: false,
});
