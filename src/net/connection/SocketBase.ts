import { runStarts } from '#engine/lifecycle';
import { GameProtocol } from '../game/GameProtocol';
import { describeMessage } from '../log';
import type { GameMessage, Message } from '../messages/Message';
import { Processid, WsStatus } from '../messages/Processid';
import { protocolManager } from '../messages/ProtocolManager';
import type { Received } from '../packet/PacketCodec';
import { ImProtocol } from '../services/ImProtocol';
import { Heartbeat, isHeartbeat } from './heartbeat';
import { type LinkSocket, webSockets } from './linkSocket';
import { type ReplyCallback, Requests } from './requests';
import { SrsProtocol } from './SrsProtocol';

/** The only version of the key agreement that leads to a key. */
export const ENCRYPT_VERSION = 1;

/** Beats after which a link on which nothing has been heard since is dead. */
const MOST_UNANSWERED = 3;

/**
 * One link to a server: its socket, the agreement on its key, its requests and its heartbeats. It ends itself when it
 * is dead, but never connects again; whoever opened the link hears of its end and decides.
 */
export abstract class SocketBase {
  status: WsStatus = WsStatus.CLOSED;
  /** The server has accepted a login on this link. */
  isLoggedIn = false;
  /** When that was, in milliseconds. */
  loggedInAt = 0;
  /** When the server was last heard, in milliseconds, or when the link was begun. */
  lastSign = 0;

  protected socket?: LinkSocket;
  /** The server changes to the new key as it sends it, and could not read what is sent meanwhile. */
  private awaitsKey = false;
  private readonly requests = new Requests();
  /** A server that has sent a heartbeat answers each of the client's. */
  private answersBeats = false;
  /** Beats since the server was last heard. Time would not do: it has gone on while a phone slept. */
  private unanswered = 0;
  private readonly linkBeat = new Heartbeat(() => this.beat());
  private readonly gameBeat = new Heartbeat(() => this.notify(new GameProtocol.HeartBeat({ active: 1 })));
  private readonly imBeat = new Heartbeat(() =>
    this.notify(new ImProtocol.HeartBeat({ client_time: Date.now() })),
  );

  constructor(readonly name: string) {}

  protected abstract onOpen(): void;
  protected abstract onClose(): void;
  protected abstract onError(): void;
  protected abstract onMessage(message: Message): void;
  protected abstract onGameMessage(message: GameMessage): void;

  /** Opens a link, in place of the one that there may be. */
  connect(url: string, protocols?: string | string[], caFile?: string): void {
    this.leaveSocket();
    const socket = this.open(url, protocols, caFile);
    socket.onopen = () => this.socketOnOpen();
    socket.onclose = () => this.socketOnClose();
    socket.onerror = () => this.socketOnError();
    socket.onmessage = ({ data }) => this.socketOnMessage(data);
    this.socket = socket;
    this.status = WsStatus.CONNECTING;
    this.lastSign = Date.now();
  }

  /**
   * Ends the link at once, and reports it as soon as the caller is done, unless he has opened the next one by then. A
   * browser would wait for a minute for a dead server's farewell.
   */
  close(): void {
    const { socket } = this;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    this.reset();
    socket.close();
    queueMicrotask(() => {
      if (this.socket === socket) this.socketOnClose();
    });
  }

  /** Sends a message. Without a link it is lost: nothing is kept for the next one. */
  notify(message: Message): void {
    if (this.status !== WsStatus.CONNECTED || this.awaitsKey) {
      console.warn('socket is not connect', describeMessage(message));
      return;
    }
    if (!isHeartbeat(message)) console.log(`Socket.notify [${this.name}]`, describeMessage(message));
    const packet = this.encode(message);
    if (packet) this.socket?.send(packet);
  }

  /** Sends a message whose reply goes to the callback alone. When the link ends first, no one calls it. */
  request(message: Message, callback: ReplyCallback, target?: unknown): void {
    if ('cmdid' in message) {
      console.error('游戏内协议暂不支持callback');
      return;
    }
    message.askid = this.askid;
    this.requests.add(message, callback, target);
    this.notify(message);
  }

  /** The next request number; every read takes one. */
  get askid(): number {
    return this.requests.next();
  }

  /** Back to the state in which every link begins. */
  reset(): void {
    protocolManager.reset(this.name);
    this.stopHeartbeat();
    this.stopHeartbeatGame();
    this.stopHeartbeatIm();
    this.status = WsStatus.CLOSED;
    this.isLoggedIn = this.awaitsKey = this.answersBeats = false;
    this.unanswered = 0;
    this.requests.drop();
  }

  startHeartbeat(): void {
    this.linkBeat.start();
  }

  stopHeartbeat(): void {
    this.linkBeat.stop();
  }

  startHeartbeatGame(): void {
    this.gameBeat.start();
  }

  stopHeartbeatGame(): void {
    this.gameBeat.stop();
  }

  startHeartbeatIm(): void {
    this.imBeat.start();
  }

  stopHeartbeatIm(): void {
    this.imBeat.stop();
  }

  reqEncryptVer(): void {
    this.notify(new SrsProtocol.EncryptVer({ version: ENCRYPT_VERSION }));
  }

  respEncryptVer({ version }: { version: number }): void {
    if (version !== ENCRYPT_VERSION)
      return console.error(`respEncryptVer version = ${version} [${this.name}]`);
    this.reqKey();
    this.awaitsKey = true;
  }

  reqKey(): void {
    this.notify(new SrsProtocol.ReqKey());
  }

  /** Both sides use the key from the next packet on. With one that AES can't use the link has to end: false. */
  respKey({ aeskey }: { aeskey: Uint8Array }): boolean {
    this.awaitsKey = false;
    if (protocolManager.setKey(aeskey, this.name)) return true;
    console.error(`respKey length = ${aeskey.length} [${this.name}]`);
    this.close();
    return false;
  }

  /** A beat waits for its answer: the link may have died without a word. */
  get isInDoubt(): boolean {
    return this.unanswered > 0;
  }

  // What the desktop shell's relay does in its own way.

  protected open(url: string, protocols?: string | string[], caFile?: string): LinkSocket {
    return webSockets.open(url, protocols, caFile);
  }

  protected encode(message: Message): Uint8Array | undefined {
    return protocolManager.encode(message, this.name);
  }

  protected decode(packet: ArrayBuffer | Uint8Array): Received | undefined {
    return protocolManager.decode(packet, this.name);
  }

  protected linkHeartbeat(): Message {
    return new SrsProtocol.HeartBeat();
  }

  /** The link server's messages make the link what it is. True for those that concern nobody else. */
  protected followLinkServer(message: Message): boolean {
    if (message instanceof SrsProtocol.EncryptVer) {
      this.respEncryptVer(message);
      return true;
    }
    if (message instanceof SrsProtocol.RespKey) return !this.respKey(message);
    if (message instanceof SrsProtocol.RespPlayerConnect) this.followLogin(message);
    return false;
  }

  /** A refused login ends the link. True when it was accepted. */
  protected followLogin({ flag }: { flag: number }): boolean {
    this.isLoggedIn = flag === SrsProtocol.RespPlayerConnect.FLAG.SUCCESS;
    if (this.isLoggedIn) {
      this.loggedInAt = Date.now();
      this.startHeartbeat();
    } else this.close();
    return this.isLoggedIn;
  }

  private followServices(message: Message): void {
    const { RespJoinRoom, RespLeaveRoom } = GameProtocol;
    const { RespJoin } = ImProtocol;
    if (message instanceof RespJoinRoom && message.flag === RespJoinRoom.Flag.kSuccess)
      this.startHeartbeatGame();
    if (message instanceof RespLeaveRoom && message.flag === RespLeaveRoom.Flag.kLeaveFail)
      this.stopHeartbeatGame();
    if (message instanceof RespJoin && message.flag === RespJoin.Flag.kSuccess) this.startHeartbeatIm();
  }

  private beat(): void {
    if (this.answersBeats && ++this.unanswered === MOST_UNANSWERED) this.close();
    else this.notify(this.linkHeartbeat());
  }

  private socketOnOpen(): void {
    this.status = WsStatus.CONNECTED;
    this.lastSign = Date.now();
    console.log(`Socket.socketOnOpen [${this.name}]`);
    this.reqEncryptVer();
    this.onOpen();
  }

  private socketOnClose(): void {
    console.error(`Socket.socketOnClose [${this.name}]`);
    this.socket = undefined;
    this.reset();
    this.onClose();
  }

  private socketOnError(): void {
    console.error(`Socket.socketOnError [${this.name}]`);
    this.onError();
  }

  private socketOnMessage(packet: ArrayBuffer | Uint8Array): void {
    this.lastSign = Date.now();
    this.unanswered = 0;
    const received = this.decode(packet);
    if (!received) return;
    const { protocol, isGameProtocol } = received;
    if (isHeartbeat(protocol)) {
      this.answersBeats = true;
      return;
    }
    this.logReceived(protocol, isGameProtocol);
    runStarts();
    if (isGameProtocol) {
      this.onGameMessage(protocol as GameMessage);
      return;
    }
    if (this.followLinkServer(protocol)) return;
    this.followServices(protocol);
    if (!this.requests.answer(protocol)) this.onMessage(protocol);
  }

  private logReceived(message: Message, inGame: boolean): void {
    if (message.processid === Processid.im && message.xyid === ImProtocol.XYID.kPublishMsg) return;
    const kind = inGame ? '游戏xy' : '大厅xy';
    console.log(`Socket.socketOnMessage. [${this.name}]`, kind, describeMessage(message));
  }

  /** Whatever the present socket still reports concerns this transport no longer. */
  private leaveSocket(): void {
    const { socket } = this;
    this.socket = undefined;
    if (socket) {
      socket.onopen = socket.onmessage = socket.onerror = null;
      socket.onclose = () => console.warn('close by reconnect');
    }
    this.reset();
    socket?.close();
  }
}
