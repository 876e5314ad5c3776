/*
 * Runs the client's own modules against the test gateway: login, rooms, IM news, the exchange and
 * the real-name registration. Before each test the server addresses are pointed at the gateway and
 * a guest logs in; afterwards the links are closed. The managers are singletons that the tests
 * share, so what one test leaves in them has to be undone for the next. The tests act through the
 * client and compare what it hears with the gateway's world and player.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { enterScene } from '#engine/testing';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Srs } from '#framework/config/servers';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import { toolController } from '#net/roomTree/toolController';
import type { TreeNode } from '#net/roomTree/treeFile';
import { PublistIM } from '#net/services/imMessages';
import type { ExchangeMessages } from '#session/exchange/exchangeChannel';
import { ExchangeManager } from '#session/exchange/exchangeModuleIndex';
import { ImManager } from '#session/im/imModuleIndex';
import { LoginManager, LoginType, UserData, UserType } from '#session/login/index';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { RoomManager } from '#session/rooms/index';
import { type RoomEvent, RoomMessageCode, roomBus } from '#session/rooms/roomCodes';
import { RoomData } from '#session/rooms/roomData';
import type { RoomItem } from '#session/rooms/roomTable';
import { useGateway } from '../gateway/client.fixture';
import type { Player } from '../gateway/Player';
import { propsOf } from '../gateway/props';

const test = useGateway();
const lobby = LoginManager.getInstance();
const im = ImManager.getInstance('im');
const rooms = RoomManager.getInstance();
let player: Player;

/** The player as a guest in the lobby, with the whole client around him. */
beforeEach(async () => {
  const { urls, world } = test.gateway;
  GameConfig.value = 2;
  // The addresses have to lead to the gateway before the login opens a link.
  Object.assign(Srs, { value: urls.lobby, imSrs: urls.im, exchangeSrs: urls.exchange });
  Object.assign(deployment, { realName: urls.web, onlineCounts: urls.web });
  enterScene('hall');
  // A download that the last test has cut off would be waited for.
  toolController.treeArray = undefined;
  toolController.clearTreeData();
  // An empty account logs in as a guest. The lookup of the player below needs UserData.numid, so
  // it has to wait for the login to call back.
  await new Promise(done =>
    lobby.login(LoginType.account, { account: '', psw: '' }, done, UserType.identify),
  );
  player = world.players.numbered(Number(UserData.numid))!;
});

afterEach(() => {
  im.closeIm();
  lobby.connectClose();
  // The manager outlives the test, so its login state is put back by hand and the next login
  // starts as a first one.
  Object.assign(lobby, { isFirstLogin: true, loginComp: undefined });
});

/**
 * Polls every 2 ms for up to 5 seconds until the condition is truthy; one that throws is tried
 * again. An empty array counts as truthy, undefined does not.
 */
const until = (condition: () => unknown) =>
  vi.waitFor(() => expect(condition()).toBeTruthy(), { interval: 2, timeout: 5000 });

it('takes a guest into the lobby, and back after a lost link', async () => {
  const { numid } = UserData;
  // Hides the room manager of the same name within this test. It gives undefined while the tree
  // has no children, which keeps `until` waiting.
  const rooms = () =>
    (toolController.getTreeData().children as TreeNode[] | undefined)?.map(
      ({ children }) => children?.length,
    );
  await until(rooms);
  expect(rooms()).toEqual([7, 7, 8, 6, 7]);
  await until(() => UserData.userId === player.account);

  // Listens before the link is dropped, or the event could be missed. An event without success is
  // passed over, and the promise goes on waiting.
  const cameBack = new Promise(resolve => {
    LoginManager.onNew('RE_CONNECT_UI', ({ success }) => success && resolve(true));
  });
  // Emptied so that the comparison below proves that the reconnection has filled it again.
  UserData.numid = '';
  player.links.lobby!.drop();
  await cameBack;
  expect(UserData.numid).toBe(numid);
  await new Promise(answered => lobby.reqCurrencyInfo(42108, answered));
  expect(UserData.sr).toBe(String(player.gold));
});

it.each([
  ['simple', { mode: 4, roomid: 4146, appid: 4146, hardware_flag: 1 }, 42092],
  ['lineup', { mode: 220, roomid: 4103, appid: 4103, hardware_flag: 3 }, 42038],
  ['private', { mode: 11, roomid: 4193, appid: 4193, is_friend: true }, 42038],
])('seats the player in a %s room', async (_, record, gameid) => {
  RoomData.setBoxRoomJoinInfo({
    friendsType: 'creater',
    roomindex: 3,
    tableid: 0,
    tablepwd: '7',
    rule: 'rule',
  });
  const events: RoomEvent[] = [];
  rooms.addEventListener('Test');
  // The name given to addEventListener is the prefix of the events on the bus, here Test0 to
  // Test2.
  for (const event of [0, 1, 2] as const) roomBus.onNew(`Test${event}`, each => events.push(each));
  rooms.startJoinRoom({ gameid, ...record });
  await until(() => events.length === 2);
  const { CAN_START_GAME, PLAYER_PLACE_NORMAL } = RoomMessageCode;
  expect(events.map(({ code }) => code)).toEqual([PLAYER_PLACE_NORMAL, CAN_START_GAME]);
  expect(test.gateway.world.rooms.tableOf(player)).toMatchObject({ server: record.roomid });

  // Leaving takes effect in the gateway a little later, so the test waits until its world has no
  // table for the player.
  rooms.leaveTable();
  await until(() => !test.gateway.world.rooms.tableOf(player));
});

it('names popups to the lobby only while they are switched on', async () => {
  const popups = () => toolController.getTreeData().ext?.popAd;
  // An empty list arrives as the text `[]`, which tells it from a tree that has not come yet.
  await until(() => popups() === '[]');
  test.gateway.world.options.popups = true;
  // The changed option is looked for after the client has come back over a new link.
  player.links.lobby!.drop();
  await until(() => popups()?.includes('gameZDSKLayer'));
});

it('spreads beginners over the servers of their room', async () => {
  player.gold = 1000;
  await until(() => toolController.getTreeData().children);
  RoomData.setRoomInfo(RoomListConfig.treeDataToRoomList(toolController.getTreeData()).roomListInfo);
  // The counts arrive later, and the recommendation is asked for only once they are there.
  rooms.updateRoomPlayerCntByGameid(42038);
  await until(() => RoomData.getPlayerCntData(42038));
  const {
    appId,
    gameId = 42038,
    roomId,
    roommode,
  } = RoomData.getRecommendRoomInfo(0, 1000, 42038) as RoomItem;
  // The client asks for the first server, 4100, yet the gateway seats him at 4106, the other one
  // that the room lists.
  rooms.startJoinRoom({ gameid: gameId, roomid: roomId[0], appid: appId[0], mode: roommode });
  await until(() => test.gateway.world.rooms.tableOf(player));
  expect([roomId, test.gateway.world.rooms.tableOf(player)!.server]).toEqual([[4100, 4106], 4106]);
});

it('brings news over the IM link', async () => {
  const news: unknown[][] = [];
  // Set before the link opens, because the expectation covers the messages from the very first
  // one.
  im.onHandleMsgNew((...each) => news.push(each));
  im.connectIm();
  await until(() => im.getIsConnect());
  // The text after `data=` reaches the handler as a parsed object, and type 13 as a name.
  player.send(new PublistIM({ msg: 'type=13;data={"redcnt":2}' }), 'im');
  await until(() => news.length === 2);
  expect(news).toEqual([
    ['respGetIMMsgList', ''],
    ['IM_Task_Red_Poing', { redcnt: 2 }],
  ]);
});

it('sells prizes for coupons', async () => {
  const shop = ExchangeManager.getInstance('exchange');
  const heard = new Map<string, unknown>();
  // Empties the shared map first, so that an earlier answer of the same name is not taken for the
  // new one. Requests must therefore run one after another.
  const answerTo = async <Name extends keyof ExchangeMessages>(name: Name, request: () => void) => {
    heard.clear();
    request();
    await until(() => heard.has(name));
    return heard.get(name) as ExchangeMessages[Name][0];
  };
  shop.onHandleMsgNew((name, data) => heard.set(name, data));
  const { nTreasureID: nID, nSize } = await answerTo('respConnectInfo', () => shop.connectExchange({}));
  const products = await answerTo('respAllProductInfoBack', () => shop.ReqExchangeInfo({ nID, nSize }));
  const { nUseCnt, nUsePid } = products[502];
  // Enough for 7 pieces. Buying 5 leaves coupons for 2, so the 3 asked for last are too many. The
  // 6 would be too many as well, but are refused for the limit.
  const before = 7 * nUseCnt;
  propsOf(player).counted[nUsePid] = before;
  const buy = (nCnt: number) => answerTo('respExchange', () => shop.ReqToExchange({ nID: 502, nCnt }));
  const results = [];
  for (const count of [5, 6, 3]) results.push((await buy(count)).ucFlag);
  // Done, more than one may have at once, too few coupons.
  expect(results).toEqual([0, 4, 1]);
  expect(propsOf(player).counted[nUsePid]).toBe(before - 5 * nUseCnt);
  // The purchase that went through is listed, the two refused ones are not.
  const history = await answerTo('respExchangeHistroy', () => shop.ReqExchangeHistroy({ nCount: 50 }));
  expect(history.eHistroy).toMatchObject([{ nID: 502, nCnt: 5 }]);
  const best = await answerTo('respRankList', () => shop.ReqRankList({ nType: 1, nSize: 50 }));
  expect(best.nRinkInfo.filter(line => line.ucSelf)).toMatchObject([{ szNick: player.nickname, nCount: 5 }]);
  shop.close();
});

it('registers the player under his real name', async () => {
  const manager = RealNameManager.getInstance();
  // Cleared in the gateway, so that the client hears 2 and there is something left to register.
  player.isRegistered = false;
  expect(await new Promise(resolve => manager.isRealName(resolve))).toBe(2);
  const register = (idcard: string) =>
    new Promise(resolve => manager.setRealName(idcard, '阿明', 0, (_, answer) => resolve(answer)));
  // The entries are evaluated in turn, so the short number has been refused before the one of 18
  // characters is sent.
  expect([await register('1'), await register('33010019900101123X')]).toMatchObject([
    { code: 1 },
    { code: 0 },
  ]);
  expect(player.isRegistered).toBe(true);
});
