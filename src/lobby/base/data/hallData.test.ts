import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { host, localStore } from '#engine';
import { ChannelListID } from '#framework/config/channel';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { UserData } from '#session/userData';
import { PropConfig } from '../props/propConfig';
import { GameIDList } from './gameIDList';
import { HallData } from './hallData';

const { channeltype, baotileixing } = GameConfig;
const { os } = host;
const noon = new Date(2024, 6, 20, 12).getTime();
const seconds = (daysAgo: number) => noon / 1000 - daysAgo * 86_400;

beforeEach(() => {
  vi.useFakeTimers({ now: noon });
  localStore.clear();
  Object.assign(UserData, { numid: 77, userId: 'ming', propInfo: {}, winCount: 0, lostCount: 0 });
  HallData.clear();
  HallData.setTreeList({ ext: {} });
});
afterEach(() => {
  vi.useRealTimers();
  Object.assign(GameConfig, { channeltype, baotileixing });
  host.os = os;
});

describe('the lobby record', () => {
  it.each([
    ['this morning', seconds(0.4), 0],
    ['yesterday night', seconds(0.6), 1],
    ['eight days ago', seconds(8), 8],
    ['at a time that nobody knows', undefined, 999_999_999_999],
  ])('counts the days of a player who registered %s', (_, registerTime, days) => {
    HallData.setLobbyUserAwardInfo({ registerTime });
    expect(HallData.getUserRegisterDay()).toBe(days);
    expect(HallData.getUserRegisterTime()).toBe(registerTime ?? 999_999_999_999);
  });

  it('adds purchases to what the server has counted', () => {
    expect(HallData.get7DayCharge().n7EachFee).toBe(0);
    HallData.setLobbyUserAwardInfo({ n7Totalfee: 30, n7TotalCnt: 3, n14Charge: 10, n14MaxCharge: 30 });
    expect(HallData.get7DayCharge()).toEqual({ n7Totalfee: 30, n7TotalCnt: 3, n7Maxfee: 0, n7EachFee: 10 });
    HallData.updateLobbyUserCharge(18);
    expect(HallData.getLobbyUserAwardInfo()).toMatchObject({
      n14Charge: 28,
      n14MaxCharge: 30,
      n30Charge: 18,
      n30MaxCharge: 18,
    });
  });

  it('remembers the last visit when the server does not', () => {
    HallData.setUserLastLoginTime(5);
    HallData.setLobbyUserAwardInfo({});
    expect(HallData.getUserLastLoginTime()).toBe(5);
  });
});

it.each([
  [undefined, true],
  [{ count: 0 }, false],
  [{ count: 11 }, false],
  [{ count: 12 }, true],
])('with the flags %j the first purchase is open: %s', (flags, isOpen) => {
  if (flags) UserData.propInfo[PropConfig.lobbyConfigProp] = flags;
  expect(HallData.getUserIsFisrtCharge()).toBe(isOpen);
  expect(HallData.isShowFisrtCharge(1)).toBe(false);
});

describe('on an iPhone, as a mini-game', () => {
  beforeEach(() => {
    host.os = 'ios';
    GameConfig.channeltype = ChannelListID.IOS_GAME_WECHAT;
    GameConfig.baotileixing = BaoTiLeiXingID.TPMJ;
    const ext = { WECHAT_IOS_REGISTER_DAY: '30', WECHAT_IOS_TOTAL_ROUND: '9', IOS_GAME_WECHAT_TPMJ: '9.0.0' };
    HallData.setTreeList({ ext });
    UserData.winCount = 10;
  });

  it.each([
    [30, 2],
    [31, 1],
  ])('a player of %i days pays by mode %i', (days, mode) => {
    HallData.setLobbyUserAwardInfo({ registerTime: seconds(days), nZSCharge: 0 });
    expect(HallData.getExchangeRechargeInfo()).toBe(mode);
  });
});

it('reads settings of the tree, whatever they hold', () => {
  HallData.setTreeList({ ext: { nPropDoubleMax: '500000', nBankruptRevengeType: 'x', JUMP_GAME: '{' } });
  expect([HallData.getDoublePropMax(), HallData.getReveageType(), HallData.getTreeExtInfo('popMax')]).toEqual(
    [500_000, 0, ''],
  );
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(HallData.getJumpGame(42038)).toEqual([]);
});

it('knows the games that it shows, by number or text', () => {
  HallData.setGameListConfig([{ gameid: 42228 }, { gameid: 7 }]);
  expect(HallData.getGameinfoByGameid('42228')).toMatchObject({ name: 'Fenka翻倍牌', resPath: '42038' });
  expect([
    HallData.getGamenameByGameid(7),
    HallData.getHasLoaclGame('7'),
    HallData.getHasLoaclGame(8),
  ]).toEqual(['', true, false]);
  const tiles = [42228, 42092].map(jump => ({ gameId: 42038, jump, sort: 3 }));
  HallData.setTreeList({ ext: { JUMP_GAME: JSON.stringify(tiles) } });
  expect(HallData.getJumpGame('42038')).toEqual([tiles[0]]);
  expect(GameIDList[42228]).toBe('SKRVD');
});

it('shows a tip of the prize match once a day', () => {
  vi.setSystemTime(new Date(2024, 1, 11));
  HallData.setDaJiangSaiTip();
  expect([HallData.getDaJiangSaiTipIsCur(), HallData.getDaJiangSaiStartTimeIsCur()]).toEqual([true, false]);
  vi.setSystemTime(new Date(2024, 11, 1));
  expect(HallData.getDaJiangSaiTipIsCur()).toBe(false);
});

it('forgets the player, not the lobby', () => {
  HallData.setLobbyVipLv(3);
  HallData.setUIInfo({ exchange: 1 });
  HallData.setLobbyUserAwardInfo({ nZSCharge: 2 });
  HallData.setGameListConfig([{ gameid: 42038 }]);
  HallData.setExchangeShowVisivle(true);
  HallData.clear();
  expect([HallData.getLobbyVipLv(), HallData.getUIInfo(), HallData.isExchangeRechargeMode()]).toEqual([
    -1,
    {},
    false,
  ]);
  expect([HallData.getHasLoaclGame(42038), HallData.getExchangeShowVisivle()]).toEqual([true, true]);
});
