import { beforeEach, expect, it, vi } from 'vitest';
import { analyticsController } from '#framework/analytics/analyticsController';
import { pfbm } from '#framework/ui/pfbm';
import { tap, textIn } from '#lobby/base/boxes/screens.fixture';
import '#lobby/base/screens/openFeature';
import { useCardClient } from '../../client.fixture';
import { tell } from '../../model/bus';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { ME, OWN, seating, state } from '../../script.fixture';
import { nodeAt } from '../scene/onScreen.fixture';
import menuLayer from './MenuLayerScreen';

const test = useCardClient({ menuLayer });

const buttons = () =>
  nodeAt('menuBgLayer')
    .children.filter(({ active, name }) => active && name.startsWith('btn'))
    .map(({ name }) => name);

async function press(name: string): Promise<void> {
  await test.client.pass(50);
  await tap(nodeAt(name));
  await test.client.pass(100);
}

beforeEach(() => test.client.enter(ME));

it.each([
  [2, ['btnUpRoom', 'btnChangeTable', 'btnSetting', 'btnQuit']],
  [1, ['btnDisMiss', 'btnSetting', 'btnQuit']],
])('has the buttons of a room of kind %d', async (nBoxMode, shown) => {
  await test.client.receive(new GL.msgGameConfig({ nBoxMode }), ...seating({ nBoxMode }));
  tell('menuLayer', 'setUpRoomState', true);
  expect(buttons()).toEqual(shown);
});

it('changes the table only half a second after the next "ready"', async () => {
  const changes = () => test.client.toldTo('buttonLayer').filter(([event]) => event === 'changeTable').length;
  await test.client.receive(...seating());
  tell('gameCenter', 'resetUI');
  await test.client.receive(state(OWN, ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY));
  await press('btnChangeTable');
  expect(changes()).toBe(0);
  await test.client.pass(400);
  await press('btnChangeTable');
  expect(changes()).toBe(1);
});

it('takes one of two presses of exit within a second', async () => {
  await test.client.receive(...seating({ nBoxMode: 1 }));
  await press('btnQuit');
  await press('btnQuit');
  expect(test.client.sentOf(GL.msgReqDismiss)).toHaveLength(1);
});

it('says so when the settings are missing, and does not go on waiting', async () => {
  await press('btnSetting');
  expect([textIn('messageSimpleBox'), pfbm.isShow('waitingLayer')]).toEqual([
    '暂时无法打开，请稍后再试~',
    false,
  ]);
});

it.each([
  [3, [[12005, 'Fenka点击设置ICON']]],
  [1, [[12305, 'Sarvo点击设置ICON']]],
  [0, [[12605, 'Mesrin点击设置ICON']]],
  [2, []],
])('reports a press in mode %d as %j', async (nGameMode, events) => {
  await test.client.receive(...seating({ nGameMode }));
  const evt = vi.spyOn(analyticsController, 'evt').mockImplementation(() => {});
  await press('btnSetting');
  expect(evt.mock.calls.map(([, id, told]) => [id, Reflect.get(told ?? {}, 'label')])).toEqual(events);
});
