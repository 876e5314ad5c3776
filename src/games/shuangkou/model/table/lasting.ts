import type { Prop } from '#lobby/base/props/propConfig';
import type { PlayerData } from './PlayerData';
import { noResult } from './ResultData';

/** A prop to throw, and how many of it the player has. */
export type TableProp = Prop & { count: number };

export interface AuditionResult {
  bSignUp: boolean;
  nChangeScore: number;
  nMatchScore: number;
  nMatchExtraScore: number;
}

/** What stays until it is written again, from table to table. */
export const newLasting = () => ({
  isFupan: false,

  // The stakes and limits.
  baseScore: 0,
  gameMut: { winTime: 0, loseTime: 0, gone: 0, double: 0 },
  gameZhang: { divideCount: 0, servicePay: 0, minStartJF: 0 },
  lianZhaBuDai: true,
  /** Seconds of auto-play that go unpunished. */
  trustPunishTime: 20,
  freeMixCardCount: 0,
  bAuditionRoom: false,
  bAuditionRoomTV: false,
  props: [] as TableProp[],

  // The players, by user id.
  headMap: new Map<number, { headid: number; headUrl: string }>(),
  headVip: new Map<number, number[]>(),

  // The last result.
  winLostResult: noResult(),
  /** Copies by server seat, which stay when their players leave. */
  resultPlayer: [] as (PlayerData | undefined)[],
  /** By server seat. */
  usePayProp: [] as { nUseNoPayProp: number; nUseDoublePayProp: number }[],
  /** By local seat. */
  auditionResult: [] as (AuditionResult | undefined)[],

  /** He is changing tables in a line-up room. */
  bMatchChange: false,
});
