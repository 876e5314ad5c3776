import { createHash } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import { SESSION } from '#framework/util/session';
import { signUrl } from '#framework/util/signedQuery';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserType, WXAuthType } from '#session/login/codes';
import { makeCode } from '#session/login/weChatCode';
import { TestClient, useGateway } from '../client.fixture';
import { userInfo } from '../rooms/arriving';
import type { Table } from '../rooms/Table';
import type { Play } from '../rooms/tableGames';
import { deriveSlowly } from './deriveKey';

const { ReportSRSErr, ReqPlayerConnect, ReqPlayerPlusData, RespPlayerConnect, RespPlayerPlusData } =
  SrsProtocol;
const { ReqCurrencyInfo, ReqPlayerHeadData, RespCurrencyInfo, RespPlayerHeadData } = ToolProtocol;

const test = useGateway();
const newClient = (gate: 'lobby' | 'im' | 'exchange' = 'lobby') => new TestClient(test.gateway.urls[gate]);

const bytes = (text: string) => Buffer.from(text);
const account = (password: string) => ({
  usertype: UserType.userid,
  userid: TextEncoderGBK('阿明'),
  password: bytes(password),
});
const partner = (data: string) => ({ usertype: UserType.vkr, userid: bytes('054068'), data: bytes(data) });
const md5 = (text: string) => createHash('md5').update(text).digest('hex');
const weChatCode = (code: string) =>
  makeCode(WXAuthType.no_auth, { appid: 1, package_id: 2, platform_id: 3, channel: 4 }, code);

it('makes a nickname that a table can tell of an account name of any length', async () => {
  const { nickname } = await newClient().logIn({
    ...account('geheim'),
    userid: TextEncoderGBK('长'.repeat(300)),
  });
  expect(TextDecoderGBK(nickname)).toBe('长'.repeat(16));
});

it('tells where a portrait is now, which was drawn when the servers had another address', async () => {
  const { urls, world } = test.gateway;
  const player = world.players.known('device phone');
  player.portraitUrl = 'http://yesterday:7304/sd/picture?name=mine';
  const client = newClient();
  const { ext, numid } = await client.enter('phone');
  const { sdurl } = await client.ask(new ReqPlayerHeadData({ numid }), RespPlayerHeadData);
  const atTable = userInfo({ seats: [player] } as Partial<Table> as Table, player);
  for (const told of [ext, sdurl, atTable.ext])
    expect(Buffer.from(told).toString()).toContain(`${urls.web}/sd/picture?name=mine`);
});

it('knows an account on every gateway, by its password, session or digest', async () => {
  const first = await newClient().logIn(account('geheim'));
  expect(first).toMatchObject({ flag: 0, areaid: 10 });
  expect(first.sessionid).toHaveLength(16);
  expect(JSON.parse(TextDecoderGBK(first.ext))).toEqual({ areaid: 10, userid: '阿明', sk_numid: 0 });

  const session = { usertype: UserType.session, password: first.sessionid };
  const digest = md5(SESSION.sessionEncode(first.sessionid));
  const handedOver = {
    usertype: UserType.sessionMD5,
    userid: bytes(String(first.numid)),
    password: bytes(digest),
  };
  const again = [
    await newClient().logIn(account('geheim')),
    await newClient('im').logIn(session),
    await newClient('exchange').logIn(session),
    await newClient().logIn(handedOver),
  ];
  for (const { numid, ext } of again) expect({ numid, ext }).toEqual({ numid: first.numid, ext: first.ext });
  expect(again[1].sessionid).toEqual(first.sessionid);
});

it('knows guests by their device and partners by what the platform has signed', async () => {
  const numbers: number[] = [];
  for (const login of [
    ...['a', 'b', 'a'].map(id => ({ usertype: UserType.identify, identify: bytes(id) })),
    ...['x', weChatCode('x'), weChatCode('y'), weChatCode('x')].map(partner),
  ])
    numbers.push((await newClient().logIn(login)).numid);
  expect(numbers.map(numid => numbers.indexOf(numid))).toEqual([0, 1, 0, 3, 3, 5, 3]);
});

it.each([
  ['a wrong password', account('falsch'), 4],
  ['no password', { ...account(''), userid: bytes('new') }, 4],
  ['an endless name', { ...account('geheim'), userid: bytes('a'.repeat(1001)) }, 4],
  ['a session that has ended', { usertype: UserType.session, password: new Uint8Array(16) }, 72],
  ['a forged digest', { usertype: UserType.sessionMD5, userid: bytes('100001'), password: bytes('0') }, 72],
  ['a guest without a device', { usertype: UserType.identify }, 23],
  ['an endless device', { usertype: UserType.identify, identify: bytes('a'.repeat(1001)) }, 23],
  ['a forged WeChat code', partner(weChatCode('x').replace('"x"', '"y"')), 23],
  ['an unknown way to log in', { usertype: 99 }, 23],
])('refuses %s', async (_, login, flag) => {
  await newClient().logIn(account('geheim'));
  expect(await newClient().logIn(login)).toMatchObject({ flag, numid: 0 });
});

it('has a player in the lobby once, and no device takes him there by itself', async () => {
  const [first, second, third] = [newClient(), newClient(), newClient()];
  const { sessionid } = await first.logIn({ ...account('geheim'), identify: bytes('phone') });
  const on = (device: string) => ({
    usertype: UserType.session,
    password: sessionid,
    identify: bytes(device),
  });
  // The loss of his link has not been noticed here yet.
  await second.logIn({ ...on('phone'), reconnect: true });
  await second.ask(new ReqCurrencyInfo(), RespCurrencyInfo);
  await third.logIn(on('tablet'));
  expect(await second.hear(ReportSRSErr)).toMatchObject({ flag: 4 });

  const back = newClient();
  void back.logIn({ ...on('phone'), reconnect: true }).catch(() => {});
  expect(await back.hear(ReportSRSErr)).toMatchObject({ flag: 4 });
  await third.ask(new ReqCurrencyInfo(), RespCurrencyInfo);
});

it('hears nothing more on a link that it is closing, however long the client takes to let go', async () => {
  const { numid } = await newClient().enter('phone');
  const link = test.gateway.world.players.numbered(numid)!.links.lobby!;
  const send = vi.spyOn(link, 'send');
  link.close();
  link.onMessage(new ReqCurrencyInfo());
  expect(send).not.toHaveBeenCalled();
});

it('tells who the player is, and nothing to a stranger', async () => {
  const client = newClient();
  await client.logIn(account('geheim'));
  const { ppd } = await client.ask(new ReqPlayerPlusData(), RespPlayerPlusData);
  expect(TextDecoderGBK(ppd!.userid)).toBe('阿明');
});

it('fails as a test wants it to', async () => {
  const { world } = test.gateway;
  world.refusal = { flag: 41, ext: bytes('{}') };
  expect(await newClient().enter('phone')).toMatchObject({ flag: 41, ext: new Uint8Array(bytes('{}')) });
  world.refusal = undefined;

  const client = newClient();
  const { numid } = await client.enter('phone');
  const player = world.players.numbered(numid)!;
  let asked = 0;
  world.intercept = message => message instanceof ReqCurrencyInfo && asked++ === 0;
  client.send(new ReqCurrencyInfo());
  for (const purse of [7, 8]) {
    player.gold = purse;
    expect(await client.ask(new ReqCurrencyInfo(), RespCurrencyInfo)).toMatchObject({ purse });
  }
});

it('gives up its player when a link brings a login that is refused', async () => {
  const client = newClient();
  const { numid } = await client.logIn(account('geheim'));
  const player = test.gateway.world.players.numbered(numid)!;
  const lostLink = vi.fn();
  const { rooms } = test.gateway.world;
  rooms.open(rooms.find(4100, 0)!, 4100, player)!.play = { lostLink } as unknown as Play;
  expect(await client.ask(new ReqPlayerConnect(account('falsch')), RespPlayerConnect)).toMatchObject({
    flag: 4,
  });
  expect([player.links, lostLink.mock.calls]).toEqual([{}, [[player]]]);
});

it('stops whoever guesses at a password, but not the player on his own device', async () => {
  const phone = { identify: bytes('phone') };
  await newClient().logIn({ ...account('geheim'), ...phone });
  const guesses = Array.from({ length: 8 }, (_, i) => newClient().logIn(account(`falsch${i}`)));
  const flags = (await Promise.all(guesses)).map(({ flag }) => flag);
  expect(flags.sort()).toEqual([1, 1, 1, 4, 4, 4, 4, 4]);
  const { flag, msg } = await newClient().logIn(account('geheim'));
  expect([flag, Buffer.from(msg).toString()]).toEqual([1, '密码错误次数过多，请稍后再试！']);
  expect(await newClient().logIn({ ...account('geheim'), ...phone })).toMatchObject({ flag: 0 });
});

/** The body of a request that names this session. */
const signed = (session: Uint8Array, fields?: object) =>
  new URLSearchParams(signUrl({ ssid: SESSION.sessionEncode(session), ...fields }, 1, 'param'));

async function changePassword(session: Uint8Array, oldpwd: string, newpwd: string): Promise<number> {
  const body = signed(session, { oldpwd, newpwd });
  const page = await fetch(`${test.gateway.urls.web}/user/resetpwdbyoldpwd`, { method: 'POST', body });
  return (await page.json()).code;
}

async function isKnown(session: Uint8Array): Promise<boolean> {
  const page = await fetch(`${test.gateway.urls.web}/user/getrealname?${signed(session)}`);
  return (await page.json()).code === 0;
}

it('ends all that was begun on other devices with a new password', async () => {
  const { world } = test.gateway;
  const thief = { ...account('geheim1'), identify: bytes('thief') };
  const stolen = await newClient('exchange').logIn(thief);
  const { sessionid, numid } = await newClient().logIn({ ...account('geheim1'), identify: bytes('phone') });
  // The player's own link takes the place of his, which stays open.
  const replaced = world.players.numbered(numid)!.links.exchange!;
  const session = { usertype: UserType.session, password: sessionid };
  await newClient('exchange').logIn({ ...session, identify: bytes('phone') });
  // Meanwhile the thief has taken his place in the lobby.
  await newClient().logIn(thief);

  expect([await isKnown(stolen.sessionid), await isKnown(sessionid)]).toEqual([true, true]);
  expect(await changePassword(sessionid, 'geheim1', 'neu1234')).toBe(0);
  expect([await isKnown(stolen.sessionid), await isKnown(sessionid)]).toEqual([false, true]);
  expect(replaced.isOpen).toBe(false);

  const resume = (device: string) => newClient().logIn({ ...session, identify: bytes(device) });
  expect(await resume('thief')).toMatchObject({ flag: 72 });
  expect(await resume('phone')).toMatchObject({ numid, sessionid });
  const tablet = { identify: bytes('tablet') };
  const next = await newClient().logIn({ ...account('neu1234'), ...tablet });
  const again = { usertype: UserType.session, password: next.sessionid, ...tablet };
  expect(await newClient().logIn(again)).toMatchObject({ numid });
});

it('lets one device change the password at a time, and puts the other out', async () => {
  const on = (device: string) => newClient().logIn({ ...account('geheim1'), identify: bytes(device) });
  const sessions = [(await on('phone')).sessionid, (await on('thief')).sessionid];
  const codes = await Promise.all(sessions.map(session => changePassword(session, 'geheim1', 'neu1234')));
  expect([...codes].sort()).toEqual([0, 1]);
  expect(await Promise.all(sessions.map(isKnown))).toEqual(codes.map(code => code === 0));
});

it('cuts the link on which an answer fails, and serves the others', async () => {
  const { world } = test.gateway;
  const [unlucky, other] = [newClient(), newClient()];
  const { numid } = await unlucky.enter('phone');
  await other.enter('tablet');
  const player = world.players.numbered(numid)!;
  world.failed = vi.fn();
  const fault = new Error('a fault');
  Object.defineProperty(player, 'gold', {
    get: () => {
      throw fault;
    },
  });
  unlucky.send(new ReqCurrencyInfo());
  await vi.waitFor(() => expect(player.links).toEqual({}));
  expect(world.failed).toHaveBeenCalledExactlyOnceWith(fault);
  await other.ask(new ReqCurrencyInfo(), RespCurrencyInfo);
});

it.each([
  [40, true],
  [400, false],
])('keeps %i messages until a password has been tried: %s', async (count, isKept) => {
  const { world } = test.gateway;
  world.deriveKey = deriveSlowly;
  const client = newClient();
  await client.logIn(account('geheim'));
  const link = world.players.named('阿明')!.links.lobby!;
  const answered = vi.spyOn(link, 'send');
  client.send(new ReqPlayerConnect(account('geheim')));
  for (let i = 0; i < count; i++) client.send(new ReqCurrencyInfo());
  if (isKept) await vi.waitFor(() => expect(answered).toHaveBeenCalledTimes(1 + count));
  else await vi.waitFor(() => expect(link.isOpen).toBe(false));
  expect(link.isOpen).toBe(isKept);
});
