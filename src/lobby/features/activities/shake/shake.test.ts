import { expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { formatDateString } from '#framework/format/dateTexts';
import { TOO_FAST } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { endSessions } from '../../../../../practice/gateway/sessions';
import shakeLayer from './ShakeLayerScreen';
import { shakeActController } from './shakeActController';

const SCREEN = 'shakeLayer';
const lobby = useLobby({ shakeLayer });

async function shake() {
  shakeActController.getActInfo(() => openFeature(SCREEN));
  await press(SCREEN, '摇一摇');
  await until(() => textsIn(SCREEN).includes('今日招财机会：2次'));
  await play(1000);
  return shakeActController.known.actInfo!.prize!;
}

it('sells the shaken prize once a day', async () => {
  const { money, price } = await shake();
  const before = lobby.player.gold;
  await press(SCREEN, `${price}元领取`);
  await until(() => textsIn(SCREEN).includes('一天只能招一次哦~请明日再来'));
  expect([lobby.player.gold, Number(UserData.sr)]).toEqual([before + money, before + money]);
  expect(textsIn(SCREEN)).not.toContain('再摇一次');
  expect(localStore.getItem(`LobbyShakeActBuy${UserData.userId}`)).toBe(formatDateString());
});

it('takes no order for a prize whose time is up, and offers a new one', async () => {
  await shake();
  vi.setSystemTime(Date.now() + 300_000);
  await until(() => textsIn(SCREEN).includes('超时未购买，请再摇一次'));
  await press(SCREEN, 'buyBtn');
  expect(lobby.orders).toEqual([]);
  await press(SCREEN, '再摇一次');
  await until(() => textsIn(SCREEN).some(text => text.startsWith('倒计时 04:5')));
});

it('orders no earlier prize while the next one is shown', async () => {
  await shake();
  const fetched = vi.spyOn(shakeActController, 'getActInfo').mockReturnValue();
  await press(SCREEN, '再摇一次');
  await until(() => fetched.mock.calls.length);
  await play(3000);
  await press(SCREEN, 'buyBtn');
  await play(1000);
  expect([textIn('messageBox1'), lobby.orders]).toEqual([TOO_FAST, []]);
});

it('orders nothing after a fetch that has failed', async () => {
  await shake();
  endSessions(lobby.player);
  shakeActController.getActInfo();
  await until(() => !shakeActController.known.actInfo);
  await press(SCREEN, 'buyBtn');
  expect([textIn('messageBox1'), lobby.orders]).toEqual([TOO_FAST, []]);
});
