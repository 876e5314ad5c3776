import { setImmediate, setTimeout } from 'node:timers';
import { afterEach, beforeEach, vi } from 'vitest';
import { Button, localStore, setHost } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, useHeadlessEngine } from '#engine/testing';
import { deployment } from '#framework/config/deployment';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { Srs } from '#framework/config/servers';
import { ProjectConfig } from '#framework/start/projectConfig';
import { pfbm } from '#framework/ui/pfbm';
import { webSockets } from '#net/connection/linkSocket';
import { ImManager } from '#session/im/imModuleIndex';
import { LoginType, UserType } from '#session/login/codes';
import { LoginManager } from '#session/login/LoginManager';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { features } from '../../practice/features';
import type { Player } from '../../practice/gateway/Player';
import { startGateway } from '../../practice/gateway/startGateway';
import type { World, WorldSetup } from '../../practice/gateway/World';
import { testWorld } from '../../practice/gateway/world.fixture';
import { store } from '../../practice/hosts/store';
import { openNodeWebSocket } from '../../practice/link/openNodeWebSocket';
import type { Order } from '../../practice/orders/OrderBook';
import { startOrderServer } from '../../practice/orders/orderServer';
import messageBoxTip from '../startup/layers/MessageBoxTipScreen';
import awardBox from './base/boxes/AwardBoxScreen';
import { AwardBox } from './base/boxes/awardBox';
import { openLobby } from './base/boxes/screens.fixture';
import { HallData } from './base/data/hallData';
import { readLobbyRecord } from './base/data/lobbyRecord';
import { playerGameDataController } from './base/identity/index';
import { lobbyPropController } from './base/props/index';
import { refreshPurse } from './base/purchase/index';
import { lobbyAwardController } from './base/requests/lobbyAwardController';
import { readPayload } from './base/requests/payload';
import { enterLoadingScene } from './base/visit/leaving';
import { pace, play, ui, until } from './hands.fixture';
import { listenToIm } from './shell/scene/imNotices';
import { startControllers } from './shell/scene/startControllers';

export { textIn } from './base/boxes/screens.fixture';
export { isOpen, play, press, tap, textsIn, ui, until } from './hands.fixture';

const STEP = 50;
/** Client and servers share this thread, so a few turns of it bring a request there and its answer back. */
const TURNS = 12;

/** A page can take any number of turns on a busy machine, so the client's time stands still until it is there. */
const pagesUnderWay: Promise<unknown>[] = [];
const LONGEST_PAGE_MS = 3000;

const plainFetch = fetch;
globalThis.fetch = (...request) => {
  const answer = plainFetch(...request);
  pagesUnderWay.push(answer.then(page => page.clone().arrayBuffer()).catch(() => {}));
  return answer;
};

async function awaitPages(): Promise<void> {
  if (!pagesUnderWay.length) return;
  const tooLong = new Promise(done => setTimeout(done, LONGEST_PAGE_MS).unref());
  await Promise.race([Promise.all(pagesUnderWay.splice(0)), tooLong]);
}

pace.play = async ms => {
  for (let passed = 0; passed < ms; passed += STEP) {
    await awaitPages();
    for (let turn = 0; turn < TURNS; turn++) await new Promise(setImmediate);
    await pass(STEP);
  }
};
pace.skipTo = time => void vi.setSystemTime(time);

/** Two taps on a button of a screen, with no time between them. */
export function tapTwice(screen: string, name: string): void {
  const button = ui(screen).find(name)!.getComponent(Button)!;
  button.click();
  button.click();
}

interface LobbyTest {
  world: World;
  /** As the servers know him. */
  player: Player;
  orders: Order[];
  store: typeof store;
  /** What the reward popup was given, each time. */
  awards: unknown[];
  /** Tells the client what a test has changed of the player on the servers. */
  sync(): Promise<void>;
  /** Logs him out, and enters the lobby with an account of this name, of whose purse nothing is known yet. */
  switchTo(account: string): Promise<void>;
}

/** Gives each test new local servers, and a new guest in an empty lobby that has these screens and the boxes. */
export function useLobby(
  screens: Record<string, unknown> = {},
  setup: () => WorldSetup = () => ({}),
): LobbyTest {
  const test = { store, sync, switchTo } as LobbyTest;
  let servers: { close(): unknown }[];
  useHeadlessEngine();

  beforeEach(async () => {
    muteConsole();
    // The device may have met a player of this number on the last test's servers.
    localStore.clear();
    const world = testWorld(setup());
    const gateway = await startGateway(world, features);
    const orderServer = await startOrderServer(world);
    servers = [gateway, orderServer];
    aimAt(gateway.urls, orderServer.url);
    await logIn();
    const player = world.players.numbered(Number(UserData.numid))!;
    Object.assign(test, { world, player, orders: orderServer.orders, awards: watchAwards() });
    enterLobby({ awardBox, messageBoxTip, ...screens });
    await until(() => player.links.im);
    await sync();
  });

  afterEach(async () => {
    // Whatever waits for a store or a popup ends.
    endVisit();
    pfbm.releaseAll();
    ImManager.getInstance('im').closeIm();
    LoginManager.getInstance().connectClose();
    enterScene('loading');
    vi.runOnlyPendingTimers();
    await Promise.all(servers.map(server => server.close()));
    vi.restoreAllMocks();
  });

  async function switchTo(account: string): Promise<void> {
    enterLoadingScene();
    pfbm.releaseAll();
    await logIn({ account, psw: 'secret1' }, UserType.userid);
    test.player = test.world.players.numbered(Number(UserData.numid))!;
    enterLobby({ awardBox, messageBoxTip, ...screens });
    await until(() => test.player.links.im);
  }
  return test;
}

function aimAt(urls: { lobby: string; im: string; exchange: string; web: string }, orders: string): void {
  webSockets.open = openNodeWebSocket;
  Object.assign(GameConfig, { value: 2, skinId: BaoTiLeiXingID.DVSK });
  setHost({ isBrowser: true, isMobile: false });
  ProjectConfig.mode = ProjectConfig.MODE.DEBUG;
  Srs.value = urls.lobby;
  Srs.imSrs = urls.im;
  Srs.exchangeSrs = urls.exchange;
  Object.assign(deployment, { operations: urls.web, pictures: urls.web, orders });
  globalThis.practiceStore = Object.assign(store, { orderServer: orders, behaviour: 'pays' });
}

async function logIn(who = { account: '', psw: '' }, type: UserType = UserType.identify): Promise<void> {
  const done = vi.fn();
  LoginManager.getInstance().login(LoginType.account, who, done, type);
  await until(() => done.mock.calls.length);
}

function enterLobby(screens: Record<string, unknown>): void {
  openLobby(screens);
  canvas().setSize(1334, 750);
  lobbyPropController.init();
  playerGameDataController.init();
  startControllers();
  listenToIm('test');
  ImManager.getInstance('im').connectIm();
}

function watchAwards(): unknown[] {
  const given: unknown[] = [];
  const { onUpdateData } = AwardBox.prototype;
  vi.spyOn(AwardBox.prototype, 'onUpdateData').mockImplementation(function (this: AwardBox, awards) {
    given.push(awards);
    onUpdateData.call(this, awards);
  });
  return given;
}

async function sync(): Promise<void> {
  const RECORD = 7757;
  lobbyAwardController.reqAwardInfo('', RECORD, GameConfig.lobbyid, reply =>
    HallData.setLobbyUserAwardInfo(readLobbyRecord(readPayload(reply))),
  );
  refreshPurse();
  await play(200);
}
