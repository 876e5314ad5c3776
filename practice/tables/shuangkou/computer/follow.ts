import { CardPower, rankOf } from '#games/shuangkou/model/rules/cardCode';
import { isBombType, type Play, runLength } from '#games/shuangkou/model/rules/cardType';
import { followingHints } from '#games/shuangkou/model/rules/hints/following';
import { type Move, PASS } from '../rules/hand';
import { beats } from '../rules/judge';
import { nextSeat } from '../rules/seats';
import type { Situation } from './situation';

/** Against an opponent with so few cards the plan may be broken. */
const BREAKING_RANGE = 5;
/** And with so few he is worth a bomb. */
const BOMBING_RANGE = 10;
/** So is any opponent, when no more leads than these are needed to go out. */
const LAST_LEADS = 2;

interface Option {
  play: Play;
  /** See `Plan.costOf`. */
  cost: number;
  rank: number;
}

/** The partner's play stands, but a low single or pair is a chance to shed one. */
export function followPartner({ plan, partner, view }: Situation, toBeat: Move): Play {
  if (partner === 0 || toBeat.cards.length > 2) return PASS;
  const isLow = (play: Play) => play.cards.every(card => rankOf(card) <= CardPower.CP_Q);
  return plan.plays.find(play => isLow(play) && beats(play, toBeat, view.rules)) ?? PASS;
}

export function followOpponent(situation: Situation, toBeat: Move): Play {
  const { view, plan, weak, opponents, overdue } = situation;
  const { rules, held, seat } = view;
  const isHigher = (play: Play) => beats(play, toBeat, rules);
  if (overdue && isHigher(overdue)) return overdue;

  const fewest = Math.min(...opponents);
  const mayBreak = (held[toBeat.seat].length || fewest) <= BREAKING_RANGE;
  const hints = followingHints(held[seat], toBeat, rules);
  const weighed = (play: Play): Option => ({
    play,
    cost: plan.costOf(play.cards),
    rank: rankOf(play.cards[0]),
  });
  const unplanned = hints.filter(hint => !isBombType(hint.type)).map(weighed);
  const options = [
    ...plan.plays.filter(isHigher).map(weighed),
    ...unplanned.filter(option => (mayBreak ? option.cost < Infinity : leavesPlanWhole(option))),
  ];
  // When the next player may go out on such a play, it is made as high as can be.
  const mustBlock = runLength(toBeat.type) === 1 && held[nextSeat(seat)].length === toBeat.cards.length;
  options.sort((a, b) => (mustBlock ? b.rank - a.rank : a.cost - b.cost || a.rank - b.rank));
  if (options.length > 0) return options[0].play;

  if (fewest > BOMBING_RANGE && weak.length > LAST_LEADS) return PASS;
  return plan.bombs.find(isHigher) ?? (mayBreak ? hints[0] : undefined) ?? PASS;
}

/** It is as good as a planned play, or it takes high cards from a pair or triple, which stays high. */
const leavesPlanWhole = ({ cost, rank }: Option): boolean => cost <= (rank >= CardPower.CP_A ? 0.3 : -0.4);
