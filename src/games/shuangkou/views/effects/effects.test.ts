import { beforeEach, expect, it, vi } from 'vitest';
import { engineEvents, Skeleton, startLoop, stopLoop } from '#engine';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { table } from '../../model/table/table';
import { ME, OWN, seating } from '../../script.fixture';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import { playMiddles } from '../spots';
import aniLayer from './AniLayerScreen';
import effectLayer from './EffectLayerScreen';

const test = useCardClient({ aniLayer, effectLayer });

const playing = () =>
  nodeAt('effectLayer')
    .getComponentsInChildren(Skeleton)
    .map(effect => effect.playing?.name);

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating({}, [OWN, 0, 1]));
  test.client.forget();
});

it.each([
  { lines: 3, target: 0, during: ['Ani_zhadan_2'], arrivals: [1, 1], directly: false },
  { lines: 8, target: 0, during: ['Ani_dazha_2', 'ani_5_8xian'], arrivals: [1, 1], directly: false },
  { lines: 4, target: 1, during: ['Ani_zhadan_2', 'ani_1_4xian'], arrivals: [0, 1], directly: true },
])('throws $lines lines at seat $target, reports once and leaves nothing behind', async row => {
  const { lines, target } = row;
  const arrived = vi.fn();
  playMiddles.note(target, { x: 10, y: 20 });
  tell('effectLayer', 'showBomb', 1, lines, target, arrived);
  tell('effectLayer', 'showXian', 1, lines, target);
  await test.client.pass(400);
  const early = arrived.mock.calls.length;
  expect(playing()).toEqual(row.during);
  await test.client.pass(1500);
  expect([early, arrived.mock.calls.length]).toEqual(row.arrivals);
  expect(arrived).toHaveBeenCalledWith({ x: 10, y: 20 }, row.directly);
  expect(nodeAt('effectLayer').children).toEqual([]);
});

it('keeps the largest blast on the screen', () => {
  playMiddles.note(3, { x: -600, y: 0 });
  tell('effectLayer', 'showBomb', 3, 12, 3);
  expect(nodeAt('effectLayer').children[0].x).toBeGreaterThan(-345);
});

it.each([
  [300, '300金币'],
  [0, undefined],
])('announces a fee of %d as %s', async (nServicePay, text) => {
  await test.client.receive(new GL.msgGameZhang({ nServicePay }), new GL.msgGameStart({ bIsStart: true }));
  expect(textAt('payTxt')).toBeUndefined();
  await test.client.pass(800);
  expect(textAt('payTxt')).toBe(text);
  await test.client.pass(1000);
  expect(isShown('payAniNode')).toBe(false);
});

it.each([
  ['a player', OWN, true],
  ['an empty seat', 3, false],
  ['nobody', -1, false],
])('goes on after the cut of %s', async (_, seat, isAnnounced) => {
  const shuffle = vi.fn();
  table.hand.mixCardsSeat = seat;
  tell('aniLayer', 'playMixCardsAni', shuffle);
  expect([isShown('mixSeatContent'), shuffle.mock.calls.length]).toEqual([isAnnounced, isAnnounced ? 0 : 1]);
  await test.client.pass(1300);
  expect([isShown('mixSeatContent'), shuffle.mock.calls.length]).toEqual([false, 1]);
});

it.each([
  [0, '抓到亮牌,即将成为对家', true],
  [OWN, '抓到两张亮牌,对家不变', false],
])('says who holds the shown cards, the second one on seat %d', async (sSecondSeat, sentence, areTwo) => {
  await test.client.receive(new GL.msgOpenCardSeat({ sFirstSeat: OWN, sSecondSeat }));
  expect([textAt('swapContent'), isShown('swapSeat2')]).toEqual([sentence, areTwo]);
  await test.client.pass(1600);
  expect(isShown('swapSeatNode')).toBe(false);
});

it('refreshes the multiplier once, when the last doubling has flown', async () => {
  tell('aniLayer', 'playDoubleBombAni', 1, 2);
  await test.client.pass(600);
  tell('aniLayer', 'playDoubleBombAni', 3, 4);
  await test.client.pass(1200);
  expect([textAt('doubleBombTxt'), test.client.toldTo('tableLayer')]).toEqual(['翻倍x4', []]);
  await test.client.pass(200);
  expect([textAt('doubleBombTxt'), test.client.toldTo('tableLayer')]).toEqual([undefined, [['gameMut']]]);
});

it('lets nothing fly that was thrown while the page was hidden', async () => {
  const flying = () => nodeAt('propShowNode').children.length;
  const rose = new GL.msgPlayerUseProp({ nSeat: OWN, nTargetSeat: 0, nPropID: 120267 });
  stopLoop();
  await test.client.receive(rose, rose, rose);
  engineEvents.emit('show');
  startLoop();
  await test.client.pass(50);
  expect(flying()).toBe(0);
  await test.client.receive(rose);
  expect(flying()).toBe(1);
});
