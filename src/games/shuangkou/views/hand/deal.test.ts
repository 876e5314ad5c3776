import { beforeEach, expect, it } from 'vitest';
import { getScene, startLoop, stopLoop } from '#engine';
import { useCardClient } from '../../client.fixture';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { cardsOf, textOf } from '../../model/rules/cards.fixture';
import { hand, hidden, ME, OWN, play, seating, step } from '../../script.fixture';
import cardPile from '../cards/CardPileScreen';
import { CardView } from '../cards/CardView';
import aniLayer from '../effects/AniLayerScreen';
import { textAt } from '../scene/onScreen.fixture';
import playerLayer from '../seats/PlayerLayerScreen';
import dealCardLayer from './DealCardLayerScreen';

const test = useCardClient({ dealCardLayer, cardPile, playerLayer, aniLayer });

const FULL_HAND = '333 444 555 666 777 888 999 TTT JJJ';
const OTHERS = [0, 1, 3];

const own = () => {
  const view = getScene()?.getComponentInChildren(CardView) as CardView;
  return textOf(view.ownHand.cards.filter(({ node }) => node.active).map(({ card }) => card));
};
const counts = () => [1, 2, 3].map(local => textAt(`playrInfos_${local}`, 'cardNum'));

const hands = (cards: string) => [hand(OWN, cardsOf(cards)), ...OTHERS.map(seat => hand(seat, hidden(27)))];
const turn = (sPowerSeat: number) => new GL.msgPower({ sTurn: 1, sPowerSeat, sPrePowerSeat: 4 });

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating(), new GL.msgGameStart({ bIsStart: true }));
});

const dealt = new GL.msgPlayerCardsEx({ ucCards: cardsOf(FULL_HAND), ucCount: 27 });

it('is over when another seat plays, and counts what the seats hold from then on', async () => {
  await test.client.receive(dealt);
  await test.client.pass(500);
  expect(counts()).not.toEqual(['27', '27', '27']);
  await test.client.receive(...hands(FULL_HAND), step(9), turn(3), play(3, cardsOf('22')));
  expect([own(), counts()]).toEqual(['JJJTTT999888777666555444333', ['25', '27', '27']]);
  await test.client.pass(4000);
  expect(counts()).toEqual(['25', '27', '27']);
});

it('does not begin after the cut when the own seat has played by then', async () => {
  await test.client.receive(new GL.msgMixCardsInfo({ count: 1, seat: [0] }), dealt);
  await test.client.receive(...hands(FULL_HAND), step(9), turn(OWN), play(OWN, cardsOf('JJJ')));
  for (let waited = 0; waited < 5000; waited += 250) {
    expect(own()).toBe('TTT999888777666555444333');
    await test.client.pass(250);
  }
});

it('holds a turn back for a page that was hidden, but not its clock', async () => {
  await test.client.receive(dealt);
  await test.client.pass(500);
  await test.client.receive(
    ...hands(FULL_HAND),
    step(9),
    turn(OWN),
    new GL.msgClock({ nSeat: OWN, nTimeTotal: 15 }),
  );
  stopLoop();
  await test.client.pass(6000);
  startLoop();
  await test.client.pass(3000);
  expect(Number(textAt('playrInfos_0', 'timer'))).toBeLessThan(8);
});
