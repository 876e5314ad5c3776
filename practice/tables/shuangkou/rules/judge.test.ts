import { describe, expect, it } from 'vitest';
import { type Cards, isJoker, rankOf } from '#games/shuangkou/model/rules/cardCode';
import { type CardRules, usualRules } from '#games/shuangkou/model/rules/cardRules';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import { calculateCardType } from '#games/shuangkou/model/rules/detection';
import { beats } from './judge';
import { readingsOf } from './readings.fixture';

const play = (text: string) => {
  const [cards, type] = text.split(':');
  return { cards: cardsOf(cards), type: Number(type) };
};

it.each([
  [3, 'TJQKA:105', '9TJsK:105', true],
  [3, 'TJQKA:105', 'JQKAs:105', false],
  [3, '4567s:105', '34567:105', true],
  [3, '456ssb:106', '345678:106', true],
  [3, '456ssb:203', '334455:203', true],
  [3, 'sb:201', '22:201', true],
  [3, 'bb:201', 'sb:201', true],
  [0, 'sb:201', '22:201', false],
  [3, 'ssb:301', '222:301', false],
  [3, '5555s:401', '3:101', false],
  [1, '6666 7777 8888:403', '55555 6666 7777:403', true],
  [1, '55555 6666 7777:403', '6666 7777 8888:403', false],
  [1, 'AAAA 2222 3333:403', 'KKKK AAAA 2222:403', true],
  [1, 'KKKK AAAA 2222:403', 'AAAA 2222 3333:403', false],
  [1, '3333 4444 5555:403', '2222 3333 4444:403', true],
  [3, '6666 7777 8888:403', '3333 4444 5555:403', false],
  [0, '3333 4444 5555:403', '3:101', false],
])('in mode %i, %s against %s: %s', (mode, own, other, isTaken) => {
  expect(beats(play(own), play(other), usualRules(mode))).toBe(isTaken);
});

/** Each set of up to `most` cards of `width` neighbouring ranks, around the circle, that begins with a card. */
function* neighbourSets(width: number, most: number): Generator<Cards> {
  for (let code = 0; code < (most + 1) ** width; code++) {
    const counts = [...code.toString(most + 1).padStart(width, '0')].map(Number);
    if (counts[0] === 0 && code > 0) continue;
    for (let first = 0; first < 13; first++) {
      yield counts.flatMap((count, at) => new Array<number>(count).fill(((first + at) % 13) + 1));
    }
  }
}

/** The two readings that detection is known to miss. */
function isKnownGap(cards: Cards, readings: number[]): boolean {
  const ranks = cards.filter(card => !isJoker(card)).map(rankOf);
  const sizes = [...new Set(ranks)].map(rank => ranks.filter(other => other === rank).length);
  if (cards.length - ranks.length < 4) return false;
  const isTripleRunOnFourPairs = sizes.filter(size => size === 2).length === 4;
  const isWildBombAtTheTwo = ranks.includes(15) || (ranks.includes(14) && ranks.includes(3));
  return readings.every(type =>
    type < 400 ? type > 300 && isTripleRunOnFourPairs : isWildBombAtTheTwo && type % 100 > sizes.length,
  );
}

function disagreements(rules: CardRules, sets: Iterable<Cards>, jokerSets: string[]): string[] {
  const found: string[] = [];
  const jokers = jokerSets.map(cardsOf);
  for (const natural of sets) {
    for (const cards of jokers.map(added => natural.concat(added))) {
      const type = calculateCardType(cards, rules);
      const readings = readingsOf(cards, rules);
      const agrees = type ? readings.includes(type) : readings.length === 0 || isKnownGap(cards, readings);
      if (!agrees) found.push(`${textOf(cards)}: ${type}, but ${readings}`);
    }
  }
  return found.slice(0, 10);
}

describe('the judge and the detection agree', () => {
  const jokers = ['', 's', 'b', 'ss', 'sb', 'bb', 'ssb', 'sbb', 'ssbb'];

  it.each([0, 1, 3])('on all sets of neighbouring ranks in mode %i', { timeout: 120_000 }, mode => {
    expect(disagreements(usualRules(mode), neighbourSets(4, 6), jokers)).toEqual([]);
    expect(disagreements(usualRules(mode), neighbourSets(6, 3), jokers)).toEqual([]);
  });

  it.each([{ bLianZhaBuDai: false }, { n6JunksLimit: 1 }, { nGameMode: 0, nSarvoLianZha: 1 }])(
    'with %o',
    switches => {
      expect(disagreements({ ...usualRules(3), ...switches }, neighbourSets(3, 6), jokers)).toEqual([]);
    },
  );
});
