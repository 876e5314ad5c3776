import { afterEach, beforeEach, vi } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import { Srs } from '#framework/config/servers';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { WsStatus } from '#net/messages/Processid';
import { acceptLinks, type Gate } from '../../../practice/link/acceptLinks';
import { openNodeWebSocket } from '../../../practice/link/openNodeWebSocket';
import type { PracticeLink } from '../../../practice/link/PracticeLink';
import { UserData } from '../userData';
import type { LoginCallback } from './BaseComp';
import { LoginManager } from './LoginManager';

const { ReqPlayerConnect, ReqPlayerPlusData, RespPlayerConnect, RespPlayerPlusData } = SrsProtocol;

type Request = InstanceType<typeof ReqPlayerConnect>;

/** A session id whose 16 bytes can be read. */
export const SESSION = 'session-16-bytes';
const sessionid = new TextEncoder().encode(SESSION);

/** A gateway that takes every player, unless a test tells it to refuse him. */
export class TestGateway {
  gate?: Gate;
  readonly links: PracticeLink[] = [];
  readonly logins: Request[] = [];
  refusal: { flag: number; msg?: ArrayLike<number> } | null = null;
  /** Other than the logins. */
  onMessage: PracticeLink['onMessage'] = () => {};

  async open(port?: number): Promise<void> {
    this.gate = await acceptLinks(link => {
      this.links.push(link);
      link.onMessage = message => {
        if (message instanceof ReqPlayerConnect) {
          this.logins.push(message);
          const player = { flag: 0, numid: 77, areaid: 10, sessionid, sex: 1 };
          link.send(new RespPlayerConnect(this.refusal ?? player));
        } else if (message instanceof ReqPlayerPlusData) {
          link.send(new RespPlayerPlusData({ ppd: { userid: [97, 98], sex: 1 } }));
        } else {
          this.onMessage(message);
        }
      };
    }, port);
  }

  get url(): string {
    return this.gate!.url;
  }

  get link(): PracticeLink {
    return this.links.at(-1)!;
  }

  async close(): Promise<void> {
    await this.gate?.close();
  }
}

/** Gives each test a lobby gateway and a client that has not logged in yet. */
export function useGateway() {
  const test = { gateway: new TestGateway(), log: [] as string[] };
  beforeEach(async () => {
    test.log = [];
    for (const output of ['log', 'warn', 'error'] as const)
      vi.spyOn(console, output).mockImplementation((...line) => void test.log.push(JSON.stringify(line)));
    webSockets.open = openNodeWebSocket;
    GameConfig.value = 0;
    test.gateway = new TestGateway();
    await test.gateway.open();
    Srs.value = test.gateway.url;
    UserData.sessionId = sessionid;
  });
  afterEach(async () => {
    const manager = LoginManager.getInstance();
    const { socket } = connect;
    manager.connectClose();
    Object.assign(manager, { isFirstLogin: true, loginComp: undefined });
    await test.gateway.close();
    await until(() => !socket || socket.status === WsStatus.CLOSED);
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  return test;
}

/** Waits for the sockets, not for the clock: that may be a fake one. */
export async function until(condition: () => unknown): Promise<void> {
  while (!condition()) await new Promise(resolve => setImmediate(resolve));
}

/** The first answer to a login. */
export const answerOf = (start: (callback: LoginCallback) => void) =>
  new Promise<Parameters<LoginCallback>>(resolve => start((...answer) => resolve(answer)));
