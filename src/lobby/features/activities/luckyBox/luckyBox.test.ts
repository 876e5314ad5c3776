import { expect, it, vi } from 'vitest';
import { Net } from '#framework/http/net';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import luckyBoxLayer from './LuckyBoxLayerScreen';
import { luckyBoxController } from './luckyBoxController';

const SCREEN = 'luckyBoxLayer';
const lobby = useLobby({ luckyBoxLayer });

async function openBox(): Promise<void> {
  if (!isOpen(SCREEN)) openFeature(SCREEN);
  await press(SCREEN, '开启宝盒');
  await until(() => textsIn(SCREEN).includes('再开一次'));
  await play();
}

it('reveals nothing while it waits, and delivers exactly the box that was opened last', async () => {
  openFeature(SCREEN);
  await play(3000);
  expect(textsIn(SCREEN)).not.toContain('再开一次');
  await openBox();
  await press(SCREEN, '再开一次');
  await play(1500);
  const { gold, price } = luckyBoxController.known.page!.box!;
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining([String(gold), `现价:${price}元`]));

  const before = lobby.player.gold;
  for (let taps = 0; taps < 2; taps++) await press(SCREEN, 'btnBuy');
  await until(() => !isOpen(SCREEN));
  expect(textIn('messageBox1')).toBeUndefined();
  expect([lobby.player.gold, Number(UserData.sr)]).toEqual([before + gold, before + gold]);

  openFeature(SCREEN);
  await until(() => isOpen('messageBox1'));
  expect([isOpen(SCREEN), textIn('messageBox1')]).toEqual([false, '您已购买过幸运宝盒']);
});

it('asks once before the top prize is given up, and keeps the box', async () => {
  vi.spyOn(lobby.world.random, 'weighted').mockImplementation(lots => lots.at(-1)!);
  await openBox();
  expect(textsIn(SCREEN)).toContain('30天');
  await press(SCREEN, 'btnClose');
  await press('messageBox2', '我再想想');
  await press(SCREEN, 'btnClose');
  expect(isOpen(SCREEN)).toBe(false);
  openFeature(SCREEN);
  await play();
  await until(() => textsIn(SCREEN).includes('现价:648元'));
});

it('tells of a refusal that is a bare text', async () => {
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((_url, _fields, answer) =>
    answer?.(null, '活动维护中'),
  );
  openFeature(SCREEN);
  await until(() => isOpen('messageBox1'));
  expect([isOpen(SCREEN), textIn('messageBox1')]).toEqual([false, '活动维护中']);
});

it('orders nothing when the time is up', async () => {
  await openBox();
  vi.setSystemTime(Date.now() + 180_000);
  await play(1000);
  await press(SCREEN, 'btnBuy');
  expect(textsIn(SCREEN)).toContain('限时领取：00:00');
  expect(lobby.orders).toEqual([]);
});
