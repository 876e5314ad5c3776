import type { Player } from '../Player';
import { type Room, roomTable } from './roomTable';
import { Table } from './Table';

const MOST_TABLES = 999;

const all = roomTable.flatMap(({ rooms }) => rooms);

/** The tables at which somebody sits. They keep their seats when a link is lost. */
export class Rooms {
  private tables: Table[] = [];

  /** The server's room of a level; a server with one room takes every level for it. */
  find(server: number, level: number): Room | undefined {
    const rooms = all.filter(({ servers }) => servers.includes(server));
    return rooms.find(room => room.level === level) ?? rooms[0];
  }

  table(server: number, number: number): Table | undefined {
    return this.tables.find(table => table.server === server && table.number === number);
  }

  tableOf(player: Player): Table | undefined {
    return this.tables.find(({ seats }) => seats.includes(player));
  }

  /** A new table at which the player sits, with the first free number; none when the server has no more. */
  open(room: Room, server: number, owner: Player): Table | undefined {
    if (!this.freeNumber(server)) this.clearDeserted(server);
    const number = this.freeNumber(server);
    if (!number) return;
    const table = new Table(room, server, number, owner);
    this.tables.push(table);
    return table;
  }

  /** Frees the player's seat. The last one takes the table away. */
  leave(player: Player): void {
    const table = this.tableOf(player);
    if (!table) return;
    table.seats[table.seats.indexOf(player)] = undefined;
    table.play?.left(player);
    if (table.players.length || !this.tables.includes(table)) return;
    this.tables = this.tables.filter(other => other !== table);
    table.play?.end();
  }

  private freeNumber(server: number): number | undefined {
    const taken = new Set(this.tables.flatMap(table => (table.server === server ? table.number : [])));
    for (let number = 1; number <= MOST_TABLES; number++) if (!taken.has(number)) return number;
  }

  /** Seats outlast a lost link, so those who vanish for good would fill a server. A hand for gold is still played. */
  private clearDeserted(server: number): void {
    const isDeserted = ({ play, players }: Table) =>
      !players.some(({ links }) => links.lobby) && !play?.isForGold?.();
    const deserted = this.tables.filter(table => table.server === server && isDeserted(table));
    for (const player of deserted.flatMap(({ players }) => players)) this.leave(player);
  }

  /** How many are online on a game's servers. The second server of a room is half as popular. */
  online(game: number): [server: number, count: number][] {
    const rooms = all.filter(room => room.game === game);
    return rooms.flatMap(({ crowd, servers }) =>
      servers.map((server, i): [number, number] => {
        const here = this.tables.filter(table => table.server === server).flatMap(({ players }) => players);
        return [server, Math.floor(crowd / (i + 1)) + here.length];
      }),
    );
  }
}
