import { expect, it, vi } from 'vitest';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { ChannelListID } from '#framework/config/index';
import { DAY_MS } from '#framework/format/times';
import { Net } from '#framework/http/net';
import { openFeature } from '#lobby/base/screens/openFeature';
import { UserData } from '#session/userData';
import { grant, timed } from '../../../../../practice/gateway/goods';
import { hasDress } from '../../../../../practice/gateway/props';
import { ssidOf } from '../../../../../practice/gateway/ssidOf.fixture';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '../../../lobby.fixture';
import { AwardStatus, cardsOf } from './cardPage';
import monthCardAwardInfo from './held/MonthCardAwardInfoScreen';
import { progressAt, scrollPlaceOf } from './held/progress';
import monthCardLayer from './MonthCardLayerScreen';
import { MonthCardData, monthCardController, type OnClaim } from './monthCardController';
import { cardConfigs, TableKey } from './monthConfig';
import { appStore as monthCardProLayer, huawei as monthCardProLayerHW } from './terms/TermsScreens';

const lobby = useLobby({ monthCardAwardInfo, monthCardLayer, monthCardProLayer, monthCardProLayerHW });
const SCREEN = 'monthCardLayer';
const PROPS = [120315, 120178];

async function openCards(): Promise<void> {
  monthCardController.getActivePageInfo(1, () => openFeature(SCREEN));
  await play();
}

/** Waits for the answer to a request. */
async function answered(ask: (answer: (reply: unknown) => void) => void): Promise<unknown> {
  const answer = vi.fn();
  ask(answer);
  await until(() => answer.mock.calls.length);
  return answer.mock.calls[0][0];
}

it('sells the week card with one popup, and then its rewards', async () => {
  await openCards();
  // What the lobby's panel has asked for has no prices, and can come later.
  await answered(answer => monthCardController.getActivePageInfo(0, answer));
  await press(SCREEN, '10元购买');
  await press('awardBox', 'btnTake');
  expect([lobby.awards, Number(UserData.sr)]).toEqual([[{ gold: 100_000 }], 386_500]);
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining(['(0/3)', '去完成', '剩余时间:6天23小时59分']));

  await press(SCREEN, '领取');
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining(['已领取', '领过的奖励在这里']));
  await press('awardBox', 'btnTake');
  lobby.player.record.win += 3;
  await press(SCREEN, 'btnBack');
  await openCards();
  for (const reward of ['领取', 'Node_award1']) {
    await press(SCREEN, reward);
    await press('awardBox', 'btnTake');
  }
  expect(lobby.awards.slice(1)).toEqual([{ gold: 20_000 }, { gold: 30_000 }, { gold: 40_000 }]);
  expect(Number(UserData.sr)).toBe(476_500);

  await press(SCREEN, '领奖记录');
  expect(
    textsIn('monthCardAwardInfo')
      .filter(text => text.endsWith('领取'))
      .slice(0, 3),
  ).toEqual(['已领取', '已领取', '未领取']);
  await press('monthCardAwardInfo', 'btnClose');
  await press(SCREEN, 'Button_month');
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining(['30元购买', '原价300元', '300万金币奖励']));
});

it.each([
  [TableKey.week, 0],
  [TableKey.week, 1],
  [TableKey.month, 0],
  [TableKey.month, 1],
])('card %i brings what it promises, each reward once, used from day %i on', async (card, first) => {
  const { days, awardTotalBase, awardTotalTask } = cardConfigs[card];
  const { player } = lobby;
  const got = { gold: -player.gold, diamond: -player.diamonds };
  const codeOf = async (ask: (answer: OnClaim) => void) => ((await answered(ask)) as { code: number }).code;
  const task = (answer: OnClaim) => monthCardController.getAwardTask(card, answer);
  const login = (answer: OnClaim) => monthCardController.getAwardLogin(card, answer);
  expect(await codeOf(login)).toBe(1);

  grant(player, [timed(PROPS[card], days)]);
  const start = Date.now();
  for (let day = first; day < first + days; day++) {
    vi.setSystemTime(start + day * DAY_MS - first * 60_000);
    expect([await codeOf(login), await codeOf(login), await codeOf(task)]).toEqual([0, 1, 1]);
    player.record.lost += 3;
    expect(await codeOf(task)).toBe(0);
  }
  await answered(answer => monthCardController.getActivePageInfo(1, answer));
  for (const { id, status } of cardsOf(MonthCardData.activePageData)[card].accumulated) {
    const claim = (answer: OnClaim) => monthCardController.getAwardAccumulated(card, id, answer);
    expect([status, await codeOf(claim), await codeOf(claim)]).toEqual([AwardStatus.due, 0, 1]);
  }
  const promised = (kind: string) =>
    [...awardTotalBase, ...awardTotalTask].reduce((sum, { type, num }) => sum + (type === kind ? num : 0), 0);
  expect([got.gold + player.gold, got.diamond + player.diamonds]).toEqual([
    promised('gold'),
    promised('diamond'),
  ]);
  expect(hasDress(player, 120188)).toBe(promised('head') > 0);
});

it('claims again with the session that he has by then', async () => {
  grant(lobby.player, [timed(PROPS[TableKey.week], 7)]);
  const sent = vi.spyOn(Net.ajax, 'post').mockImplementationOnce((_url, _fields, heard) => {
    UserData.ssid = ssidOf(lobby.player);
    heard?.('error', { code: 1003 });
  });
  const reply = await answered(answer => monthCardController.getAwardLogin(TableKey.week, answer));
  expect(reply).toMatchObject({ code: 0 });
  expect(Object.entries(sent.mock.calls[1][1]!).slice(0, 3)).toEqual([
    ['typeid', 722],
    ['ssid', `{${UserData.ssid}}`],
    ['type', 'week'],
  ]);
});

it('leaves it to the lobby to show what a card brings that it does not know', async () => {
  vi.spyOn(cardConfigs[TableKey.week].goods, 'includes').mockReturnValue(false);
  await openCards();
  await press(SCREEN, '10元购买');
  await press('awardBox', 'btnTake');
  expect(lobby.awards).toEqual([expect.objectContaining({ gold: 100_000 })]);
});

it('warns once that a card ends soon', async () => {
  grant(lobby.player, [timed(PROPS[TableKey.week], 2)]);
  await play(2000);
  await openCards();
  expect(textsIn('messageBoxTip')).toContain(
    '亲爱的牌友，本期周卡将于1天23小时59分后过期，过期后奖励无法再次领取。',
  );
  await press('messageBoxTip', '知道了');
  await press(SCREEN, 'btnBack');
  await openCards();
  expect(isOpen('messageBoxTip')).toBe(false);
});

it('subscribes at Huawei’s store only with the player’s consent', async ({ onTestFinished }) => {
  const { channeltype, version } = GameConfig;
  onTestFinished(() => void Object.assign(GameConfig, { channeltype, version }));
  Object.assign(GameConfig, { channeltype: ChannelListID.ANDROID_HUAWEI, version: '9.0.0' });
  await openCards();
  await press(SCREEN, 'Button_month');
  await press(SCREEN, '30元订阅');
  expect(textsIn('monthCardProLayerHW').join()).toContain(
    ' 购买立得300万金币,登录奖励30日累计可领取50万金币和150钻石,任务奖励30日累计可领取150万金币、400钻石和小财神头像框（7日）',
  );
  await press('monthCardProLayerHW', '继续');
  expect([textIn('messageSimpleBox'), lobby.orders]).toEqual(['请勾选同意下方自动续费协议和隐私协议', []]);
  await press('monthCardProLayerHW', 'Toggle_check');
  await press('monthCardProLayerHW', '继续');
  await until(() => lobby.orders.length);
  expect(Number(lobby.orders[0].productid)).toBe(2203);
});

it('sells the first week of a Huawei subscription for less, and once', async ({ onTestFinished }) => {
  const { channeltype, version } = GameConfig;
  onTestFinished(() => void Object.assign(GameConfig, { channeltype, version }));
  Object.assign(GameConfig, { channeltype: ChannelListID.ANDROID_HUAWEI, version: '9.0.0' });
  await openCards();
  await answered(answer => monthCardController.getActivePageInfo(0, answer));
  for (const tab of ['Button_month', 'Button_week']) await press(SCREEN, tab);
  await until(() => textsIn(SCREEN).includes('下周续费10元'));
  await press(SCREEN, '6元订阅');
  await press('monthCardProLayerHW', 'Toggle_check');
  await press('monthCardProLayerHW', '继续');
  await press('awardBox', 'btnTake');
  expect(lobby.orders).toMatchObject([{ productid: 2202, ext: { price: 6 } }]);
  await press(SCREEN, 'btnBack');

  vi.setSystemTime(Date.now() + 8 * 86_400_000);
  await openCards();
  expect(textsIn(SCREEN)).toContain('10元订阅');
});

it('subscribes to the month card at the App Store where that has goods for it', async ({
  onTestFinished,
}) => {
  const { channeltype } = GameConfig;
  const { appStoreSubscription } = deployment;
  onTestFinished(() => {
    GameConfig.channeltype = channeltype;
    deployment.appStoreSubscription = appStoreSubscription;
  });
  const offers = () => textsIn(SCREEN).filter(text => text.includes('连续包'));
  GameConfig.channeltype = ChannelListID.IOS_APPSTORE;
  await openCards();
  await press(SCREEN, 'Button_month');
  expect(offers()).toEqual([]);
  await press(SCREEN, 'btnBack');

  deployment.appStoreSubscription = { shopid: 1043, pid: 2203 };
  await openCards();
  expect(offers()).toEqual([]);
  await press(SCREEN, 'Button_month');
  await press(SCREEN, '30元连续包月');
  expect(textsIn('monthCardProLayer')).toContain('到期按每月30元自动续订,可随时取消');
  await press('monthCardProLayer', '继续');
  await until(() => lobby.orders.length);
  expect(Number(lobby.orders[0].productid)).toBe(2203);
});

it('places the days on the bar and in the list', () => {
  const { week, month } = TableKey;
  const bar = [progressAt(week, 0), progressAt(week, 5), progressAt(month, 10), progressAt(week, 8)];
  expect(bar).toEqual([0, 0.75, 0.59375, 0]);
  expect(scrollPlaceOf(5, 7)).toBeCloseTo(0.2245, 4);
});
