import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Button, EditBox } from '#engine';
import { DAY_MS } from '#framework/format/times';
import { Net } from '#framework/http/net';
import { HallData } from '#lobby/base/data/hallData';
import { openFeature } from '#lobby/base/screens/openFeature';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { endVisit } from '#session/visit';
import { beginMatchIn } from '../../../../../practice/features/contests/prizeMatch/days';
import { entrantOf, setEntrant } from '../../../../../practice/features/contests/prizeMatch/match';
import { smsOf } from '../../../../../practice/features/contests/prizeMatch/reminder';
import { brokenTexts } from '../../../../../soak/checks';
import topMatchTips from './banner/TopMatchTipsScreen';
import { BANNERS, listenToPrizeMatch } from './banners';
import { daJiangSaiController } from './daJiangSaiController';
import { daJiangSaiServerController } from './daJiangSaiServerController';
import daJiangSai from './screens/DaJiangSaiScreen';
import daJiangSaiHistory from './screens/HistoryScreen';
import daJiangSaiBaoMing from './screens/ReminderScreen';
import daJiangSaiRule from './screens/RuleScreen';

const lobby = useLobby({ daJiangSai, daJiangSaiHistory, daJiangSaiBaoMing, daJiangSaiRule, topMatchTips });
// No test is to meet the end of the match day.
beforeEach(() => void vi.setSystemTime(new Date().setHours(12)));
afterEach(endVisit);

const wordsIn = (screen: string) => textsIn(screen).map(text => text.replace(/<.*?>/g, ''));
const reads = (screen: string, text: string) => until(() => ui(screen) && wordsIn(screen).includes(text));
const click = (screen: string, name: string) => ui(screen).find(name)?.getComponent(Button)?.click();

async function open(caption: string): Promise<void> {
  openFeature('daJiangSai');
  await reads('daJiangSai', caption);
  await play();
}

function finishEntry(count: number): void {
  setEntrant(lobby.player, { signtimes: 1, gamenum: 3, count, best: 0 });
}

it('signs up early, and lets the player in when the countdown ends', async () => {
  beginMatchIn(lobby.world, 5);
  await open('提前报名');
  await press('daJiangSai', '提前报名');
  const button = ui('daJiangSai').find('ZW_Bottom_Btn')?.getComponent(Button);
  expect([button?.interactable, HallData.getDaJiangSaiSignUpInfo()?.register]).toEqual([false, 1]);
  expect(wordsIn('daJiangSaiBaoMing').join()).toContain('5%比赛积分加成');
  await press('daJiangSaiBaoMing', '残忍拒绝');
  await reads('daJiangSai', '我的积分0     我的对局：0/3');
  await press('daJiangSai', '进入游戏');
  expect(isOpen('daJiangSai')).toBe(false);
});

it("offers today's match, not yesterday's hands, where it stays open over midnight", async () => {
  daJiangSaiServerController.reqDaJiangSai();
  setEntrant(lobby.player, { signtimes: 1, gamenum: 1, count: 10, best: 0 });
  await open('进入游戏');
  vi.setSystemTime(Date.now() + DAY_MS);
  await play(60_000);
  expect(wordsIn('daJiangSai')).toContain('免费报名');
});

it('takes the fee once for two quick taps, and sends a poor player to the shop', async () => {
  lobby.player.diamonds = 25;
  finishEntry(300);
  await open('20钻石');
  click('daJiangSai', 'ZW_Bottom_Btn');
  click('daJiangSai', 'ZW_Bottom_Btn');
  await reads('daJiangSai', '进入游戏');
  expect([lobby.player.diamonds, entrantOf(lobby.player).signtimes, isOpen('messageBox1')]).toEqual([
    5,
    2,
    false,
  ]);

  await press('daJiangSai', 'btnClose');
  finishEntry(300);
  await open('再次报名');
  await press('daJiangSai', '再次报名');
  expect(textIn('messageBox1')).toBe('钻石不足，可前往商城购买~');
});

it('sells the gift once a day, also at two quick taps', async () => {
  const { gold, diamonds } = lobby.player;
  await open('100钻+6万金币');
  click('daJiangSai', 'ZW_Product_Price');
  click('daJiangSai', 'ZW_Product_Price');
  await until(() => lobby.awards.length);
  expect([lobby.player.gold - gold, lobby.player.diamonds - diamonds]).toEqual([60_000, 100]);
  expect([lobby.orders.length, textIn('messageBox1')]).toEqual([1, '购买成功']);
  expect(wordsIn('daJiangSai')).not.toContain('6元');
  daJiangSaiController.getInfo(() => {});
  await play();
  expect(daJiangSaiController.known.info?.bag.state).toBe(1);
});

it('tells that bombs alone multiply the points, by the word of the result screen', async () => {
  openFeature('daJiangSaiRule');
  await play();
  expect(wordsIn('daJiangSaiRule').join()).toContain('基础积分 × 炸弹倍数');
});

it('scrolls to the own row, and leaves no second prize in a row that has one', async () => {
  finishEntry(60);
  await open('再次报名');
  await press('daJiangSai', '我的位置');
  await play(1000);
  const words = wordsIn('daJiangSai');
  expect(words).toContain(lobby.player.nickname);
  expect(new Set(textsIn('daJiangSai').filter(text => /^\d+[万天]$/.test(text)))).toEqual(new Set(['2万']));
});

it('asks for a past day once, and shows a late answer under no other date', async () => {
  await open('免费报名');
  daJiangSaiController.known.info!.history[6].date = 'a day without a ranking';
  await press('daJiangSai', '历史排行');
  await reads('daJiangSaiHistory', '未报名');
  const asked = vi.spyOn(daJiangSaiController, 'getRank');
  await press('daJiangSaiHistory', 'ZW_Date_Node6');
  await reads('daJiangSaiHistory', '暂无排行');
  click('daJiangSaiHistory', 'ZW_Date_Node1');
  click('daJiangSaiHistory', 'ZW_Date_Node6');
  await play();
  expect(wordsIn('daJiangSaiHistory')).toContain('暂无排行');
  await press('daJiangSaiHistory', 'ZW_Date_Node1');
  expect(wordsIn('daJiangSaiHistory')).toContain('未报名');
  expect(asked).toHaveBeenCalledTimes(2);
});

it.each([[undefined], [7], [{ code: 0 }]])('stands a sign-up that is answered %o', async reply => {
  await open('免费报名');
  vi.spyOn(Net.ajax, 'post').mockImplementation((_url, _fields, answer) => {
    setTimeout(() => answer?.(null, reply), 100);
  });
  await press('daJiangSai', '免费报名');
  expect([isOpen('waitingLayer'), isOpen('messageBox1')]).toEqual([false, false]);
  expect(wordsIn('daJiangSai')).toContain('免费报名');
});

it.each(['<html>', '{"code":0}', '{"code":0,"data":{}}'])(
  'stands a past day that is answered %s',
  async body => {
    await open('免费报名');
    vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body));
    await press('daJiangSai', '历史排行');
    await until(() => isOpen('messageBox1') || wordsIn('daJiangSaiHistory').includes('暂无排行'));
    expect([isOpen('waitingLayer'), brokenTexts()]).toEqual([false, []]);
  },
);

it('keeps nothing for the next player, not even what comes late', async () => {
  await open('免费报名');
  const [{ date }] = daJiangSaiController.known.info!.history;
  daJiangSaiController.getRank(date, () => {});
  daJiangSaiServerController.reqDaJiangSai();
  await until(() => daJiangSaiController.knownRank(date) && HallData.getDaJiangSaiInfo());
  daJiangSaiController.getInfo(() => {});
  enterLoadingScene();
  await play();
  expect([
    daJiangSaiController.known.info,
    daJiangSaiController.knownRank(date),
    HallData.getDaJiangSaiInfo(),
  ]).toEqual([undefined, undefined, null]);
});

it('sets the reminder with the code that was sent', async () => {
  const type = (name: string, text: string) => {
    ui('daJiangSaiBaoMing').find(name)!.getComponent(EditBox)!.text = text;
  };
  openFeature('daJiangSaiBaoMing').callFun('show', 5);
  await play();
  type('phone', ' 138 0013 8000 ');
  await press('daJiangSaiBaoMing', '获取验证码');
  type('code', smsOf(lobby.player).code);
  await press('daJiangSaiBaoMing', '设置提醒');
  expect(isOpen('daJiangSaiBaoMing')).toBe(false);
});

it('shows a drop in rank on a banner that goes by itself, a lower tier once a day', async () => {
  const drop = async (rank: number) => {
    lobby.player.send(new CustomProtocol.ReportMatchInfo({ state: 0, oldrank: 10, rank, data: 'no JSON' }));
    await play();
    return isOpen('topMatchTips') && textsIn('topMatchTips')[0];
  };
  listenToPrizeMatch({ className: 'hall', emit() {} } as unknown as LobbyView);
  daJiangSaiServerController.reqDaJiangSai();
  await play();
  expect(await drop(11)).toBe(BANNERS.lowerTier);
  await until(() => !isOpen('topMatchTips'));
  expect([await drop(11), await drop(0)]).toEqual([false, BANNERS.unranked]);
  await press('topMatchTips', '去报名');
  expect([isOpen('topMatchTips'), isOpen('daJiangSai')]).toEqual([false, true]);
});
