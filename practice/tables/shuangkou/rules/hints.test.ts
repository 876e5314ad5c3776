import { expect, it } from 'vitest';
import { type Cards, holdsCards, isJoker, rankOf } from '#games/shuangkou/model/rules/cardCode';
import { type CardRules, usualRules } from '#games/shuangkou/model/rules/cardRules';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { followingHints } from '#games/shuangkou/model/rules/hints/following';
import { leadingHints } from '#games/shuangkou/model/rules/hints/leading';
import { type Random, seededRandom } from '../../../gateway/random';
import { DECK } from './deal';
import { beats, heightOf } from './judge';
import { readingsOf } from './readings.fixture';

/** Up to 16 cards from a few neighbouring ranks and the jokers. */
function denseHand(random: Random): Cards {
  const [first, width] = [random.int(13), 2 + random.int(7)];
  const near = DECK.filter(card => !isJoker(card) && (rankOf(card) + first) % 13 < width);
  const jokers = random.shuffle(cardsOf('ssbb')).slice(0, random.int(5));
  return [...jokers, ...random.shuffle(near)].slice(0, 16 - random.int(3) * random.int(6));
}

/** Of each type the highest play among all subsets; suits make no difference. */
function bestPlays(hand: Cards, rules: CardRules): Play[] {
  let subsets: Cards[] = [[]];
  for (const rank of new Set(hand.map(rankOf))) {
    const group = hand.filter(card => rankOf(card) === rank);
    subsets = subsets.flatMap(cards => [cards, ...group.map((_, at) => cards.concat(group.slice(at)))]);
  }
  const best = new Map<number, Play>();
  for (const cards of subsets) {
    for (const type of readingsOf(cards, rules)) {
      const known = best.get(type);
      if (!known || heightOf({ cards, type }, rules)! > heightOf(known, rules)!)
        best.set(type, { cards, type });
    }
  }
  return [...best.values()];
}

const isMixedJokerPair = ({ cards }: Play, rules: CardRules) =>
  rules.nGameMode === 3 && [...cards].sort().join() === cardsOf('sb').join();

/** A hint takes every group that can join a run, also where its two big bombs alone have more lines. */
const isTwoBigBombs = ({ type }: Play) => type > 600 && type % 100 === 2;

it.each([0, 1, 3])(
  'hints in mode %i are legal, and none only if nothing beats',
  { timeout: 60_000 },
  mode => {
    const rules = usualRules(mode);
    const random = seededRandom(mode);
    const hands = Array.from({ length: 120 }, () => denseHand(random));
    const best = hands.map(hand => bestPlays(hand, rules));
    const faults: string[] = [];
    for (const [at, hand] of hands.entries()) {
      const note = (what: string, last?: Play) =>
        faults.push(`${textOf(hand)} against ${textOf(last?.cards ?? [])} ${last?.type}: ${what}`);
      const check = (hints: Play[], last?: Play) => {
        const wrong = hints.find(hint => !holdsCards(hand, hint.cards) || !beats(hint, last, rules));
        if (wrong) note(`${textOf(wrong.cards)} as ${wrong.type}`, last);
      };
      check(leadingHints(hand, rules));
      for (const last of random.shuffle(best.flat()).slice(0, 150)) {
        const hints = followingHints(hand, last, rules);
        check(hints, last);
        const missed = best[at].find(
          play =>
            !hints.length &&
            beats(play, last, rules) &&
            !isMixedJokerPair(play, rules) &&
            !isTwoBigBombs(play),
        );
        if (missed) note(`missed ${textOf(missed.cards)} as ${missed.type}`, last);
      }
    }
    expect(faults.slice(0, 10)).toEqual([]);
  },
);

it.each([
  ['a small and a big joker as a pair', 'sb', 201, '', '22', 201],
  [
    'two bombs of six, when a wild is spent on the triple beside them',
    '555555 66666s',
    602,
    '777',
    '9999999',
    701,
  ],
  ['two bombs of six, when a smaller bomb follows them', '555555 666666', 602, '7777', '9999999', 701],
])('no hint offers %s', (_, text, type, others, lastText, lastType) => {
  const rules = usualRules(3);
  const last = { cards: cardsOf(lastText), type: lastType };
  expect(beats({ cards: cardsOf(text), type }, last, rules)).toBe(true);
  expect(followingHints(cardsOf(text + others), last, rules)).toEqual([]);
});
