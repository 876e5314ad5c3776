/*
 * Measures the mahjong rules and the computer player: the time that hints take, their agreement
 * with an exhaustive search, and the share of hands won. The first two parts draw from one seeded
 * generator, so an added or moved draw changes all hands after it. A disagreement makes the
 * process end with a failing code, while a missed goal shows only in the printed figures.
 */
import { beforeDiscard, winningTiles } from '#games/mahjong/model/rules/winningTiles';
import { delMahs, somesOnes } from '#games/mahjong/model/tiles/MahRuleUtil';
import { TILE_KINDS, type Tile, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import { seededRandom } from '../practice/gateway/random';
import { computerMove } from '../practice/tables/mahjong/computer/computerMove';
import { careless, match } from '../practice/tables/mahjong/computer/match.fixture';
import { isComplete } from '../practice/tables/mahjong/rules/exhaustive.fixture';
import { checkSample, sampleHand } from '../practice/tables/mahjong/rules/searchCheck.fixture';
import { ALL_TILES } from '../practice/tables/mahjong/rules/wall';
import { milliseconds } from './figures';

interface Full {
  tiles: Tile[];
  wild: Tile;
}

const random = seededRandom(1);

/** The ready discards, and the popup of the one with the most ways to win. Nothing is kept between requests. */
function hints({ tiles, wild }: Full): void {
  const { situation, ready } = beforeDiscard(tiles, [], [], wild, [], 0);
  // Sorts the discards by their number of ways to win, most first. If no discard makes the hand
  // ready, the default gives winningTiles an empty list.
  const [most = []] = [...ready.values()].sort((a, b) => b.length - a.length);
  winningTiles(most, situation);
}

/**
 * Tries each discard from somesOnes with every kind of tile in its place. The answers are dropped,
 * as only the time matters here.
 */
function exhaustiveHints({ tiles, wild }: Full): void {
  for (const out of somesOnes(tiles))
    for (const take of TILE_KINDS) isComplete([...delMahs(tiles, [out]), take], wild);
}

/**
 * Sorts the given array in place, which its callers can bear. For an even count it takes the upper
 * of the two middle values: index 250 of 500.
 */
const median = (times: number[]): number => times.sort((a, b) => a - b)[times.length >> 1];
const timeOf = (hand: Full, runs: number) =>
  median(Array.from({ length: runs }, () => milliseconds(() => hints(hand))));

function speed(): void {
  // Both chosen hands have 14 tiles, as hands have before a discard.
  const fourWild = { tiles: [19, 19, 19, 20, 21, 21, 22, 22, 23, 24, 83, 83, 83, 83], wild: 83 };
  const threeWild = { tiles: [20, 20, 20, 20, 22, 22, 23, 23, 24, 83, 83, 21, 21, 21], wild: 21 };
  // This has to stay ahead of every other call of hints, or it would no longer time the first
  // request.
  console.info(`mahjong hints, the very first request: ${timeOf(fourWild, 1).toFixed(2)} ms`);
  // Narrows the search in two rounds: a rough median of 3 runs picks 30 out of 1,500 hands, then
  // 21 runs rank those again, so that a chance pause is less likely to decide the worst. The
  // second argument of sampleHand goes through 2, 3 and 4 in turn.
  const [worst] = Array.from({ length: 1500 }, (_, i) => sampleHand(random, 2 + (i % 3), 0))
    .map(({ held, out, wild }) => ({ tiles: [...held, out], wild }))
    .map(hand => ({ ...hand, time: timeOf(hand, 3) }))
    .sort((a, b) => b.time - a.time)
    .slice(0, 30)
    .map(hand => ({ ...hand, time: timeOf(hand, 21) }))
    .sort((a, b) => b.time - a.time);
  const hands = {
    'four wild tiles': fourWild,
    'three turned-up ones': threeWild,
    'the worst of 1,500 hands': worst,
  };
  for (const [name, hand] of Object.entries(hands)) {
    // Run only once, as it serves for comparison and has no goal.
    const exhaustive = Math.round(milliseconds(() => exhaustiveHints(hand)));
    console.info(
      `  ${name}: ${timeOf(hand, 51).toFixed(2)} ms (goal: under 8; exhaustive search: ${exhaustive} ms)`,
    );
  }
  const dealt = Array.from({ length: 500 }, () =>
    timeOf({ tiles: random.shuffle(ALL_TILES).slice(0, 14), wild: WHITE_DRAGON }, 5),
  );
  console.info(
    `  a dealt hand: ${median(dealt).toFixed(2)} ms, the slowest of 500 ${Math.max(...dealt).toFixed(2)} ms (goal: under 1)`,
  );
}

function agreement(): void {
  // The position in the list is passed on as the number of wilds, so there are 4,000 hands for 0
  // and 80 for 4, and 10,480 in all. The last argument is 0 for odd i and goes from 0 to 4 for
  // even i: i = 6 gives 3.
  const checks = [4000, 4000, 2000, 400, 80].flatMap((hands, wilds) =>
    Array.from({ length: hands }, (_, i) => checkSample(sampleHand(random, wilds, i % 2 ? 0 : (i / 2) % 5))),
  );
  const faults = checks.flatMap(check => check.faults);
  const wins = checks.reduce((sum, check) => sum + check.wins, 0);
  console.info(
    `against the exhaustive search: ${faults.length} faults in ${checks.length} hands with ${wins} winning tiles`,
  );
  for (const fault of faults.slice(0, 10)) console.info(`  ${fault}`);
  // Setting the code instead of exiting lets the remaining part still run and print.
  if (faults.length) process.exitCode = 1;
}

function strength(): void {
  const percent = (share: number) => `${(share * 100).toFixed(1)} %`;
  // The first share belongs to the computer, because the shares are read in the order of the
  // players passed in.
  const [own, ...others] = match([computerMove, careless, careless, careless], 1000).won.map(percent);
  console.info(
    `of 1,000 hands a computer wins ${own} (goal: 35 at least), careless players ${others.join(', ')} (under 2)`,
  );
  const { drawn } = match(Array(4).fill(computerMove), 1000);
  console.info(`four computers draw ${percent(drawn)} (goal: under 15)`);
}

// The order matters: speed has to come first for its figure of the very first request.
speed();
agreement();
strength();
