import { EventManger } from '#framework/events/eventManger';
import { describeMessage } from '../log';
import type { GameMessage, Message } from '../messages/Message';
import { protocolManager } from '../messages/ProtocolManager';
import { SocketBase } from './SocketBase';

/** Milliseconds that the listeners of one message may take; more costs frames. */
const SLOW = 50;

/** The transport of a named connection: it raises all that happens on the connection's bus. */
export class Socket extends SocketBase {
  private static readonly instances = new Map<string, Socket>();

  /** The transport of a name. One that exists begins afresh, on the name's present bus and with a new cipher. */
  static new(name = 'def'): Socket {
    const existing = Socket.instances.get(name);
    if (existing) existing.init();
    else Socket.instances.set(name, new Socket(name));
    return Socket.instances.get(name)!;
  }

  eventManger!: EventManger;

  constructor(name: string) {
    super(name);
    this.init();
  }

  init(): void {
    this.eventManger = EventManger.new(this.name);
    protocolManager.init(this.name);
  }

  /** Forgets the transport and the manager of its bus. */
  del(): void {
    Socket.instances.delete(this.name);
    EventManger.del(this.name);
  }

  onOpen(): void {
    console.log('握手成功');
  }

  onError(): void {
    this.eventManger.emit('socket', 'error');
  }

  onClose(): void {
    this.eventManger.emit('socket', 'close');
  }

  /** The link could not even be tried. */
  onCatch(): void {
    this.eventManger.emit('socket', 'catch');
  }

  onMessage(message: Message): void {
    const { processid, xyid } = message;
    this.raise(`大厅协议${this.eventManger.getKey(processid, xyid)}`, processid, xyid, message);
  }

  onGameMessage(message: GameMessage): void {
    this.raise(`游戏协议${this.eventManger.getGameKey(message.cmdid)}`, 'game', message.cmdid, message);
  }

  private raise(label: string, pid: number | 'game', id: number, message: Message): void {
    const start = performance.now();
    this.eventManger.emit(pid, id, message);
    if (performance.now() - start > SLOW)
      console.warn(`${label}处理超过50毫秒,有点卡偶`, describeMessage(message));
  }
}
