import { describe, expect, it } from 'vitest';
import { EndType } from '#games/shuangkou/model/gameDefine';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import { seededRandom } from '../../../gateway/random';
import { chooseMove } from '../computer/chooseMove';
import { DECK, deal, type Leftovers } from './deal';
import { canChaoDi, chaoDi, escapeFrom, leftovers, makeMove, PASS, startHand } from './hand';
import { byHints, goldRules, handOf, played, playOut, privateRules } from './hand.fixture';
import { CARD_GAMES } from './roomRules';
import { scoreOf } from './score';
import { sum } from './seats';
import { seatView, trickMoves } from './seatView';

describe('a move is refused', () => {
  const start = handOf(['55 6', '44 77 9', '88', 'TT']);
  const led = played(start, '55');
  const pair = (text: string) => ({ cards: cardsOf(text), type: 201 });

  it('but not the sound one that the cases differ from', () => {
    expect(makeMove(led, 1, pair('77'), 2)).toMatchObject({ onTurn: 2, turn: 3 });
  });

  it.each([
    ['with cards that are not held', () => makeMove(led, 1, pair('KK'), 2)],
    ['with one card twice', () => makeMove(led, 1, { cards: [9, 9], type: 201 }, 2)],
    ['with a false type', () => makeMove(led, 1, { cards: cardsOf('77'), type: 401 }, 2)],
    ['with cards and no type', () => makeMove(start, 0, { cards: cardsOf('55'), type: 0 }, 1)],
    ['with two ranks as a pair', () => makeMove(led, 1, pair('79'), 2)],
    ['with a lower play', () => makeMove(led, 1, pair('44'), 2)],
    ['for a stale turn', () => makeMove(led, 1, pair('77'), 1)],
    ['the second time', () => makeMove(led, 0, pair('55'), 1)],
    ["in another's turn", () => makeMove(led, 2, pair('88'), 2)],
    ['as a pass at a lead', () => makeMove(start, 0, PASS)],
    ['after the end', () => makeMove(escapeFrom(led, 0)!, 1, pair('77'), 2)],
  ])('%s', (_, move) => expect(move()).toBeUndefined());
});

describe('turns', () => {
  it('the last player leads when all others have passed', () => {
    const hand = played(handOf(['3 4', '5 6', '7 8', '9 T']), '3 5 - - -');
    expect(hand).toMatchObject({ onTurn: 1, toBeat: undefined });
    expect(trickMoves(hand)).toEqual([]);
  });

  it('the partner leads for one who is out, who is skipped from then on', () => {
    const hand = played(handOf(['A', '5 6', '7 8', '9 T']), 'A - - -');
    expect(hand).toMatchObject({ onTurn: 2, toBeat: undefined, finished: [0] });
    expect(played(hand, '7 9').onTurn).toBe(1);
  });

  it("the table shows each seat's last move", () => {
    const hand = played(handOf(['3 J Q', '5 6', '7 8', '9 T']), '3 5 - 9 J');
    expect(trickMoves(hand).map(({ seat, cards }) => seat + textOf(cards))).toEqual(['15', '2', '39', '0J']);
  });
});

it.each([
  ['at first', goldRules(), '3', [true, false, false, false]],
  ['when it is out', goldRules(), '33', [true, false, true, false]],
  ['with open hands', privateRules('HaveMingPai=1;'), '3', [true, false, true, false]],
])('what a seat sees %s', (_, rules, moves, open) => {
  const { held } = seatView(played(handOf(['33', '44', '55', '66'], rules), moves), 0);
  expect(held.map(cards => !cards.includes(0))).toEqual(open);
});

it('抄底 needs nine of a rank with the wilds, contributions, and no play yet', () => {
  const held = ['3 4', '5555555 sb', '66666666', '7'];
  expect([1, 2].map(seat => canChaoDi(handOf(held), seat))).toEqual([true, false]);
  expect(chaoDi(handOf(held), 1)?.end).toEqual({ type: EndType.EndType_ChaoDi, seat: 1 });
  expect(chaoDi(handOf(held, goldRules(42061)), 1)).toBeUndefined();
  expect(chaoDi(handOf(held, privateRules('SK_BGT=2;')), 1)).toBeUndefined();
  expect(chaoDi(played(handOf(held), '3'), 1)).toBeUndefined();
});

it('nobody escapes from a room that does not allow it', () => {
  for (const rules of [goldRules(42059), privateRules('')]) {
    expect(escapeFrom(handOf(['3', '4', '5', '6'], rules), 0)).toBeUndefined();
  }
});

it.each([
  ...CARD_GAMES.map(game => [String(game), goldRules(game)] as const),
  ...['', 'gametype=1;gamezhang=6;HaveOpenCard=1;HaveMingPai=1;', 'gametype=0;gamezhang=9;SK_BMT=2;'].map(
    text => [`private ${text}`, privateRules(text)] as const,
  ),
])('seeded hands in %s end, keep their cards and sum to 0', (_, rules) => {
  const random = seededRandom(7);
  let last: Leftovers | undefined;
  for (let round = 0; round < 25; round++) {
    const start = startHand(rules, deal(rules, random, last));
    expect(start.held.map(cards => cards.length)).toEqual([27, 27, 27, 27]);
    const hand = playOut(start, [chooseMove, chooseMove, chooseMove, byHints]);
    last = leftovers(hand);
    expect([...last.pile].sort()).toEqual([...DECK].sort());
    expect(sum(scoreOf(hand, random.shuffle([0, 0, 30_000, round * 2000])).scores)).toBe(0);
  }
});
