import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { ChannelListID } from '#framework/config/channel';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Net, TIMED_OUT } from '#framework/http/net';
import { connect } from '#net/connection/Connect';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { LevelConfig } from './levelConfig';
import { lobbyHeadController } from './lobbyHeadController';
import { locationController } from './locationController';
import { playerGameDataController } from './playerGameDataController';
import { userInfoController } from './userInfoController';

const { RespNewPlayerGameData, RespPlayerHeadData, XYID } = ToolProtocol;

let sent: Message[];
let heard: unknown[][];
/** What the next HTTP request gets. */
let answer: object;

beforeEach(() => {
  sent = [];
  heard = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(connect, 'send').mockImplementation(message => void sent.push(message));
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((_url, _params, done) => done!(null, answer, {}));
  vi.spyOn(Net.ajax, 'postByAllUrl').mockImplementation((_url, _body, done) => done!(null, answer, {}));
  localStore.clear();
  Object.assign(UserData, { numid: 77, areaid: 10, sex: 1, headid: 3, headUrl: undefined });
  for (const controller of [
    lobbyHeadController,
    playerGameDataController,
    locationController,
    userInfoController,
  ]) {
    controller.init();
    controller.onHandleMsgNew((...message: unknown[]) => heard.push(message));
  }
});

afterEach(() => {
  GameConfig.channeltype = ChannelListID.ANDROID_NORMAL;
  vi.useRealTimers();
});

it.each([
  [-1, 0, 0, 10],
  [0, 1, 0, 10],
  [9, 1, 0, 10],
  [10, 2, 10, 30],
  [88_199, 59, 83_780, 88_200],
  [88_200, 60, 88_200, 10],
  [1_000_000, 60, 88_200, 10],
])('with %i experience a player has level %i, between %i and %i', (experience, level, lessJy, nowJy) => {
  expect(LevelConfig.getJyLevelByJy(experience)).toBe(level);
  expect(LevelConfig.getNowJyByLevel(experience)).toEqual({ lessJy, nowJy });
});

it('ends every level where the next begins, and the last one at itself', () => {
  expect([0, 1, 59, 60].map(LevelConfig.getJyByLevel)).toEqual([88_200, 10, 88_200, 88_200]);
});

describe('the head', () => {
  const DEFAULT = 'res/texture/public/Head/main_img_face_1';
  const URL = 'https://heads/7.png';

  it.each([
    [undefined, '', DEFAULT],
    [0, URL, DEFAULT],
    [12, '', 'res/texture/public/Head/laoyeyetouxiang'],
    [99, '', DEFAULT],
    [5001, URL, URL],
    [5002, '', 'res/texture/public/Head/img_ghtx_zntx'],
  ])('%j with the address "%s" is %s', (id, url, path) => {
    expect(lobbyHeadController.getUserHeadPath(1, id, url)).toBe(path);
  });

  it('in WeChat is the one of the account', () => {
    GameConfig.channeltype = ChannelListID.ANDROID_GAME_WECHAT;
    expect(lobbyHeadController.getUserHeadPath(1, 3, URL)).toBe(URL);
  });

  const reply = (fields: ConstructorParameters<typeof RespPlayerHeadData>[0]) => {
    const received = new RespPlayerHeadData();
    received.unpack(new RespPlayerHeadData(fields).pack());
    connect.emit(Processid.tool, XYID.kRespLobbyCustData, received);
  };

  it('that the service reports becomes the own one', () => {
    const url = new TextEncoder().encode('https:\\/\\/heads\\/7.png');
    reply({ flag: 0, numid: 77, headid: 5001, url });
    expect(UserData).toMatchObject({ headid: 5001, headUrl: URL, sex: 1 });
    expect(lobbyHeadController.getSelfHeadPath(1, 5001, 'old')).toBe(URL);
    reply({ flag: 0, numid: 77, headid: 5002, sex: 2, sdurl: url });
    expect(UserData).toMatchObject({ headid: 5002, aiHeadUrl: URL, sex: 2 });
    expect(heard).toEqual([
      ['updateLobbyHeadInfo', true],
      ['updateLobbyHeadInfo', true],
    ]);
  });

  it('of somebody else changes nothing', () => {
    reply({ flag: 0, numid: 78, headid: 5 });
    reply({ flag: 9, numid: 77, headid: 5 });
    expect(UserData.headid).toBe(3);
    expect(heard).toEqual([
      ['updateLobbyHeadInfo', false, '头像获取失败，请稍后再试（0）'],
      ['updateLobbyHeadInfo', false, '头像获取失败，请稍后再试（9）'],
    ]);
  });

  it('is changed by a request of its kind', () => {
    lobbyHeadController.reqChangePlayerHead('10', '77', 5, '');
    lobbyHeadController.reqChangePlayerHead(10, 77, 5002, URL);
    expect(sent).toMatchObject([
      { type: 4, areaid: 10, numid: 77, headid: 5 },
      { type: 16, headid: 5002, url: URL },
    ]);
  });
});

it('has the new gold ready for those who hear of it', () => {
  playerGameDataController.onHandleMsgNew((_, { sr }) => heard.push([sr, UserData.sr, UserData.winCount]));
  playerGameDataController.reqNewGameInfo();
  expect(sent).toMatchObject([{ askid: 1, areaid: 10, numid: 77, gameid: 42108 }]);
  connect.emit(Processid.tool, XYID.kRespNewPlayerGameData, new RespNewPlayerGameData({ sr: 500, win: 2 }));
  expect(heard).toEqual([[500, '500', 2]]);
});

describe('the location', () => {
  const place = (country: string) => ({ code: 0, data: { country, province: '浙江', city: '杭州' } });

  it('is asked for once a day', () => {
    vi.useFakeTimers({ now: new Date(2026, 0, 5, 12) });
    answer = { code: 1003 };
    locationController.reqLocationByIP();
    expect(heard).toEqual([]);
    answer = place('中国');
    locationController.reqLocationByIP();
    answer = place('法国');
    locationController.reqLocationByIP();
    vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
    locationController.reqLocationByIP();
    expect(heard.map(([, text]) => text)).toEqual(['浙江 杭州', '浙江 杭州', '法国']);
    expect(Net.ajax.getByAllUrl).toHaveBeenCalledTimes(3);
  });
});

it('takes a new nickname over when the service accepts it', () => {
  vi.useFakeTimers();
  UserData.nickname = '湖上';
  answer = { code: 3, message: '昵称已存在' };
  userInfoController.reqChangeName('阿明');
  vi.advanceTimersByTime(500);
  expect(UserData.nickname).toBe('湖上');
  answer = { code: 0, message: '' };
  userInfoController.reqChangeName('阿明');
  vi.advanceTimersByTime(500);
  expect(UserData.nickname).toBe('阿明');
  expect(heard).toEqual([
    ['errMsg', '昵称已存在'],
    ['changeName', '阿明'],
  ]);
});

it('awaits the answer to a nickname before it asks for the next', () => {
  vi.useFakeTimers();
  deployment.answersAgain = true;
  answer = TIMED_OUT;
  userInfoController.reqChangeName('湖月');
  userInfoController.reqChangeName('湖心');
  answer = { code: 0, message: '' };
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual([
    ['errMsg', expect.stringContaining('湖月')],
    ['changeName', '湖月'],
  ]);
});
