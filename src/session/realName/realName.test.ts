import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { ChannelListID } from '#framework/config/channel';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { connect } from '#net/connection/Connect';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { UserData } from '../userData';
import { RealNameManager } from './realNameModuleIndex';

const { ReqRealName, RespRealName, XYID } = CustomProtocol;
const { TP_Join, TP_Leave, TP_real } = ReqRealName.ACTIVE_TYPE;

const manager = RealNameManager.getInstance();
let sent: Message[];
let log: string[];

beforeEach(() => {
  sent = [];
  log = [];
  for (const output of ['log', 'warn', 'error'] as const)
    vi.spyOn(console, output).mockImplementation((...line) => void log.push(JSON.stringify(line)));
  vi.spyOn(connect, 'send').mockImplementation(message => void sent.push(message));
  localStore.clear();
  UserData.setData({ numid: 77, areaid: 10, sessionid: new Uint8Array(16).fill(0xab) });
});

afterEach(() => {
  GameConfig.channeltype = ChannelListID.ANDROID_NORMAL;
  pcFrame.PLATFORM = Platform.WEB;
  vi.restoreAllMocks();
});

const answer = (ucFlag: number) =>
  connect.emit(Processid.DIVeviduVU, XYID.kRespRealName, new RespRealName({ ucFlag }));

it('asks until the player is registered, and then never again', () => {
  const flags: number[] = [];
  const ask = () => manager.isRealName(flag => flags.push(flag));
  for (const flag of [2, 7, 0]) {
    ask();
    answer(flag);
  }
  answer(3);
  ask();
  expect(flags).toEqual([2, 0, 0]);
  expect(sent).toHaveLength(3);
  expect(sent[0]).toMatchObject({ nAskID: 1, nRoomID: 0, nGameID: 42108, nClientType: 2, nType: TP_real });
  UserData.numid = 78;
  ask();
  expect(sent).toHaveLength(4);
});

it('reports the games joined and left, and leaves the answers to the questions', () => {
  const answered = vi.fn();
  manager.throwRealNameLeave();
  manager.throwRealNameByGameID(421082);
  manager.reqRealName(answered);
  manager.throwRealNameLeave();
  expect(sent).toMatchObject([
    { nType: TP_Leave, nGameID: 0 },
    { nType: TP_Join, nGameID: 421082 },
    { nType: TP_real, nGameID: 0 },
    { nType: TP_Leave, nGameID: 421082 },
  ]);
  answer(1);
  answer(1);
  expect(answered).toHaveBeenCalledOnce();
});

it.each([
  ['Android', Platform.ANDROID_MOBILE, 0],
  ['the web', Platform.WEB, 0],
  ['an iPhone', Platform.IOS_MOBILE, 3],
])('leaves the players of the Xiaomi store alone on %s', (_, platform, requests) => {
  pcFrame.PLATFORM = platform;
  GameConfig.channeltype = ChannelListID.ANDROID_XIAOMI;
  const asked = vi.fn();
  manager.isRealName(asked);
  manager.throwRealNameByGameID(421082);
  manager.throwRealNameLeave();
  expect(sent).toHaveLength(requests);
  if (requests) return;
  expect(asked).toHaveBeenCalledWith(0);
  manager.startRealName('1', '明', undefined, asked);
  expect(asked).toHaveBeenLastCalledWith(null, '', {});
});

/** What the service reads in the signed query. */
function opened(url: URL): object {
  const { urlSign } = deployment.keys;
  const bytes = Buffer.from(url.searchParams.get('param')!, 'base64');
  return JSON.parse(
    String.fromCharCode(...bytes.map((byte, i) => byte - urlSign.charCodeAt(i % urlSign.length))),
  );
}

it('registers the player, and keeps his name and number out of the log', async () => {
  const requests: unknown[] = [];
  const answers = [
    { code: 5, message: '号码有误' },
    { code: 0, message: '' },
    { code: 0, realname: '张*' },
  ];
  const server = createServer(async (request, response) => {
    const url = new URL(request.url!, 'http://service');
    const body = (await request.toArray()).join('');
    requests.push([request.method, url.pathname, body, opened(url)]);
    response.end(JSON.stringify(answers[requests.length - 1]));
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  deployment.realName = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const register = () =>
    new Promise<unknown>(done =>
      manager.startRealName('33010219900101123X', '张三', 4, (error, reply) => done([error, reply])),
    );
  const isKnown = () => {
    const count = sent.length;
    manager.isRealName(() => {});
    return sent.length === count;
  };
  expect([await register(), isKnown()]).toEqual([[null, answers[0]], false]);
  expect([await register(), isKnown()]).toEqual([[null, answers[1]], true]);
  expect(await new Promise(done => manager.getRealName((_, reply) => done(reply)))).toEqual(answers[2]);
  server.close();

  const player = { ssid: '{ABABABAB-ABAB-ABAB-ABAB-ABABABABABAB}', numid: '77' };
  const registration = {
    ...player,
    idcard: '33010219900101123X',
    realname: '%E5%BC%A0%E4%B8%89',
    clienttype: 2,
    channelid: GameConfig.channelid,
    source: 4,
    forever: '1',
  };
  expect(requests).toEqual([
    ['POST', '/user/setrealname', '', registration],
    ['POST', '/user/setrealname', '', registration],
    ['GET', '/user/getrealname', '', player],
  ]);
  expect(log.join()).not.toMatch(/3301|param=|ABAB/);
});
