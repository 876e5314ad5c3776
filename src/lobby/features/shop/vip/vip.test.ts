import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { HallData } from '#lobby/base/data/hallData';
import { openFeature } from '#lobby/base/screens/openFeature';
import { vipLevel, vipOf } from '../../../../../practice/gateway/charges';
import { countOf, propsOf } from '../../../../../practice/gateway/props';
import { isOpen, play, press, tap, textIn, textsIn, ui, until, useLobby } from '../../../lobby.fixture';
import { growthOf, slotsOf } from './levels';
import vipInfo from './VipInfoScreen';
import vipUpToLvGiftPack from './VipUpToLvGiftPackScreen';
import { claimVip } from './vipRecord';

it.each([
  [
    { lv: 0, curExp: 30, exp: [100, 500] },
    { share: 0.3, label: '30/100', missing: 70 },
  ],
  [
    { lv: 2, curExp: 800, exp: [100, 500] },
    { share: 1, label: '500/500' },
  ],
  [
    { lv: 1, curExp: 120, exp: [100, 0] },
    { share: 1, label: '120/120', missing: 0 },
  ],
  [
    { lv: 0, curExp: 0, exp: [0] },
    { share: 0, label: '0/0', missing: 0 },
  ],
  [
    { lv: 0, curExp: 300, exp: [100] },
    { share: 1, label: '300/100', missing: 0 },
  ],
])('the growth of %j', (data, growth) => expect(growthOf(data)).toEqual(growth));

it('puts gold between the props', () => {
  expect(slotsOf({ gold: 5, 8: 1, 9: 2 }).map(slot => slot?.[0])).toEqual(['8', 'gold', '9']);
});

describe('the VIP screen', () => {
  const lobby = useLobby({ vipInfo, vipUpToLvGiftPack });
  const sees = (text: string) => textsIn('vipInfo').some(shown => shown.replace(/<.*?>/g, '') === text);
  const claimButton = (plate: string) => ui('vipInfo').find(`${plate}Btn`)!.getComponent(Button)!;

  async function open(): Promise<void> {
    openFeature('vipInfo');
    await play(1000);
    await tap('awardBox', '开心收下');
  }

  async function claim(plate: string): Promise<void> {
    claimButton(plate).click();
    await play();
  }

  it('hands out the voucher once a week', async () => {
    await open();
    await press('vipInfo', 'btn_close');
    await open();
    expect(lobby.awards).toEqual([{ 120274: 1 }]);
    await press('vipInfo', 'btn_close');
    vi.setSystemTime(Date.now() + 7 * 86_400_000);
    await open();
    expect(countOf(propsOf(lobby.player), 120274)).toBe(2);
  });

  it('grants the daily award once, on the page of the own level', async () => {
    await open();
    const { gold } = lobby.player;
    await press('vipInfo', 'leftBtn');
    expect([claimButton('dayAward').interactable, claimButton('upAward').interactable]).toEqual([
      false,
      true,
    ]);
    await press('vipInfo', 'rightBtn');
    claimButton('dayAward').click();
    await claim('dayAward');
    expect([lobby.player.gold - gold, lobby.awards.slice(1)]).toEqual([
      12_000,
      [{ gold: 12_000, 120265: 3 }],
    ]);
    expect(claimButton('dayAward').node.active).toBe(false);
  });

  it('marks the level that was asked for when the answer comes on another page', async () => {
    await open();
    claimButton('upAward').click();
    ui('vipInfo').find('leftBtn')!.getComponent(Button)!.click();
    await press('awardBox', '开心收下');
    expect([sees('会员2专享特权'), sees('已领取')]).toEqual([true, false]);
    await press('vipInfo', 'rightBtn');
    expect(sees('已领取')).toBe(true);
  });

  it.each([0, 4, 1.5, 'x'])('grants no award for level %s to a member of level 3', async lv => {
    const { gold } = lobby.player;
    const answer = vi.fn();
    claimVip('setUpgradeAwardInfo', { lv }, answer);
    await play();
    expect([answer.mock.calls, lobby.player.gold]).toEqual([[[{ awardState: 0 }]], gold]);
  });

  it('sells the pack of a level once, and none above the own level', async () => {
    await open();
    const { gold } = lobby.player;
    await press('vipInfo', 'packsTab');
    await press('vipInfo', '18元抢购');
    await press('awardBox', '开心收下');
    expect([lobby.player.gold - gold, countOf(propsOf(lobby.player), 120345)]).toEqual([540_000, 0b100]);
    expect(sees('已购买')).toBe(true);
    await press('vipInfo', 'rightBtn');
    await press('vipInfo', '24元抢购');
    expect([sees('会员等级不足'), sees('已购买'), lobby.orders.length]).toEqual([true, false, 1]);
  });

  it('stays with the pack of a lower level that was bought, and opens again on its tab', async () => {
    await open();
    await press('vipInfo', 'packsTab');
    await press('vipInfo', 'leftBtn');
    await press('vipInfo', '12元抢购');
    await press('awardBox', '开心收下');
    await play();
    expect([sees('会员2专属礼包'), sees('已购买')]).toEqual([true, true]);
    await press('vipInfo', 'btn_close');
    await open();
    expect(sees('会员3专属礼包')).toBe(true);
  });

  it("pays for no other page's goods while its own are on their way", async () => {
    await open();
    await press('vipInfo', 'packsTab');
    const packs = ui('vipInfo').find('vipLimitBuyLayer')!;
    for (const name of ['leftBtn', 'onQuickBuyBtn']) packs.find(name)!.getComponent(Button)!.click();
    await play();
    expect([textIn('messageBox1'), lobby.orders]).toEqual(['您点的太快了，请再次尝试~', []]);
  });

  it.each([
    [0, '成为会员', '25元  抢购', 4],
    [260, '提升等级', '37元  抢购', 5],
  ])('lifts a player with %i points to the level of his pack', async (growth, button, price, level) => {
    vipOf(lobby.player).growth = growth;
    await open();
    await press('vipInfo', button);
    await press('vipUpToLvGiftPack', price);
    await until(() => isOpen('messageBoxTip'));
    expect(textIn('messageBoxTip')).toContain(`升级至会员${level}级`);
    await press('messageBoxTip', '前往领奖');
    expect([vipLevel(lobby.player), HallData.getLobbyVipLv()]).toEqual([level, level]);
    expect([sees(`会员${level}专享特权`), isOpen('waitingLayer')]).toEqual([true, false]);
  });
});
