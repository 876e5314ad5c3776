import { Events } from './events';

type Handler = (...args: any[]) => void;
type Id = string | number;

/**
 * The message bus of one connection. Unlike on a plain bus, the context comes before the callback. In-game messages
 * have a command id only: "game" in the fourth place tells that form, and is their owner.
 */
export class EventManger {
  static _instanceMap = new Map<string, EventManger>();

  static new(name = 'def'): EventManger {
    let manager = EventManger._instanceMap.get(name);
    if (!manager) EventManger._instanceMap.set(name, (manager = new EventManger(name)));
    return manager;
  }

  /** Forgets the manager. Its bus keeps all listeners, and the next manager of that name takes it over. */
  static del(name = 'def'): void {
    EventManger._instanceMap.delete(name);
  }

  readonly evs: Events;

  constructor(readonly name: string) {
    this.evs = Events.new(name);
  }

  on(pid: Id, xyid: Id, context: unknown, callback: Handler, key?: string): void;
  on(cmdid: Id, context: unknown, callback: Handler, game: 'game'): void;
  on(...args: unknown[]): void {
    this.subscribe('on', args);
  }

  /** Takes the first place among the message's listeners, whoever had it. */
  onNew(pid: Id, xyid: Id, context: unknown, callback: Handler, key?: string): void;
  onNew(cmdid: Id, context: unknown, callback: Handler, game: 'game'): void;
  onNew(...args: unknown[]): void {
    this.subscribe('bindLast', args);
  }

  once(pid: Id, xyid: Id, context: unknown, callback: Handler, key?: string): void;
  once(cmdid: Id, context: unknown, callback: Handler, game: 'game'): void;
  once(...args: unknown[]): void {
    this.subscribe('once', args);
  }

  /** Raises a service message, or with "game" an in-game message. */
  emit(pid: Id | 'game', id: Id, ...args: unknown[]): void {
    this.evs.trigger(pid === 'game' ? this.getGameKey(id) : this.getKey(pid, id), ...args);
  }

  getKey(pid: Id, xyid: Id): string {
    return `pid_${pid}_xyid_${xyid}`;
  }

  getGameKey(cmdid: Id): string {
    return `cmdid_${cmdid}`;
  }

  /** Empties the whole bus: for "def" the UI bus and the controllers' channels too. */
  clearAll(): void {
    this.evs.clear();
  }

  clearByKValue(key: string): void {
    this.evs.offKey(key);
  }

  clearByKey(key: string): void {
    this.evs.offKey(key);
  }

  clearKeyByName(pid: Id, xyid: Id): void {
    this.evs.off(this.getKey(pid, xyid));
  }

  clearGameKeyByName(cmdid: Id): void {
    this.evs.off(this.getGameKey(cmdid));
  }

  private subscribe(operation: 'on' | 'once' | 'bindLast', args: unknown[]): void {
    if (args[3] === 'game') {
      const [cmdid, context, callback] = args as [Id, unknown, Handler];
      this.evs[operation](this.getGameKey(cmdid), callback, context, 'game');
    } else {
      const [pid, xyid, context, callback, key = 'hall'] = args as [Id, Id, unknown, Handler, string?];
      this.evs[operation](this.getKey(pid, xyid), callback, context, key);
    }
  }
}

/** The message bus of the lobby connection. */
export const EM = EventManger.new();
