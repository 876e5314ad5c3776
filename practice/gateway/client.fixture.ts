import { afterEach, beforeEach, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { Connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import type { Message } from '#net/messages/Message';
import { UserType } from '#session/login/codes';
import { features } from '../features';
import { openNodeWebSocket } from '../link/openNodeWebSocket';
import { type Gateway, startGateway } from './startGateway';
import type { WorldSetup } from './World';
import { testWorld } from './world.fixture';

const { ReqPlayerConnect, RespKey, RespPlayerConnect } = SrsProtocol;

let clients = 0;

/** One link of a client, without the layers that act by themselves. */
export class TestClient {
  private readonly heard: Message[] = [];
  private readonly connection = Connect.new(`client${clients++}`);

  constructor(private readonly url: string) {
    this.connection.EM.evs.on('all', (_event: string, message?: Message) => {
      if (message) this.heard.push(message);
    });
  }

  send(message: Message): void {
    this.connection.send(message);
  }

  /** The next message of this class. Those before it stay for whoever asks for them. */
  hear<M extends Message>(type: new (fields?: never) => M): Promise<M> {
    const take = () => {
      const at = this.heard.findIndex(message => message instanceof type);
      if (at < 0) throw new Error(`no ${type.name} came`);
      return this.heard.splice(at, 1)[0] as M;
    };
    return vi.waitFor(take, { interval: 2, timeout: 5000 });
  }

  ask<M extends Message>(request: Message, answer: new (fields?: never) => M): Promise<M> {
    this.send(request);
    return this.hear(answer);
  }

  /** Opens a link and logs in on it. */
  async logIn(fields: ConstructorParameters<typeof ReqPlayerConnect>[0]) {
    this.connection.connect(this.url);
    await this.hear(RespKey);
    return this.ask(new ReqPlayerConnect(fields), RespPlayerConnect);
  }

  /** As a guest of this device. */
  enter(device: string) {
    return this.logIn({ usertype: UserType.identify, identify: Buffer.from(device) });
  }
}

/** Gives each test the local servers, with nobody there yet. */
export function useGateway(setup: () => WorldSetup = () => ({})) {
  const test = {} as { gateway: Gateway };
  beforeEach(async () => {
    muteConsole();
    webSockets.open = openNodeWebSocket;
    test.gateway = await startGateway(testWorld(setup()), features);
  });
  afterEach(async () => {
    await test.gateway.close();
    vi.restoreAllMocks();
  });
  return test;
}
