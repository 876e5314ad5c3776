import { expect, it } from 'vitest';
import { holdsCards } from '#games/shuangkou/model/rules/cardCode';
import { seededRandom } from '../../../gateway/random';
import { afterSwap, DECK, deal, grantedPicks } from './deal';
import { goldRules, privateRules } from './hand.fixture';
import { partnerOf, SEATS } from './seats';

it('makes partners of the holders of the shown card, and the first of them leads', () => {
  const random = seededRandom(1);
  const deals = Array.from({ length: 100 }, () => deal(goldRules(42228), random));
  for (const dealt of deals) {
    const { card, first, second } = dealt.shown!;
    const holders = SEATS.filter(seat => afterSwap(dealt.cards, dealt)[seat].includes(card));
    expect(holders).toEqual(first === second ? [first] : [first, partnerOf(first)].sort());
    expect(dealt.leader).toBe(first);
    expect(card).toBeLessThan(53);
    expect(new Set(dealt.doubled.filter(face => face >= 1 && face <= 13)).size).toBe(2);
  }
  expect(new Set(deals.map(({ swap }) => Boolean(swap))).size).toBe(2);
});

it('without shuffling only cuts the last pile, and deals it in packets', () => {
  const dealt = deal(privateRules('gamezhang=6;MCNoS=1;'), seededRandom(1), { pile: DECK, firstOut: 2 });
  const circle = `,${[...DECK, ...DECK]},`;
  for (const cards of dealt.cards) {
    for (let at = 0; at < 27; at += 6) expect(circle).toContain(`,${cards.slice(at, at + 6)},`);
    expect(circle).not.toContain(`,${cards.slice(0, 7)},`);
  }
  expect(dealt).toMatchObject({ leader: 2, doubled: [] });
});

it('deals the picked cards that are to be had, and the rest at random', () => {
  const picks = [[], grantedPicks([54, 54, 54, 0, 99, 5], []), grantedPicks([54, 5, 5], [54, 54, 5])];
  expect(picks).toEqual([[], [54, 54, 5], [5]]);
  expect(grantedPicks(DECK, [])).toHaveLength(27);
  const { cards } = deal(goldRules(), seededRandom(1), undefined, picks);
  expect(picks.every((picked, seat) => holdsCards(cards[seat], picked))).toBe(true);
  expect(cards.flat().sort()).toEqual([...DECK].sort());
});
