import { expect, it } from 'vitest';
import { propsOf } from '../practice/gateway/props';
import { type Player, useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { reads } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

/** Waits until a node shows a mark, or with `false` until it does not. */
const seesOn = ({ page }: Player, holder: string, mark: string, isShown = true) =>
  page.waitForFunction(
    ([parent, name, wanted]) => window.inspector.findAll(name, parent).length > 0 === wanted,
    [holder, mark, isShown] as const,
  );

/** The top bar's frame has the name of its skeleton. */
const frameInTopBar = ({ page }: Player) =>
  expect.poll(
    async () =>
      /headFrame <>.*\n +(\S+) <Skeleton>/.exec(await page.evaluate(() => window.inspector.tree()))?.[1],
  );

async function closes(player: Player, screen: string, button: string): Promise<void> {
  await player.sees(screen);
  await player.taps(button);
  await player.seesNo(screen);
}

async function opens(player: Player, entry: string, screen: string): Promise<void> {
  await player.taps(entry);
  await player.sees(screen);
}

it('wears a new cloth, changes frames, uses one double card and follows a card face to the VIP screen', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  await player.seesNo('bagRedPointNode');
  await opens(player, '商城', 'StoreLayer');
  await player.taps('福利码');
  await player.taps('ZW_AwardBox_editBoxNum');
  await player.page.locator('input').fill('ZHUOBU88');
  await player.page.keyboard.press('Enter');
  await closes(player, 'awardBox', 'btnTake');
  await closes(player, 'StoreLayer', 'btnBack');

  await player.sees('bagRedPointNode');
  await opens(player, '背包', 'Bag');
  await seesOn(player, 'ZhuoBu', 'redPoint');
  await player.taps('桌布');
  await seesOn(player, 'prop120204', 'redPoint');
  await player.taps('prop120204');
  await seesOn(player, 'prop120204', 'use');
  await player.seesNo('bagRedPointNode');
  expect(propsOf(account).worn[33]).toBe(120204);

  await player.seesNo('waitingLayer');
  await player.taps('头像框');
  await player.taps('天官赐福');
  await player.sees('有效期:6天');
  await frameInTopBar(player).toBe('Txk_tgcf');
  await player.taps('卸下');
  await frameInTopBar(player).toBeUndefined();
  await player.seesNo('waitingLayer');
  await player.taps('btnAct');
  await frameInTopBar(player).toBe('Txk_tgcf');

  await player.seesNo('waitingLayer');
  await player.taps('道具');
  await player.taps('prop120350');
  await player.taps('btnAct');
  await player.sees('拥有:2');
  await closes(player, 'messageBox1', '确定');
  await player.taps('btnAct');
  await reads(player, '一次最多使用一张翻倍卡');
  await closes(player, 'messageBox1', '确定');

  await player.taps('牌面');
  await opens(player, '会员5解锁', 'messageBoxBag');
  await player.taps('btnUse');
  await player.sees('vipInfo');
  await player.seesNo('waitingLayer');
});

it("claims the mascot's gift, hears and reads of her, and buys the second role in the sale", async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  const { gold } = account;
  await player.sees('roleNewNode');
  await player.sees('roleRedNode');
  await opens(player, '角色', 'roleLayer');
  await player.taps('getAwardBtn');
  await closes(player, 'awardBox', 'btnTake');
  await player.seesNo('getAwardBtn');
  expect(account.gold).toBe(gold + 2000);

  await player.taps('soundBtn');
  await player.taps('item1');
  await player.sees('waves');
  await player.seesNo('waves');
  await player.taps('backBtn');
  await player.taps('infoBtn');
  await player.sees('story');
  await player.taps('backBtn');

  await player.taps('role120420');
  await opens(player, '解锁角色', 'roleUnlockPopLayer');
  await player.sees('是否充值68元（原价168元）解锁？');
  await player.taps('马上解锁');
  await closes(player, 'awardBox', 'btnTake');
  await seesOn(player, 'role120420', 'badge');
  await closes(player, 'roleLayer', 'btnBack');

  await opens(player, '商城', 'StoreLayer');
  await player.taps('角 色');
  await seesOn(player, 'role120420', 'chosen');
  await player.seesNo('btnBuy');
  await player.seesNo('awardBox');

  await player.page.reload();
  await player.sees('gameBtn0');
  await player.seesNo('forbidLayer');
  await opens(player, '背包', 'Bag');
  await seesOn(player, 'role120420', 'badge');
  expect(propsOf(account).worn[38]).toBe(120420);
});
