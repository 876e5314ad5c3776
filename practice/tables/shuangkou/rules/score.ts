import { EndType } from '#games/shuangkou/model/gameDefine';
import type { Hand } from './hand';
import { balances, contributionOf, doublingOf, MOST_LINES, multipleOf, paidTo } from './multiples';
import { isPrivate } from './roomRules';
import { onOneSide, partnerOf, SEATS } from './seats';

/** More auto-play than this at a stretch is penalised in gold rooms. */
export const TRUST_LIMIT_MS = 20_000;
/** In bases, to each other seat. */
const ESCAPE_COST = 3;

const { EndType_ShuangKou, EndType_DanKou, EndType_ChaoDi, EndType_TaoPao } = EndType;

/** The lists are by seat. */
export interface Score {
  sEndType: number;
  /** After 抄底 or an escape there is no fee, no penalty and nothing from the house. */
  isPlayedOut: boolean;
  /** −1 unless the hand has ended that way. */
  sChaoDiSeat: number;
  sEscapeSeat: number;
  /** Counts from 1; 0 for who is not out. */
  sWinOrder: number[];
  sWinMut: number;
  nDouble: number[];
  sGong: number[];
  /** What is won or lost in bases, before penalties. */
  nMut: number[];
  /** The seats that were on auto-play for too long. */
  penalised: number[];
  /** What that has cost a seat, or (below 0) saved it. */
  nPunishment: number[];
  /** Gold or points, with the penalties but before any cap. They sum to 0. */
  scores: number[];
}

/** Of a hand that has ended; `trustMs` is how long each seat was on auto-play at a stretch. */
export function scoreOf(hand: Hand, trustMs: readonly number[] = []): Score {
  const { rules, finished } = hand;
  const { type, seat: ender } = hand.end!;
  const isPlayedOut = type !== EndType_ChaoDi && type !== EndType_TaoPao;
  const sWinMut = isPlayedOut ? multipleOf(hand, ender) : 1;
  const stake = isPlayedOut ? kindValue(hand) * sWinMut : 0;
  const each = type === EndType_ChaoDi ? contributionOf(MOST_LINES) : -ESCAPE_COST;
  const sGong = isPlayedOut ? balances(hand) : paidTo(ender, each);
  const nMut = SEATS.map(seat => sGong[seat] + (onOneSide(seat, ender) ? stake : -stake));
  const penalised =
    isPlayedOut && !isPrivate(rules) ? SEATS.filter(seat => trustMs[seat] > TRUST_LIMIT_MS) : [];
  const { nPunishment, refund } = penalties(penalised, ender, stake * rules.iBase);
  return {
    sEndType: type,
    isPlayedOut,
    sChaoDiSeat: type === EndType_ChaoDi ? ender : -1,
    sEscapeSeat: type === EndType_TaoPao ? ender : -1,
    sWinOrder: SEATS.map(seat => finished.indexOf(seat) + 1),
    sWinMut,
    nDouble: SEATS.map(seat => (isPlayedOut ? doublingOf(hand, seat) : 0)),
    sGong,
    nMut,
    penalised,
    nPunishment,
    scores: SEATS.map(
      seat => nMut[seat] * rules.iBase - nPunishment[seat] + (onOneSide(seat, ender) ? 0 : refund),
    ),
  };
}

function kindValue({ end, rules }: Hand): number {
  if (end?.type === EndType_ShuangKou) return rules.nSKMultType === 1 ? 4 : 3;
  return end?.type === EndType_DanKou ? 2 : 1;
}

/**
 * A penalised winner's gain stays with the losers, `refund` with each; a penalised loser pays what his partner
 * then still loses. Contributions are not touched.
 */
function penalties(
  penalised: number[],
  winner: number,
  stake: number,
): { nPunishment: number[]; refund: number } {
  const half = Math.floor(stake / 2);
  const refund = half * penalised.filter(seat => onOneSide(seat, winner)).length;
  const loss = stake - refund;
  const share = (seat: number, amount: number) => (penalised.includes(seat) ? amount : 0);
  const nPunishment = SEATS.map(seat =>
    onOneSide(seat, winner) ? share(seat, 2 * half) : share(seat, loss) - share(partnerOf(seat), loss),
  );
  return { nPunishment, refund };
}
