import { expect, it, vi } from 'vitest';
import { type Node, ScrollView, Button as Tap } from '#engine';
import { Net } from '#framework/http/net';
import { UIEmit } from '#framework/uibus/uiEmit';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { gain } from '../../../../../practice/features/season/pass/progress';
import rivEvivEdavawardBox from './awards/AwardBoxScreen';
import rivEvivEdavLayer from './page/PassScreen';
import { samplePage } from './page.fixture';
import rivEvivEdavLV from './purchase/LevelsScreen';
import rivEvivEdavShop from './purchase/ShopScreen';

const [PASS, BOX, SHOP, LEVELS] = [
  'rivEvivEdavLayer',
  'rivEvivEdavawardBox',
  'rivEvivEdavShop',
  'rivEvivEdavLV',
] as const;

const lobby = useLobby({ rivEvivEdavLayer, rivEvivEdavawardBox, rivEvivEdavShop, rivEvivEdavLV });

const read = (screen: string): string[] => textsIn(screen).map(text => text.replace(/<.*?>/g, ''));
const columns = (): Node[] =>
  ui(PASS)
    .find('content')!
    .children.filter(column => column.isValid);
const expectPurseInStep = () =>
  expect([UserData.sr, UserData.yb].map(Number)).toEqual([lobby.player.gold, lobby.player.diamonds]);

async function open(): Promise<void> {
  openFeature(PASS);
  await play();
}

function tapTwice(node: Node | null): void {
  for (let i = 0; i < 2; i++) node!.getComponent(Tap)!.click();
}

function answerWith(reply: object): void {
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((_url, _fields, answer) => answer?.(null, reply, {}));
}

it('signs in, claims all, buys the pass from the offer and claims its lane', async () => {
  gain(lobby.player, 1800);
  await open();
  await press(PASS, '获取经验');
  await press(PASS, '每日签到');
  expect(read(BOX)).toEqual(expect.arrayContaining(['经验x300', '经验x600']));
  await press(BOX, 'closeArea');
  expect(read(PASS)).toContain('今日已签到');

  await press(PASS, 'leftBtn0');
  await press(PASS, '一键领取');
  expect(read(BOX)).toEqual(expect.arrayContaining(['金币x2000', '金币x8万']));
  await press(BOX, '立即解锁');
  await press(SHOP, '68元');
  await play(3500);
  expect([lobby.awards, isOpen(SHOP), isOpen('waitingLayer')]).toEqual([[{ gold: 200_000 }], false, false]);
  await press('awardBox', '开心收下');

  await press(PASS, '一键领取');
  await play();
  // The purchase has done a task and brought what the sign-in offered, and so two further levels.
  expect(read(BOX)).toContain('金币x12.3万');
  expect(read(BOX)).not.toContain('立即解锁');
  expect(read(PASS)).not.toContain('一键领取');
  expectPurseInStep();
});

it('knows of the pass as soon as it is there, however late', async () => {
  lobby.store.behaviour = 'hasty';
  await open();
  openFeature(SHOP);
  await press(SHOP, '68元');
  await play(4000);
  expect([isOpen(SHOP), lobby.awards]).toEqual([true, []]);
  await until(() => lobby.awards.length);
  await press('awardBox', '开心收下');
  openFeature(SHOP);
  await play();
  expect(read(SHOP)).toContain('已购买');
});

it('shows the diamonds that pay back the levels for which there was no room', async () => {
  gain(lobby.player, 49_000);
  await open();
  openFeature(SHOP);
  await press(SHOP, '128元');
  await until(() => lobby.awards.length);
  await press('awardBox', '开心收下');
  await play(2000);
  expect(lobby.awards).toEqual([{ gold: 1_280_000 }, { zuanshi: 800 }]);
});

it('previews a locked reward, and claims one once for a double tap', async () => {
  await open();
  await play();
  const [first] = columns();
  first.find('award_ItemEx1')!.find('Button_get')!.getComponent(Tap)!.click();
  expect(read(PASS)).toContain('金币x2万');
  const asked = vi.spyOn(Net.ajax, 'getByAllUrl');
  tapTwice(first.find('Button_get'));
  await until(() => isOpen(BOX));
  const claims = asked.mock.calls.filter(([url]) => url.endsWith('/rev'));
  expect(claims.map(([, fields]) => Object.keys(fields!))).toEqual([
    ['numid', 'ssid', 'awardid', 't', 'reqid'],
  ]);
});

it('buys levels once for a double tap, with the diamonds that he has at that moment', async () => {
  lobby.player.diamonds = 0;
  await lobby.sync();
  await open();
  await press(PASS, '购买等级');
  await press(LEVELS, '+1');
  expect(read(LEVELS)).toEqual(expect.arrayContaining(['80钻石购买', '购买 2 级升至 3 级']));
  lobby.player.diamonds = 160;
  await lobby.sync();
  tapTwice(ui(LEVELS).find('btnOk'));
  await play();
  expect([textIn('messageBox1'), lobby.player.diamonds, isOpen(LEVELS)]).toEqual(['购买成功', 80, false]);
  expectPurseInStep();
});

it('pins the milestone that it is told, or the last one', async () => {
  await open();
  const told = [20, 60, -1].map(level => {
    UIEmit.emit(PASS, 'updateDayAward', level);
    return textIn(PASS, 'Label_milestone');
  });
  expect(told).toEqual(['20级', '50级', '50级']);
});

it('scrolls to level 50 on the same columns, which keep nothing of other levels', async () => {
  const page = samplePage({ user_lv: 1 });
  answerWith({ code: 0, data: { ...page, awards: { ...page.awards, 49: {}, 50: undefined } } });
  await open();
  const before = columns();
  const view = ui(PASS).find('ZW_RepeatScrollView')!.getComponent(ScrollView)!;
  view.scrollToRight(1);
  await play(1200);
  const last = columns()
    .sort((a, b) => a.x - b.x)
    .slice(-3);
  expect(columns().every((column, i) => column === before[i])).toBe(true);
  expect(before).toHaveLength(6);
  expect(last.map(column => column.find('award_Item')!.active)).toEqual([true, false, false]);
  expect(read(PASS)).toContain('50级');
});

it.each([
  [{ code: 0, data: null }, true],
  [{ code: 1001, describe: '请求超时' }, true],
  [
    { code: 0, data: { awards: { 1: { base: { propid: 7, propnum: 1 } } }, tasks_week: [{ type: 'New' }] } },
    false,
  ],
])('survives the page %j', async (reply, isTold) => {
  answerWith(reply);
  await open();
  expect([isOpen('messageBox1'), isOpen('waitingLayer')]).toEqual([isTold, false]);
  for (const tab of isTold ? [] : [1, 2, 0]) {
    UIEmit.emit(PASS, 'checkIndex', tab);
    await play(100);
    expect(read(PASS).join()).not.toMatch(/undefined|NaN/);
  }
});
