import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { ChannelListID, decodeChannelId } from '#framework/config/channel';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { UpdateManager } from '#platform/update/index';
import { RoomData } from '#session/rooms/roomData';
import { UserData } from '#session/userData';
import { roomTree } from '../../../../practice/gateway/rooms/roomTree';
import { channelOf } from '../../../../practice/hosts/channelOf';
import * as boxes from '../boxes/openBoxes';
import { HallData } from '../data/hallData';
import { NEVER } from '../props/catalogue/prop';
import { dressOffers } from '../props/dressOffers';
import * as features from '../screens/openFeature';
import { lobbyToolUtil as tools } from './lobbyToolUtil';

const { value, version, channelid, channeltype, baotileixing } = GameConfig;
const { PLATFORM } = pcFrame;
const noon = new Date(2024, 6, 20, 12).getTime();

beforeEach(() => {
  vi.useFakeTimers({ now: noon });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  localStore.clear();
  Object.assign(UserData, { numid: 77, userId: 'ming' });
  Object.assign(GameConfig, { version: '1.0.35', channelid: 10002001 });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  pcFrame.PLATFORM = PLATFORM;
  Object.assign(GameConfig, { value, version, channelid, channeltype, baotileixing });
  HallData.setTreeList({});
  HallData.setGameListConfig([]);
});

it.each([
  ['F:all:all', false],
  ['F:all', true],
  ['', true],
  [undefined, true],
  ['S:1.0.0:all;F:all:all', false],
  ['F:1.0.34,1.0.35:10035001,10002001', false],
  ['F:all:10035001;S:all:10002001;F:all:all', true],
])('the rule %j lets an ad through: %s', (rule, passes) => {
  expect(tools.filterChannel(rule)).toBe(passes);
});

it.each([
  [undefined, '永久'],
  [NEVER, '永久'],
  [90_000, '1天'],
  [86_400, '24小时'],
  [1800, '小于1小时'],
  [-5, '小于1小时'],
  [1095 * 86_400, '永久'],
  [1094 * 86_400, '1094天'],
])('of a prop that ends in %s seconds is left: %s', (left, text) => {
  const end = left === undefined || left === NEVER ? left : noon / 1000 + left;
  expect(tools.getPropEndTimeStr(end)).toBe(text);
});

it('writes clocks with two digits', () => {
  expect(tools.getHourAndMinute(36_605)).toEqual({
    hour: 10,
    minute: 10,
    sec: 5,
    hourString: '10',
    minuteString: '10',
    secString: '05',
  });
});

it.each([
  ['zuanshi', 7, 1],
  ['zuanshi', 29, 1],
  ['zuanshi', 30, 2],
  ['zuanshi', 648, 6],
  ['gold', 6_479_999, 5],
  [undefined, 999, 1],
])('shows %s %i as heap %i', (kind, amount, level) => {
  expect(tools.getIconLevel(kind, amount)).toBe(level);
});

it('sums up what a purchase brings', () => {
  const items = [
    { type: 8, value: 100 },
    { type: 8, value: 200 },
    { type: 11, propid: 120350, value: 2 },
    { type: 7, propid: 120182, value: 30 },
    { type: 22, value: 60 },
    { type: 12, couponid: 184, value: 1 },
    { type: 12, couponid: 184, value: 5 },
    { type: 99, value: 5 },
  ];
  const awards = items.reduce((map, item) => tools.getAwardNameByChargeItem(item, map), {});
  expect(awards).toEqual({
    gold: 300,
    120350: 2,
    120182: 30,
    zuanshi: 60,
    coupon184: { couponid: 184, value: 5 },
  });
});

it.each([
  [2, undefined, true],
  [2, 1_600_000_000, false],
  [2, 1_700_000_000, true],
  [1, 1_700_000_000, false],
])('on server set %i one who registered at %s is new: %s', (set, registerTime, isNew) => {
  GameConfig.value = set;
  HallData.setLobbyUserAwardInfo({ registerTime });
  expect(tools.isNewPlayer()).toBe(isNew);
});

describe('store review', () => {
  const isInReview = (type: number, approved?: string) => {
    GameConfig.channeltype = type;
    GameConfig.baotileixing = BaoTiLeiXingID.DVSK;
    if (approved) HallData.setTreeList({ ext: { OPPO_DVSK: approved } });
    return tools.isInReview();
  };

  it.each([
    [ChannelListID.ANDROID_NORMAL, undefined, false],
    [ChannelListID.ANDROID_OPPO, undefined, true],
    [ChannelListID.ANDROID_OPPO, '1.0.34', true],
    [ChannelListID.ANDROID_OPPO, '1.0.35', false],
  ])('of channel %i with %s approved: %s', (type, approved, expected) => {
    expect(isInReview(type, approved)).toBe(expected);
  });

  it.each(['?host=ios', '?host=webview', '?host=wechat', '?channel=60001001', '?channel=60006002'])(
    'is over for a practice build at "%s"',
    address => {
      pcFrame.PLATFORM = address.includes('webview') ? Platform.WEB_WV : Platform.ANDROID_MOBILE;
      Object.assign(GameConfig, decodeChannelId(channelOf(address)));
      HallData.setTreeList(roomTree);
      expect(tools.isInReview()).toBe(false);
    },
  );
});

describe('a jump', () => {
  let heard: unknown[][];
  let told: string[];
  beforeEach(() => {
    [heard, told] = [[], []];
    tools.init();
    tools.onHandleMsg((...message) => heard.push(message));
    vi.spyOn(boxes, 'showMessage').mockImplementation(text => void told.push(text!));
    HallData.setGameListConfig([42038, 42061, 42059, 42092, 42083, 42205, 42228].map(gameid => ({ gameid })));
  });

  it.each([
    [BaoTiLeiXingID.TROV, 42083, true, ['onJumpEnterGameBtn', null, 5, undefined]],
    [BaoTiLeiXingID.TROV, 42205, true, ['openMoreGameBtn', 42205, undefined]],
    [BaoTiLeiXingID.TROV, 42228, false, ['onJumpEnterGameTopBtn', null, 42228, undefined]],
    [BaoTiLeiXingID.DVSK, 42228, true, ['onJumpEnterGameBtn', null, 7, undefined]],
  ])('in edition %i to game %i ends the popup: %s', (edition, gameid, isDone, message) => {
    GameConfig.baotileixing = edition;
    expect(tools.jumpOtherLayer({ gameid })).toBe(isDone);
    expect(heard).toEqual([message]);
  });

  it('to a game that is not to be had is explained', () => {
    expect([tools.jumpOtherLayer({ gameid: 42225 }), tools.jumpOtherLayer({ gameid: 'x' })]).toEqual([
      false,
      false,
    ]);
    vi.spyOn(UpdateManager.getInstance(), 'isUpdating').mockReturnValue(true);
    expect(tools.jumpOtherLayer({ gameid: 42038 })).toBe(false);
    expect(told).toEqual(['无法打开游戏，请稍后再试~', '当前有游戏在下载中，请稍后再试~']);
  });

  it('opens screens, the shop at its page', () => {
    const open = vi.spyOn(features, 'openFeature').mockReturnValue(pfbm);
    const call = vi.spyOn(pfbm, 'callFun').mockReturnValue(pfbm);
    expect(tools.jumpOtherLayer({ classfunc: 'StoreLayer', funcargs: 'prop', gameid: 42038 })).toBe(true);
    expect(tools.jumpOtherLayer({ classfunc: 'Task', gameid: 42108 })).toBe(true);
    expect([open.mock.calls, call.mock.calls]).toEqual([
      [['StoreLayer'], ['Task']],
      [['onInitData', { type: 'prop' }], ['onRestData']],
    ]);
  });
});

it('counts the returns from games day by day, also when the run goes past midnight', () => {
  for (let i = 0; i < 3; i++) tools.saveGameSceneToLobbyData();
  expect(HallData.getGameSceneToLobbyCount()).toBe(3);
  vi.setSystemTime(noon + 86_400_000);
  tools.saveGameSceneToLobbyData();
  expect(HallData.getGameSceneToLobbyCount()).toBe(1);
  vi.setSystemTime(noon + 2 * 86_400_000);
  tools.updateResetLocalData();
  expect(HallData.getGameSceneToLobbyCount()).toBe(0);
});

it.each([
  ['the game played last', [42038, 42061], 42061, undefined, 42061],
  ['another game when the one played last was withdrawn', [42038, 42092], 42061, undefined, 42038],
  ['the game that is asked for', [42038], 42061, 42059, 42059],
  ['card games first', [42038], 0, undefined, 42038],
  ['mahjong where there are no cards', [42092], 0, undefined, 42092],
  ['cards where there is no mahjong', [42038], 42092, undefined, 42038],
  ['cards where there is neither', [], 0, undefined, 42038],
])('starts quickly with %s', (_, live, last, asked, game) => {
  HallData.setGameListConfig(live.map(gameid => ({ gameid })));
  RoomData.setLocalLastRoomInfo(77, { gameId: last, roomId: 1, vrLv: 0 });
  expect(tools.getQuickStartGameid(asked)).toBe(game);
});

it('finds the worn background in the shop, or the one that everybody has', () => {
  HallData.setLobbyBgId(120196);
  expect(tools.getBgIndexByPropType()).toBe(0);
  dressOffers.lobbyFashionBgList = { 3: { propid: 120196 } };
  expect([tools.getBgIndexByPropType(), tools.getBgIndexByPropType(33)]).toEqual([3, 0]);
  dressOffers.lobbyFashionBgList = {};
});
