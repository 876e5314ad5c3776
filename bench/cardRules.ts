/*
 * Measures the card rules in two ways: how well and how fast the computer plays against a side
 * that follows the first hint, and how long hints take for demanding hands. Each duel deals from a
 * generator seeded with its game number, and the hints use a fixed seed, so the cards are the same
 * in every run and only the times vary. The results are printed and not checked against a goal.
 */
import './quiet';

import { type Cards, isJoker, sortMinCardsByValue } from '#games/shuangkou/model/rules/cardCode';
import { ENUM_GAME_MODE, usualRules } from '#games/shuangkou/model/rules/cardRules';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import { followingHints } from '#games/shuangkou/model/rules/hints/following';
import { seededRandom } from '../practice/gateway/random';
import { chooseMove } from '../practice/tables/shuangkou/computer/chooseMove';
import { DECK, deal } from '../practice/tables/shuangkou/rules/deal';
import { startHand } from '../practice/tables/shuangkou/rules/hand';
import { byHints, goldRules, type Player, playOut } from '../practice/tables/shuangkou/rules/hand.fixture';
import { scoreOf } from '../practice/tables/shuangkou/rules/score';
import { onOneSide, partnerOf, SEATS } from '../practice/tables/shuangkou/rules/seats';
import { milliseconds } from './figures';

const DEALS = 1000;
const RANDOM_HANDS = 10_000;

/** The median of some runs, for a single one may meet the garbage collector or lose the processor. */
const usualTime = (run: () => unknown, runs: number): number =>
  Array.from({ length: runs }, () => milliseconds(run)).sort((a, b) => a - b)[runs >> 1];

/** Computers against a side that always takes the first hint; each deal is played from both sides. */
function duel(game: number): void {
  const rules = goldRules(game);
  const random = seededRandom(game);
  let [wins, points, decisions, total, slowest] = [0, 0, 0, 0, 0];
  // Wraps chooseMove to time each decision; the counters above are shared by all hands of the
  // duel.
  const computer: Player = view => {
    const start = performance.now();
    const move = chooseMove(view);
    const time = performance.now() - start;
    // A single slow run may be a pause of the machine, so it is repeated, and only the median of
    // five can raise the record. With a record of 4 ms, a run of 20 ms whose repeats take about 3
    // leaves it at 4.
    if (time > slowest)
      slowest = Math.max(
        slowest,
        usualTime(() => chooseMove(view), 5),
      );
    total += time;
    decisions++;
    return move;
  };
  for (let i = 0; i < DEALS; i++) {
    const start = startHand(rules, deal(rules, random));
    // Both sides start from the same deal, which evens out the luck of the cards. For that,
    // playOut must leave the start unchanged.
    for (const side of [0, 1]) {
      const players = SEATS.map(seat => (onOneSide(seat, side) ? computer : byHints));
      const hand = playOut(start, players);
      const { nMut } = scoreOf(hand);
      // The hand counts as won when the first seat to finish belongs to the computer's side, while
      // the points add up both partners.
      wins += Number(onOneSide(hand.finished[0], side));
      points += nMut[side] + nMut[partnerOf(side)];
    }
  }
  const hands = 2 * DEALS;
  console.info(
    `mode ${rules.nGameMode}: computers win ${((100 * wins) / hands).toFixed(1)} % and ${(points / hands).toFixed(2)} bases a hand;`,
    `a decision takes ${(total / decisions).toFixed(3)} ms, the slowest ${slowest.toFixed(2)} ms`,
  );
}

const bothWild = usualRules(ENUM_GAME_MODE.ZW_GAME_STEP_VQSK);
/**
 * Object keys are strings, so the type has to be turned back into a number.
 */
const lastPlays = Object.entries({ 101: '3', 105: '34567', 401: '3333', 403: '3333 4444 5555' }).map(
  ([type, text]) => ({ cards: cardsOf(text), type: Number(type) }),
);

/** Against the last play that takes longest. */
const hintTime = (hand: Cards, runs: number): number =>
  Math.max(...lastPlays.map(last => usualTime(() => followingHints(hand, last, bothWild), runs)));

function hints(): void {
  const jokers = cardsOf('ssbb');
  // The jokers are taken out first, because all four are added to each hand: 23 other cards and 4
  // jokers make 27.
  const faces = DECK.filter(card => !isJoker(card));
  const random = seededRandom(1);
  const hands = Array.from({ length: RANDOM_HANDS }, () => [
    ...random.shuffle(faces).slice(0, 23),
    ...jokers,
  ]);
  // Three runs are enough to find the slowest among so many hands; the time that gets printed is
  // measured anew with 101 runs.
  const times = hands.map(hand => hintTime(hand, 3));
  const slowest = hands[times.indexOf(Math.max(...times))];
  // Chosen by hand, with 23 cards in each text, so that they too come to 27 with the jokers.
  const dense = [
    '3333 4444 5555 6666 7777 888',
    'QQQQ KKKK AAAA 2222 3333 444',
    '333 444 555 666 777 888 999 TT',
  ];
  for (const hand of [...dense.map(text => [...cardsOf(text), ...jokers]), slowest]) {
    // Identity tells the hand that was found from the chosen ones.
    const label = hand === slowest ? `, the slowest of ${RANDOM_HANDS} hands` : '';
    console.info(
      `hints for ${textOf(sortMinCardsByValue(hand))}${label}: ${hintTime(hand, 101).toFixed(3)} ms`,
    );
  }
}

for (const game of [42059, 42061, 42038]) duel(game);
hints();
