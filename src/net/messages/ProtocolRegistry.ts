import type { GameMessageClass, MessageClass } from './Message';
import { Processid } from './Processid';

/** Message classes under their names, beside the family's enumerations and its common process id. */
export type Family = Readonly<Record<string, unknown>> & { readonly processid?: unknown };

type Id = number | string;

/** The class that stands for each message id of each process. */
class ServiceTable {
  private readonly classes = new Map<number, MessageClass>();

  get(processid: number, xyid: number): MessageClass | undefined {
    return this.classes.get(processid * 0x10000 + xyid);
  }

  add(family: Family): void {
    for (const type of classesOf<MessageClass>(family, 'xyid')) {
      type.processid ??= family.processid as number;
      this.set(type.processid, type);
      if (type.processid === Processid.game140) this.set(Processid.game, type);
    }
  }

  private set(processid: number, type: MessageClass): void {
    this.classes.set(processid * 0x10000 + type.xyid, type);
  }
}

/** The family's classes that have the id. They take their names from the family, since a release build has cut them. */
function classesOf<T>(family: Family, id: 'xyid' | 'cmdid'): T[] {
  const classes: T[] = [];
  for (const [name, member] of Object.entries(family)) {
    if (typeof member !== 'function' || !(id in member)) continue;
    Object.defineProperty(member, 'name', { value: name, configurable: true });
    classes.push(member as T);
  }
  return classes;
}

/** Knows the class of every message that can arrive, and which game's messages the carriers hold now. */
export class ProtocolRegistry {
  private readonly services = new ServiceTable();
  private readonly relay = new ServiceTable();
  private readonly games = new Map<number, Map<number, GameMessageClass>>();
  private readonly appids = new Map<number, number>();

  curGameId?: number;
  /** The game whose classes decode in-game messages: several games can share one family. */
  curProtocolGameId?: number;

  /** A later class under the same ids replaces an earlier one, here and in the other tables. */
  addProtocol(family: Family): void {
    this.services.add(family);
  }

  /** The messages of the desktop shell's relay. */
  addProtocolCef(family: Family): void {
    this.relay.add(family);
  }

  addGameProtocol(family: Family, gameId: Id): void {
    for (const type of classesOf<GameMessageClass>(family, 'cmdid')) {
      this.setGameProtocol(type.cmdid, type, gameId);
    }
  }

  setGameProtocol(
    cmdid: number,
    type: GameMessageClass,
    gameId: Id | undefined = this.curProtocolGameId,
  ): void {
    const game = Number(gameId);
    const table = this.games.get(game) ?? new Map();
    this.games.set(game, table.set(cmdid, type));
  }

  getProtocol(processid: number, xyid: number): MessageClass | undefined {
    return this.services.get(processid, xyid);
  }

  getProtocolCef(processid: number, xyid: number): MessageClass | undefined {
    return this.relay.get(processid, xyid);
  }

  getGameProtocol(
    cmdid: number,
    gameId: Id | undefined = this.curProtocolGameId,
  ): GameMessageClass | undefined {
    return this.games.get(Number(gameId))?.get(cmdid);
  }

  clearGameProtocol(gameId?: Id): void {
    if (gameId === undefined) this.games.clear();
    else this.games.delete(Number(gameId));
  }

  setCurGameId(gameId: Id, protocolGameId: Id = gameId): void {
    this.curGameId = Number(gameId);
    this.curProtocolGameId = Number(protocolGameId);
  }

  /** The application id for packets of a process whose messages name none. */
  setProcess2Appid(processid: number, appid: number): void {
    this.appids.set(processid, appid);
  }

  getProcess2Appid(processid: number): number {
    return this.appids.get(processid) ?? 0;
  }
}
