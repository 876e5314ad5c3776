import { type Cards, holdsCards, rankOf, withoutCards } from '#games/shuangkou/model/rules/cardCode';
import type { CardRules } from '#games/shuangkou/model/rules/cardRules';
import { bombStrength, type Play, typeOf } from '#games/shuangkou/model/rules/cardType';
import { followingHints } from '#games/shuangkou/model/rules/hints/following';
import { splitCards } from '#games/shuangkou/model/rules/splitCard';
import { PASS } from '../rules/hand';
import { Arranger, burdenOf, type Shape } from './Arranger';

export interface PlannedPlay extends Play, Shape {
  burden: number;
}

/** A hand as the few plays in which it is to go. */
export interface Plan {
  /** The weakest first. */
  bombs: Play[];
  /** All others, the lowest first. */
  plays: PlannedPlay[];
  /** By how much the hand gets harder to play without these cards; `Infinity` when they break a bomb. */
  costOf(cards: Cards): number;
}

/** For each wild outside the bombs, so that it goes into a run only if that saves two plays. */
const LOOSE_WILD_BURDEN = 1.8;

export function planHand(hand: Cards, rules: CardRules): Plan {
  const arranger = new Arranger();
  const weigh = (loose: Cards) => {
    const { cardList, wilds } = splitCards(loose, rules);
    const counts = cardList.map(group => (wilds.includes(group[0]) ? 0 : group.length));
    return arranger.arrange(counts, wilds.length);
  };
  const choices = bombChoices(hand, rules).map(bombs => {
    const loose = withoutCards(hand, cardsOf(bombs));
    const { burden, shapes } = weigh(loose);
    const plays = fill(shapes, loose, rules);
    const idle = withoutCards(loose, cardsOf(plays));
    plays.push(...idle.map(card => planned({ rank: rankOf(card), size: 1, length: 1 }, [card])));
    const total = burden + splitCards(loose, rules).wilds.length * LOOSE_WILD_BURDEN;
    return { bombs, loose, plays, burden, total };
  });
  const { bombs, loose, plays, burden } = choices.reduce((a, b) => (b.total < a.total ? b : a));
  const costOf = (cards: Cards) =>
    holdsCards(loose, cards) ? weigh(withoutCards(loose, cards)).burden - burden : Infinity;
  return { bombs, plays, costOf };
}

const cardsOf = (plays: Play[]): Cards => plays.flatMap(play => play.cards);

/** The hand's bombs with all its wilds in them, and with one or two wilds kept for runs. */
function bombChoices(hand: Cards, rules: CardRules): Play[][] {
  const { wilds } = splitCards(hand, rules);
  const keptCounts = [0, 1, 2].filter(kept => kept <= wilds.length);
  return keptCounts.map(kept => bombsOf(withoutCards(hand, wilds.slice(0, kept)), rules));
}

/** The strongest bomb takes what it needs, then the strongest of the rest; of equal ones that with fewer cards. */
function bombsOf(cards: Cards, rules: CardRules): Play[] {
  const best = followingHints(cards, PASS, rules)
    .sort(
      (a, b) => bombStrength(a.type, rules) - bombStrength(b.type, rules) || b.cards.length - a.cards.length,
    )
    .at(-1);
  return best ? [...bombsOf(withoutCards(cards, best.cards), rules), best] : [];
}

const planned = (shape: Shape, cards: Cards): PlannedPlay => ({
  ...shape,
  cards,
  type: typeOf(shape.size, shape.length),
  burden: burdenOf(shape),
});

/** Gives each shape its cards. */
function fill(shapes: readonly Shape[], loose: Cards, rules: CardRules): PlannedPlay[] {
  const split = splitCards(loose, rules);
  const byRank = split.cardList.map(group => [...group]);
  const wilds = [...split.wilds];
  return shapes.map(shape => {
    const groups = byRank
      .slice(shape.rank, shape.rank + shape.length)
      .map(group => group.splice(0, shape.size));
    return planned(
      shape,
      groups.flatMap(own => [...own, ...wilds.splice(0, shape.size - own.length)]),
    );
  });
}
