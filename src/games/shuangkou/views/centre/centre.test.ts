import { beforeEach, expect, it, vi } from 'vitest';
import { Progress } from '#engine';
import { canvas } from '#engine/testing';
import { tap } from '#lobby/base/boxes/screens.fixture';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { table } from '../../model/table/table';
import { ME, OWN, seating } from '../../script.fixture';
import { isShown, nodeAt, textAt } from '../scene/onScreen.fixture';
import extraInfoLayer from './ExtraInfoLayerScreen';
import matchLayer from './MatchLayerScreen';
import tableLayer from './TableLayerScreen';
import trustLayer from './TrustLayerScreen';

const test = useCardClient({ extraInfoLayer, matchLayer, tableLayer, trustLayer });

const trust = (bTrust: boolean) => new GL.msgTrust({ sTrustSeat: OWN, bTrust });

beforeEach(() => test.client.enter(ME));

it.each([
  [3, false, 'Fenka双扣', true],
  [3, true, 'Fenka翻倍牌', true],
  [1, false, 'Drova双扣', true],
  [0, false, 'Mesrin双扣', false],
])('titles mode %d (doubled bombs: %s) "%s"', async (nGameMode, bDoubleBomb, title, multiplies) => {
  await test.client.receive(...seating({ nGameMode }), new GL.msgPlayerConfig({ bDoubleBomb }));
  expect([textAt('roomTitle'), isShown('winLabel')]).toEqual([title, multiplies]);
});

it('keeps the base score when none is named, and tells that of an audition from the gold', () => {
  for (const base of [500, 0]) tell('tableLayer', 'baseScore', base);
  expect([textAt('baseScore'), textAt('auditionScoreTitle')]).toEqual(['底分:500', undefined]);
  table.lasting.bAuditionRoom = true;
  tell('tableLayer', 'baseScore', 500);
  expect([textAt('baseScore'), textAt('auditionScoreTitle')]).toEqual(['金币底分:500', '海选赛底分：100']);
});

it('shows the matching only from when it is asked for until the player has a seat', async () => {
  expect(isShown('matchLayer')).toBe(false);
  tell('matchLayer', 'showUI');
  await test.client.pass(100);
  expect(isShown('matchLayer')).toBe(true);
  await test.client.receive(...seating());
  expect(isShown('matchLayer')).toBe(false);
});

it('counts auto-play anew each time, and stays until the server has ended it', async () => {
  await test.client.receive(...seating(), trust(true));
  await test.client.pass(2200);
  expect(textAt('trustTime')).toBe('托管中…3秒');
  for (let taps = 0; taps < 2; taps++) await tap(nodeAt('touchBg'));
  await test.client.pass(0);
  expect(test.client.sentOf(GL.msgTrust)).toMatchObject([{ sTrustSeat: OWN, bTrust: false }]);
  expect(isShown('trustLayer')).toBe(true);
  await test.client.receive(trust(false), trust(true));
  expect(textAt('trustTime')).toBe('托管中…1秒');
});

it('keeps auto-play below the chat, whose lower tabs lie over the hand', async () => {
  await test.client.receive(...seating(), trust(true));
  const layers = canvas().children.map(({ name }) => name);
  expect(layers.filter(name => /trust|talk/.test(name))).toEqual(['trustLayer', 'talkLayer']);
});

it('reads the battery again only after ten minutes', async () => {
  vi.spyOn(thirdSdkManager.getInstance(), 'getBatteryLevel').mockImplementation(answer => void answer?.(0.2));
  const level = () => nodeAt('batteryNode').getComponent(Progress)?.progress;
  await test.client.pass(31_000);
  expect(level()).toBe(0.5);
  vi.setSystemTime(Date.now() + 570_000);
  await test.client.pass(31_000);
  expect(level()).toBe(0.2);
});
