import { afterEach, describe, expect, it } from 'vitest';
import settings from '#settings';
import { pcFrame } from '../pcFrame';
import { decodeChannelId } from './channel';
import { ChargeSourceUtil, ProductSource } from './chargeSource';
import { GameConfig } from './gameConfig';
import { GlobalData } from './globalData';
import { Platform } from './platform';
import { Srs } from './servers';

it.each([
  [1000000, 1000000, 2],
  [1000001, 1000, 1],
  [10035021, 10035, 1],
  [200015003, 200015, 3],
  [GameConfig.channelid, GameConfig.channeltype, GameConfig.baotileixing],
])('channel id %i is channel type %i of edition %i', (id, channeltype, baotileixing) => {
  expect(decodeChannelId(id)).toEqual({ channeltype, baotileixing });
});

describe('GameConfig', () => {
  const { value, areatypeid, skinId } = GameConfig;
  afterEach(() => void Object.assign(GameConfig, { value, areatypeid, skinId }));

  it('names the skin that runs, and none for the collection edition', () => {
    expect([GameConfig.isSkin(), GameConfig.skinName]).toEqual([false, '']);
    GameConfig.skinId = 3;
    expect([GameConfig.isSkin(), GameConfig.skinName]).toEqual([true, '_TPMJ']);
  });

  it('has server addresses only for a server set that exists', () => {
    expect(Srs.value).toBeUndefined();
    GameConfig.value = 1;
    GameConfig.srsReset();
    const { lobby, im, exchange } = settings.servers;
    expect(Srs).toEqual({ value: lobby[1], imSrs: im[1], exchangeSrs: exchange[1] });
    GameConfig.value = 2;
    GameConfig.srsReset();
    expect(GameConfig.areatypeid).toBe(1301);
    GameConfig.value = 3;
    GameConfig.srsReset();
    expect(Srs.imSrs).toBeUndefined();
  });
});

it.each([
  ['a room tile', 42038, 3, 113203],
  ['a room of level 0', 42038, 0, 113210],
  ['the quick start', 42038, undefined, 113210],
  ['play in a room of level 2', 42038, ProductSource.SOURCE_RUNNING + 2, 227202],
  ['the end of a mahjong hand', 42092, ProductSource.SOURCE_OVER + 1, 228801],
  ['the lobby', 42108, 5, 113000],
])('a purchase from %s carries its source', (_, gameid, extra, code) => {
  ChargeSourceUtil.setProductSourceByGameid(gameid, extra);
  expect(ChargeSourceUtil.getProductSource()).toBe(code);
});

describe('GlobalData', () => {
  afterEach(() => void Reflect.deleteProperty(pcFrame, 'PLATFORM'));

  it.each([
    [Platform.WEB, '%D6%D0'],
    [Platform.CEF, '中'],
  ])('takes the page parameters; on platform %i the account is %s', (platform, userid) => {
    pcFrame.PLATFORM = platform;
    GlobalData.setUrlData({ userid: '%D6%D0', rid: '12' });
    expect(GlobalData).toMatchObject({ userid, rid: '12', ssid: undefined });
  });

  it('leaves replay mode', () => {
    GlobalData.setFupanData([0], { gameid: 42038 }, 2);
    expect(GlobalData.fpRound).toBe(2);
    GlobalData.clearFupanData();
    expect(GlobalData).toMatchObject({ fpFile: null, fpInfo: null, fpRound: 0 });
  });
});
