import { frame, getScene } from '#engine';
import { tell } from '#games/mahjong/model/bus';
import { OWN, play, take } from '#games/mahjong/model/script.fixture';
import { tile } from '#games/mahjong/model/tiles/tiles.fixture';
import { ownTiles } from '#games/mahjong/views/hand/taps.fixture';
import { receive, resumedHand, tableSample } from '#games/mahjong/views/table.fixture';
import { CROWDED } from '#games/mahjong/views/tableStories.fixture';
import { median, milliseconds } from './figures';
import { FRAME, frames, openTable, report } from './table';

/** Three jokers among tiles of one suit, which can be read in the most ways. */
const WILD_HAND = { hand: '111s 2334455667m', melds: [], discards: '123456789p 1234567z' };
const LATE = { ...CROWDED, seats: [WILD_HAND, ...CROWDED.seats.slice(1)] };

/** From the message to the end of the frame that shows the hints. */
async function drawToHints(): Promise<number> {
  receive(...resumedHand(LATE));
  // A winning tile would be shown off first.
  tell('dealCard', 'testting', false, []);
  await frames(5);
  const time = milliseconds(() => {
    receive(take(OWN, tile('8m')));
    frame(FRAME);
  });
  if (!ownTiles(getScene()!).some(({ look }) => look.hint)) throw new Error('the draw brought no hints');
  return time;
}

/** While a discard flies and the hand closes. */
async function lateFrame(): Promise<number> {
  receive(play(OWN, tile('3m')));
  return frames(30);
}

/** The ms that start, dice and deal take before anybody draws. The table gets ready meanwhile. */
const OPENING = 4000;

await openTable('42092', tableSample({ story: LATE, show: ({ pass }) => pass(OPENING) }));

const draws: number[] = [];
const late: number[] = [];
for (let round = 0; round < 21; round++) {
  draws.push(await drawToHints());
  late.push(await lateFrame());
}
report(
  `frame late in a mahjong hand: ${median(late).toFixed(2)} ms (goal: under 2)`,
  `from a draw with three jokers to its hints: ${median(draws).toFixed(1)} ms, the first time ${draws[0].toFixed(1)} ms (goal: under 16)`,
);
