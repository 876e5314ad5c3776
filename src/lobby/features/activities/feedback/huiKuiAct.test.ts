import { expect, it, vi } from 'vitest';
import { WEEK } from '#framework/format/times';
import { tellArrival } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import huiKuiAct from './HuiKuiActScreen';
import { huiKuiActController } from './huiKuiActController';
import { chargeFill, loginFaces } from './lineRules';
import { readLine } from './lines';

const lobby = useLobby({ huiKuiAct });

async function openAs(account: string): Promise<void> {
  Object.assign(lobby.player, { account });
  huiKuiActController.getAllActInfo();
  await play();
  openFeature('huiKuiAct');
  await play();
}

it('claims all login days at once, and only once', async () => {
  await openAs('anna');
  await press('huiKuiAct', '一键领取');
  const [fuka, gold, rose] = [
    ['120281', 5],
    ['gold', 1000],
    ['120267', 1],
  ].map(([key, value]) => ({ key, value }));
  expect(lobby.awards).toEqual([{ 0: fuka, 1: gold, 2: rose, isOrder: true }]);
  await press('awardBox', 'btnTake');
  await press('huiKuiAct', '一键领取');
  expect([isOpen('messageBox1'), huiKuiActController.known.activities[0].red]).toEqual([false, 0]);
});

it('claims the highest tier, which stays claimed after a change of tabs', async () => {
  const { player, world } = lobby;
  const before = player.gold;
  await openAs('anna');
  world.notices.orderDelivered.tell({ player, goodsId: 1, yuan: 50, paidWith: 'money' });
  for (const name of ['charge', 'btnTier', '确定领取']) await press('huiKuiAct', name);
  await until(() => Number(UserData.sr) === before + 60_000);
  await press('awardBox', 'btnTake');
  for (const name of ['login', 'charge']) await press('huiKuiAct', name);
  expect(textsIn('huiKuiAct')).toEqual(expect.arrayContaining(['当前累计充值：50元', '已领取']));
  expect(textsIn('huiKuiAct')).not.toContain('领取');
});

it('counts what he has paid as soon as the goods are there', async () => {
  await openAs('anna');
  await press('huiKuiAct', 'charge');
  lobby.world.notices.orderDelivered.tell({ player: lobby.player, goodsId: 1, yuan: 50, paidWith: 'money' });
  tellArrival();
  await play();
  expect(textsIn('huiKuiAct')).toContain('当前累计充值：50元');
});

it('closes when no activity runs', async () => {
  await openAs('new');
  expect([isOpen('huiKuiAct'), textIn('messageBox1')]).toEqual([false, '获取信息失败，请稍后再试~']);
});

it('says that it is over when its last day ends while it is open', async () => {
  await openAs('anna');
  vi.setSystemTime(Date.now() + 1000 * WEEK);
  await play(15_000);
  expect([isOpen('huiKuiAct'), textIn('messageBox1')]).toEqual([false, '活动已结束']);
});

it('fills the bar between the tiers, and puts the claimed days last', () => {
  const prices = [6, 30, 68, 128, 328];
  const fills = [
    chargeFill(prices, 0),
    chargeFill(prices, 50),
    chargeFill([6, 30], 20),
    chargeFill(prices, 400),
  ];
  expect(fills.map(fill => fill.toFixed(3))).toEqual(['0.000', '0.444', '0.234', '1.000']);
  const { awardList } = readLine({ awardList: { 1: { status: 2 }, 2: { status: 1 }, 3: { status: 0 } } });
  expect(loginFaces(awardList).map(({ state }) => state)).toEqual(['claim', 'locked', 'done']);
});
