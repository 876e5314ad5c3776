import '#framework/start/index';
import { host } from '#engine';
import { hostBridges } from '#framework/bridges/hostBridges';
import { EventManger } from '#framework/events/eventManger';
import { describeMessage } from '../log';
import type { Message } from '../messages/Message';
import { protocolManager } from '../messages/ProtocolManager';
import { SocketCEF } from '../relay/SocketCEF';
import { caCertificate } from './certificate';
import type { ReplyCallback } from './requests';
import { Socket } from './Socket';

/**
 * A named connection, through which everyone speaks to its server: "def" is the lobby's, "im", "exchange" and the
 * game ids name the others.
 */
export class Connect {
  private static readonly instances = new Map<string, Connect>();

  static new(name = 'def'): Connect {
    let connect = Connect.instances.get(name);
    if (!connect) Connect.instances.set(name, (connect = new Connect(name)));
    return connect;
  }

  /** Present from the first `connect` until `close`. */
  socket?: Socket;
  /** The address for which the transport was made. */
  url = '';
  readonly EM: EventManger;

  // Subscribing and raising go straight to the bus.
  readonly on: EventManger['on'];
  readonly onNew: EventManger['onNew'];
  readonly once: EventManger['once'];
  readonly emit: EventManger['emit'];
  readonly clearByKValue: EventManger['clearByKValue'];
  readonly clearByKey: EventManger['clearByKey'];
  readonly clearAll: EventManger['clearAll'];

  private watchesNetwork = false;

  constructor(readonly name: string) {
    const bus = EventManger.new(name);
    this.EM = bus;
    this.on = bus.on.bind(bus);
    this.onNew = bus.onNew.bind(bus);
    this.once = bus.once.bind(bus);
    this.emit = bus.emit.bind(bus);
    this.clearByKValue = bus.clearByKValue.bind(bus);
    this.clearByKey = bus.clearByKey.bind(bus);
    this.clearAll = bus.clearAll.bind(bus);
  }

  connect(url: string): void {
    if (!this.socket) {
      this.url = url;
      this.socket = protocolManager.desktopShell ? SocketCEF.new(this.name) : Socket.new(this.name);
      this.watchNetwork();
    }
    this.socket.connect(url, undefined, caCertificate());
  }

  /** Ends the link. Its close event still comes, unless the next `connect` is faster. */
  close(): void {
    this.socket?.close();
    this.socket = undefined;
  }

  /** Forgets the connection; the next one of its name is new. */
  del(): void {
    Connect.instances.delete(this.name);
  }

  /** Sends a message, or with a callback a request. Without a transport nothing happens. */
  send(message: Message, callback?: ReplyCallback | null, target?: unknown): void {
    if (!this.socket) return;
    if (callback) {
      this.socket.request(message, callback, target);
      return;
    }
    console.log(`发送协议:${describeMessage(message)}`);
    this.socket.notify(message);
  }

  /** On iPhones the mini-game host tells of a lost network before the WebSocket does. */
  private watchNetwork(): void {
    if (host.os !== 'ios' || this.watchesNetwork) return;
    this.watchesNetwork = true;
    hostBridges.miniGame.onNetworkStatusChange(isConnected => {
      if (!isConnected) this.socket?.close();
    });
  }
}

/** The lobby's connection. */
export const connect = Connect.new();
