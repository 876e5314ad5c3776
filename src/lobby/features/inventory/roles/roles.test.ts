/*
 * Plays the role screens through as a player would, with the practice server answering. A test
 * opens a screen, presses nodes by name or by their text, lets time run with `play`, and then
 * compares texts, role data, awards and orders. The tests begin with the mascot in use, and the
 * white lady serves as the role that must be bought or is granted by hand. Some replace a single
 * outside call, such as the payment or the sound, to decide when it answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Button, Toggle } from '#engine';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { TOO_FAST } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { isOpen, play, press, tapTwice, textIn, textsIn, ui, useLobby } from '#lobby/lobby.fixture';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { UserData } from '#session/userData';
import { claimWinBonus } from '../../../../../practice/features/inventory/roles/skills';
import { grant, timed } from '../../../../../practice/gateway/goods';
import { propsOf } from '../../../../../practice/gateway/props';
import { addMascot, open, screens, shows } from '../inventory.fixture';
import { MASCOT, WHITE_LADY } from './roleConfig';
import { roleData } from './roleData';
import { hasNews } from './roleNews';
import { storedBombUpTip } from './roleRecords';

const lobby = useLobby(screens);
beforeEach(async () => void (await addMascot()));

const LADY_CARD = `role${WHITE_LADY}`;

async function openUnlock(): Promise<void> {
  await open('roleLayer');
  await press('roleLayer', LADY_CARD);
  await press('roleLayer', 'unlockBtn');
}

async function openInShop(): Promise<void> {
  await open('StoreRolePanel');
  await press('StoreRolePanel', LADY_CARD);
}

/**
 * The grant and the worn slot are changed on the server's player first; the sync comes last so
 * that the client learns of both together.
 */
async function wearLady(): Promise<void> {
  grant(lobby.player, [timed(WHITE_LADY, 30)]);
  propsOf(lobby.player).worn[38] = WHITE_LADY;
  await lobby.sync();
}

// The gold is compared as a difference, so the balance that the player starts with does not
// matter: one claim adds 2000, and a second would show as 4000.
it('claims the gift once for a double tap, with one popup', async () => {
  const { gold } = lobby.player;
  await open('roleLayer');
  const claim = vi.spyOn(lobbyAwardController, 'claim');
  tapTwice('roleLayer', 'getAwardBtn');
  await play();
  expect(claim).toHaveBeenCalledOnce();
  expect([lobby.awards, lobby.player.gold - gold]).toEqual([[{ gold: 2000, 120267: 1 }], 2000]);
  expect(textsIn('roleLayer')).toContain('已领取');
});

// The first press on the gift only leads to the question and the switch, which is why the awards
// are still empty after the confirmation. A second press is needed to claim.
it('asks for a switch before the gift of a role that is not in use', async () => {
  await wearLady();
  await open('roleLayer');
  await press('roleLayer', `role${MASCOT}`);
  await press('roleLayer', '领取');
  await press('messageBox1', '确定');
  expect([textIn('messageSimpleBox2'), roleData.useId, lobby.awards]).toEqual(['使用角色成功!', MASCOT, []]);
  await press('roleLayer', '领取');
  expect(lobby.awards).toHaveLength(1);
});

it('plays one line at a time to its end, and has no news when all is heard and read', async () => {
  const spoken = vi.spyOn(sound, 'playEffect').mockImplementation(() => {});
  // The fourth argument of `playEffect` is the callback for the end of the sound. The mock plays
  // nothing, so a line ends only when the test calls this.
  const end = (stem: string) => spoken.mock.calls.find(([path]) => path.endsWith(stem))![3]!();
  const playing = () => ['item1', 'item2'].map(item => shows('roleLayer', item, 'waves'));
  await open('roleLayer');
  for (const name of [LADY_CARD, 'infoBtn', 'backBtn', 'soundBtn', 'item1', 'item2'])
    await press('roleLayer', name);
  // The first line ends late, after the second has started. Its callback must not stop the waves
  // of the second, and neither may the sync that follows.
  end('common20');
  await lobby.sync();
  expect(playing()).toEqual([false, true]);
  end('common21');
  expect(playing()).toEqual([false, false]);

  // The story was opened by `infoBtn` above, so what is left is unheard lines. There must still be
  // news before the second tab, because hearing one list whole is not enough.
  for (const tab of ['soundTab1', 'soundTab0']) {
    expect(hasNews(WHITE_LADY)).toBe(true);
    await press('roleLayer', tab);
    for (const line of ui('roleLayer').find('lines')!.getComponentsInChildren(Button))
      if (line.node.active) line.click();
  }
  expect([hasNews(WHITE_LADY), shows('roleLayer', LADY_CARD, 'redPoint')]).toEqual([false, false]);
});

it('keeps the switch for lifted bombs as the player has left it', async () => {
  await open('roleLayer');
  const toggle = ui('roleLayer').find('bombUpTipBtn')!.getComponent(Toggle)!;
  // Here there is no picture to give it one.
  toggle.node.setSize(96, 48);
  // The switch starts off, so the presses give true and then false. Each time the toggle, the role
  // data and the record on the device must agree.
  for (const isOn of [true, false]) {
    await press('roleLayer', 'bombUpTipBtn');
    expect([toggle.isChecked, roleData.isOpenBombUpTip, storedBombUpTip()]).toEqual([isOn, isOn, isOn]);
  }
});

it("shows the day's payout of a skill when the server has told it", async () => {
  await wearLady();
  claimWinBonus(lobby.player, 300_000);
  await open('roleLayer');
  // Both skills have a button of this name, so it is looked up beneath the second skill and
  // clicked directly.
  ui('roleLayer').find('SKILL_2')!.find('skillInfoBtn')!.getComponent(Button)!.click();
  await play();
  // 1.5万 is 15,000 and 30万 is 300,000.
  expect(textsIn('roleSkillExplainPopLayer').join()).toMatch(/1\.5万.*\/30万/);
});

it('dresses a bought role when it is delivered, however late', async () => {
  await openUnlock();
  // The sale asks 68 of 168 yuan: 680 / 168 is 4.04, rounded down to 4 tenths.
  expect(textsIn('roleUnlockPopLayer')).toEqual(expect.arrayContaining(['4折', '仅剩6天']));
  // The real `pay` is taken before the spy replaces it. The mock reports success at once but
  // delivers nothing until `deliver` is called, which separates paying from arriving.
  const { pay } = lobby.store;
  let deliver = () => {};
  vi.spyOn(lobby.store, 'pay').mockImplementation((order, report) => {
    deliver = () => pay(order, () => {});
    report(200, 'success');
  });
  tapTwice('roleUnlockPopLayer', 'unlockNowBtn');
  await play(8000);
  // The double tap has made one order and the waiting screen has gone, yet the mascot stays in
  // use, since the role is put on by its arrival and not by the payment.
  expect([isOpen('waitingLayer'), lobby.orders.length]).toEqual([false, 1]);
  expect([roleData.useId, roleData.selectRoleId]).toEqual([MASCOT, WHITE_LADY]);

  deliver();
  await play(4000);
  expect([roleData.useId, lobby.awards.length, isOpen('roleUnlockPopLayer')]).toEqual([WHITE_LADY, 1, false]);
  expect(textsIn('roleLayer')).not.toContain('解锁角色');
});

it('pays no other product than that of the offer which it shows', async () => {
  await openUnlock();
  await press('roleUnlockPopLayer', 'btnClose');
  vi.setSystemTime(Date.now() + 7 * 86_400_000);
  // By now the sale is over, and the regular product's details will not come. The sale's product
  // may still be at hand, but its id differs from the offer shown, so the purchase is refused with
  // a message and no order is made.
  vi.spyOn(sanFangFuManager.getInstance(), 'reqProduct').mockImplementation(() => {});
  await press('roleLayer', 'unlockBtn');
  await press('roleUnlockPopLayer', 'unlockNowBtn');
  expect(textsIn('roleUnlockPopLayer').join()).toContain('>168<');
  expect([textIn('messageBox1'), isOpen('waitingLayer'), lobby.orders]).toEqual([TOO_FAST, false, []]);
});

// The page opens on the mascot, which is owned, so there is nothing to buy until the lady's card
// is pressed. After the purchase both cards read as owned and the mascot is still in use.
it('sells the role in the shop, and there does not dress it', async () => {
  await open('StoreRolePanel');
  expect(shows('StoreRolePanel', 'buyArea', 'btnBuy')).toBe(false);
  await press('StoreRolePanel', LADY_CARD);
  expect(textsIn('StoreRolePanel')).toEqual(
    expect.arrayContaining(['68 元解锁', '原价168元', '剩6天', '活动限定']),
  );
  await press('StoreRolePanel', 'btnBuy');
  await play(3000);
  expect(textsIn('StoreRolePanel').filter(text => /已拥有|解锁|剩/.test(text))).toEqual(['已拥有', '已拥有']);
  expect(roleData.useId).toBe(MASCOT);
});

it.each([
  ['roleUnlockPopLayer', openUnlock],
  ['StoreRolePanel', openInShop],
])('asks the regular price in "%s" once the sale has ended before his eyes', async (screen, show) => {
  await show();
  // Tags may stand between the number and 元, as in the popup's rich text, or a space, as on the
  // shop's button. The first match is the price asked; the list price comes later in the text.
  const price = () => /(\d+)(<[^>]*>)* ?元/.exec(textsIn(screen).join())?.[1];
  expect(price()).toBe('68');
  vi.setSystemTime(Date.now() + 7 * 86_400_000);
  await play(2000);
  expect(price()).toBe('168');
});

// Four names, four flags and four malformed bodies make 64 messages, none of which may change the
// sale or give an award. At the end the screen is closed before its claim is answered, and the
// award must still be recorded.
it('bears damaged records, strange replies, and answers to a screen that is gone', async () => {
  for (const key of ['roleInfo', 'modelInfo']) saveLocalDataByNumid(UserData.numid, key, 'x');
  saveLocalDataByNumid(UserData.numid, 'roleInfo', { playSounds: { 30: 7 }, introduces: 'x' });
  const { info } = roleData.getSaleInfo(WHITE_LADY);
  for (const name of [
    'respGetRoleSkillInfo',
    'respRolePropSale',
    'respGetSkillAward',
    'respGetRoleSkillBonus',
  ])
    for (const flag of [0, 9, 10, 11])
      for (const info of [null, 'x', [null, 3], [{}]]) lobbyAwardController.HandleMsg(name, { flag, info });
  expect([roleData.getSaleInfo(WHITE_LADY).info, lobby.awards]).toEqual([info, []]);

  await open('roleLayer');
  tapTwice('roleLayer', 'getAwardBtn');
  pfbm.async().ui('roleLayer').close();
  await play();
  expect([roleData.getAwardState(MASCOT), lobby.awards.length]).toEqual([true, 1]);
});
