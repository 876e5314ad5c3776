import { EventEmitter } from 'node:events';
import { beforeEach, expect, it, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { muteConsole } from '#engine/console.fixture';
import type { LinkSocket } from '#net/connection/linkSocket';
import { PracticeLink } from '../../link/PracticeLink';
import { ManualClock } from '../clock';
import { seededRandom } from '../random';
import { reception } from '../startGateway';
import { Store } from '../store/Store';
import type { World } from '../World';
import { testWorld } from '../world.fixture';

const OWNER = 'the owner';

const ELSEWHERE = 'he plays elsewhere';
const NO_ANSWER = 'no servers have answered';

type Device = Awaited<ReturnType<typeof newDevice>>;

/** They can be restarted, and carry the packets that are under way. */
class Servers {
  world!: World;
  welcome?: ReturnType<typeof reception>;
  readonly links = new Set<() => void>();
  private readonly store = new Store();
  private readonly underWay: (() => void)[] = [];

  constructor() {
    this.start();
  }

  start(): void {
    this.world = testWorld({ store: this.store, clock: new ManualClock() });
    this.welcome = reception('lobby', this.world, []);
  }

  stop(): void {
    this.welcome = undefined;
    for (const cut of this.links) cut();
  }

  post = (delivery: () => void): void => void this.underWay.push(delivery);

  pass(seconds: number): void {
    for (let tenths = 0; tenths < 10 * seconds; tenths++) {
      while (this.underWay.length) this.underWay.shift()!();
      vi.advanceTimersByTime(100);
    }
  }

  /** Where the player is in the lobby. */
  get lobbyLink(): PracticeLink | undefined {
    return this.world.players.known(`partner ${OWNER}`).links.lobby;
  }
}

/** One of the owner's devices, or of its tabs, with a client of its own. */
async function newDevice(name: string, servers: Servers, id = name) {
  // The client keeps its state in its modules, and the player in a place that they share.
  vi.resetModules();
  Reflect.deleteProperty(globalThis, 'userData');
  const { LoginManager, LoginType, UserType } = await import('#session/login/index');
  const { webSockets } = await import('#net/connection/linkSocket');
  const { analyticsController } = await import('#framework/analytics/analyticsController');
  const manager = LoginManager.getInstance();
  analyticsController.deviceID = id;
  let lose = () => {};

  const device = {
    name,
    isOnline: true,
    link: undefined as PracticeLink | undefined,
    /** Why he doesn't play here, as the client has heard it last. */
    reason: 'nobody has logged in',
    /** The player opens the game, or taps the login. */
    logIn(isByTap: boolean): void {
      manager.connectClose();
      device.reason = 'the login is under way';
      const answered = (success: boolean, flag?: number) => {
        device.reason = success ? '' : flag === -1 ? NO_ANSWER : `refused with ${flag}`;
      };
      if (isByTap) manager.login(LoginType.vkr, { account: '', psw: OWNER }, answered, UserType.vkr);
      else manager.login(LoginType.session, null, answered);
    },
    loseNetwork(): void {
      device.isOnline = false;
      lose();
    },
  };
  LoginManager.onNew('OTHER_LOGIN', () => {
    device.reason = ELSEWHERE;
  });
  LoginManager.onNew('RE_CONNECT_UI', ({ success, isLast, tip = NO_ANSWER }) => {
    device.reason = success ? '' : isLast ? tip : 'the link is being restored';
  });

  webSockets.open = () => {
    const server = Object.assign(new EventEmitter(), {
      send: (data: Uint8Array) => servers.post(() => isOpen && client.onmessage?.({ data })),
      close: () => servers.post(cut),
      terminate: () => servers.post(cut),
    });
    let isOpen = true;
    const end = () => {
      if (isOpen) servers.post(() => client.onclose?.({}));
      isOpen = false;
      servers.links.delete(cut);
    };
    /** Without a network the servers hear nothing of it, and keep a link that is dead. */
    const cut = () => {
      if (device.isOnline) server.emit('close');
      end();
    };
    const client: LinkSocket = {
      onopen: null,
      onclose: null,
      onerror: null,
      onmessage: null,
      send: packet => servers.post(() => isOpen && server.emit('message', packet)),
      close: cut,
    };
    lose = end;
    servers.links.add(cut);
    servers.post(() => {
      if (!device.isOnline || !servers.welcome) return end();
      device.link = new PracticeLink(server as unknown as WebSocket);
      servers.welcome(device.link);
      client.onopen?.({});
    });
    return client;
  };
  return device;
}

beforeEach(() => {
  muteConsole();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
});

it.each([
  ['device', 'phone', 'computer'],
  ['tab', 'browser', 'browser'],
])('has the player where he has logged in last, and tells his other %s why not there', async (_, ...ids) => {
  const servers = new Servers();
  const devices = [await newDevice('first', servers, ids[0]), await newDevice('second', servers, ids[1])];
  const random = seededRandom(1);
  for (let story = 0; story < 100; story++) {
    const told: string[] = [];
    const act = (what: string, does: () => void) => {
      told.push(what);
      does();
      servers.pass(random.pick([0.1, 1, 6]));
    };
    let [last] = devices;
    const logIn = (device: Device, isByTap: boolean) => {
      act(`${device.name} ${isByTap ? 'taps' : 'opens the game'}`, () => device.logIn(isByTap));
      if (servers.lobbyLink && servers.lobbyLink === device.link) last = device;
    };
    for (const device of devices) logIn(device, true);
    for (let step = 0; step < 8; step++) {
      const device = random.pick(devices);
      if (!device.isOnline) act(`${device.name} is back`, () => (device.isOnline = true));
      else if (random() < 0.4) act(`${device.name} has no network`, () => device.loseNetwork());
      else if (!servers.welcome) act('the servers start', () => servers.start());
      else if (random() < 0.3) act('the servers end', () => servers.stop());
      else logIn(device, random() < 0.5);
    }
    for (const device of devices) device.isOnline = true;
    if (!servers.welcome) servers.start();
    servers.pass(40);
    // A login that has found no servers is not tried again by itself.
    if (last.reason === NO_ANSWER) logIn(last, true);
    const [other] = devices.filter(device => device !== last);
    const plays = devices.find(({ link }) => link && link === servers.lobbyLink)?.name;
    expect({ told, plays, reasons: [last.reason, other.reason] }).toEqual({
      told,
      plays: last.name,
      reasons: ['', expect.toBeOneOf([ELSEWHERE, NO_ANSWER])],
    });
  }
});
