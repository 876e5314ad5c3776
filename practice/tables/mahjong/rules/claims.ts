import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import { type Claim, type Hand, type Phase, seatAfter, turnsBetween, withSeat } from './hand';
import { giveUpTile, layMeld } from './melding';
import { type Rights, rightsOf } from './rights';

type Claims = Extract<Phase, { is: 'claims' }>;

/** The higher one gets the tile: a win, the nearer the better; a pung or a kong; a chow. */
function priority(hand: Hand, seat: number, claim: Claim): number {
  if (claim.is === 'pass') return 0;
  if (claim.is === 'win') return 10 - turnsBetween(hand.turn, seat);
  return claim.meld.flag === ENUM_CMF.CMF_CHOW ? 1 : 2;
}

/** Melds are offered in the order of their priority. */
const strongest = ({ win, melds: [meld] }: Rights): Claim =>
  win ? { is: 'win' } : meld ? { is: 'meld', meld } : { is: 'pass' };

function grant(hand: Hand, { tile, isRobbing }: Claims, seat: number, claim: Claim): Hand {
  if (claim.is === 'pass') {
    return { ...hand, turn: isRobbing ? hand.turn : seatAfter(hand.turn), phase: { is: 'draw' } };
  }
  const given = giveUpTile(hand, tile, isRobbing);
  if (claim.is === 'meld') return layMeld(given, seat, claim.meld);
  const { win } = rightsOf({ ...hand, phase: { is: 'claims', tile, isRobbing, answers: [] } }, seat);
  return {
    ...withSeat(given, seat, { tiles: [...hand.seats[seat].tiles, tile] }),
    phase: { is: 'over', win },
  };
}

/** Who has not answered is taken to want the most that he can get, and is waited for only if that would be the best. */
function decide(before: Hand, phase: Claims): Hand {
  const hand = { ...before, phase };
  const [best] = ALL_SEATS.map(seat => {
    const claim = phase.answers[seat] ?? strongest(rightsOf(hand, seat));
    return { seat, claim, priority: priority(hand, seat, claim) };
  }).sort((a, b) => b.priority - a.priority);
  const isOpen = best.priority > 0 && !phase.answers[best.seat];
  return isOpen ? hand : grant(hand, phase, best.seat, best.claim);
}

/** Offers the others a discard, or the tile that was added to a pung. If none of them can use it, play goes on. */
export const openClaims = (hand: Hand, tile: Tile, isRobbing: boolean): Hand =>
  decide(hand, { is: 'claims', tile, isRobbing, answers: [] });

export const answerClaims = (hand: Hand, phase: Claims, seat: number, claim: Claim): Hand =>
  decide(hand, { ...phase, answers: ALL_SEATS.map(at => (at === seat ? claim : phase.answers[at])) });
