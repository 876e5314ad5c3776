import { randomBytes } from 'node:crypto';
import type { WebSocket } from 'ws';
import { isHeartbeat } from '#net/connection/heartbeat';
import * as SrsProtocol from '#net/connection/srsMessages';
import type { Message } from '#net/messages/Message';
import { bootstrapKeys, Encrytion } from '#net/packet/Encrytion';
import { PacketCodec } from '#net/packet/PacketCodec';
import { serverMessages } from './serverMessages';

/** In bytes. What a client asks for and never reads must not fill the servers' memory. */
const MOST_UNREAD = 1024 * 1024;

/** In a row. Each is logged, and whoever sends nothing else would fill the terminal. */
const MOST_UNREADABLE = 100;

/** The server's end of one client's link. It agrees on the key and answers the heartbeats by itself. */
export class PracticeLink {
  readonly codec: PacketCodec;
  isOpen = true;
  /** What its client has named when it logged in. Nobody else knows it. */
  device = '';
  /** A visit begins with it that the lobby has not counted yet. Not so with one that takes the place of a lost one. */
  beginsVisit = false;

  /** Gets what the client sends to the services; an in-game message has a `cmdid`. */
  onMessage: (message: Message) => void = () => {};
  onClose: () => void = () => {};
  /** Sees every message first, the link's own too, and keeps it by answering true: for a server that fails. */
  intercept: (message: Message) => boolean = () => false;

  /** What waits until all that was sent before it has come to the client's device, the oldest first. */
  private readonly receipts: (() => void)[] = [];
  /** What waits for the client itself after that. */
  private readonly arrived: (() => void)[] = [];
  private unreadable = 0;

  constructor(
    private readonly socket: WebSocket,
    firstKey = bootstrapKeys.direct,
  ) {
    this.codec = new PacketCodec(serverMessages, new Encrytion(firstKey), 'server');
    socket.on('message', (packet: Buffer) => this.receive(packet));
    socket.on('close', () => {
      this.isOpen = false;
      this.onClose();
    });
    socket.on('pong', () => this.arrived.push(...this.receipts.splice(0, 1)));
    // The close event follows.
    socket.on('error', () => {});
  }

  send(message: Message): void {
    const packet = this.encode(message);
    if (!packet) return;
    this.socket.send(packet);
    if (this.socket.bufferedAmount > MOST_UNREAD) this.drop();
  }

  /**
   * Calls back once the client has taken in all that was sent so far. On a link that has died, it never does. A browser
   * also answers the ping for a page that sleeps and may never wake up, so a heartbeat of its own has to follow.
   */
  whenReceived(then: () => void): void {
    this.receipts.push(then);
    this.socket.ping();
  }

  /** Cuts the link without a word, as a lost network does. */
  drop(): void {
    this.isOpen = false;
    this.socket.terminate();
  }

  /** Ends the link once everything has been sent. Nothing more is heard on it. */
  close(): void {
    this.isOpen = false;
    this.socket.close();
  }

  protected encode(message: Message): Uint8Array | undefined {
    return this.codec.encode(message);
  }

  protected decode(packet: Buffer): Message | undefined {
    return this.codec.decode(packet)?.protocol;
  }

  private receive(packet: Buffer): void {
    if (!this.isOpen) return;
    const message = this.decode(packet);
    this.unreadable = message ? 0 : this.unreadable + 1;
    if (this.unreadable > MOST_UNREADABLE) return this.drop();
    if (message && !this.intercept(message)) this.take(message);
  }

  protected take(message: Message): void {
    if (isHeartbeat(message)) for (const then of this.arrived.splice(0)) then();
    if (message instanceof SrsProtocol.EncryptVer) this.send(new SrsProtocol.EncryptVer({ version: 1 }));
    else if (message instanceof SrsProtocol.ReqKey) this.giveKey();
    else if (message instanceof SrsProtocol.HeartBeat) this.send(new SrsProtocol.HeartBeat());
    else if (!isHeartbeat(message)) this.onMessage(message);
  }

  /** The answer still travels under the old key, everything after it under the new one. */
  private giveKey(): void {
    const aeskey = randomBytes(32);
    this.send(new SrsProtocol.RespKey({ aeskey }));
    this.codec.cipher.setKey(aeskey);
    // The client is to know from the first moment on that its heartbeats will be answered.
    this.send(new SrsProtocol.HeartBeat());
  }
}
