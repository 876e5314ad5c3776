import { frame, getScene, pointer, toScene } from '#engine';
import { sample } from '#gallery/sample';
import { tell } from '#games/shuangkou/model/bus';
import { cardsOf } from '#games/shuangkou/model/rules/cards.fixture';
import { OWN_SEAT } from '#games/shuangkou/model/table/Seating';
import { setHandCards } from '#games/shuangkou/model/table/table';
import { CardView } from '#games/shuangkou/views/cards/CardView';
import { showMidHand } from '#games/shuangkou/views/scene/shownTable.fixture';
import { notePlay } from '#games/shuangkou/views/table.fixture';
import { seededRandom } from '../practice/gateway/random';
import { median, milliseconds } from './figures';
import { FRAME, frames, openTable, report } from './table';

/** With four jokers and ranks in a row, a slide can be read in the most ways. */
const HAND = cardsOf('sbsb 3333 4444 555 666 777 88 99 TJ');
const TO_BEAT = ['3', '44', '34567', '5555'].map(cardsOf);
const LEFT_SEAT = 3;
const TOUCHES = 120;

const random = seededRandom(1);

await openTable(
  '42038',
  sample('42038/42038', { show: stage => showMidHand(stage, () => setHandCards(OWN_SEAT, HAND)) }),
);
const { ownHand } = getScene()!.getComponentInChildren(CardView)!;

/** From the end of a tap or a slide to the end of the frame in which the cards begin to rise. */
async function touch(from: number, to: number): Promise<number> {
  tell('dealCardLayer', 'sortHandCards', OWN_SEAT);
  await frames(1);
  const [start, end] = [from, to].map(idx => toScene(ownHand.cards[idx].node, { x: -55, y: 0 }));
  pointer('start', 1, start.x, start.y);
  pointer('move', 1, end.x, end.y);
  const time = milliseconds(() => {
    pointer('end', 1, end.x, end.y);
    frame(FRAME);
  });
  if (!ownHand.cards.some(card => card.isTop())) throw new Error('the touch raised no card');
  return time;
}

const touches: number[] = [];
const rising: number[] = [];
for (let round = 0; round < TOUCHES; round++) {
  notePlay(LEFT_SEAT, random.pick(TO_BEAT));
  const from = random.int(HAND.length);
  const to = random.pick([from, random.int(HAND.length)]);
  // Whatever else the machine does only adds to a time, so the fastest of three counts.
  touches.push(Math.min(await touch(from, to), await touch(from, to), await touch(from, to)));
  rising.push(await frames(5));
}

report(
  `frame in the middle of a card hand, while cards rise: ${median(rising).toFixed(2)} ms (goal: under 2)`,
  `from a touch to raised cards, among 27: ${median(touches).toFixed(1)} ms, the slowest of ${TOUCHES} kinds ${Math.max(...touches).toFixed(1)} ms (goal: under 8)`,
);
