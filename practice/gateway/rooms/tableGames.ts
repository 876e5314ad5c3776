import type { GameMessage } from '#net/messages/Message';
import type { Player } from '../Player';
import type { Table } from './Table';

/** A game under way at one table. */
export interface Play {
  /** The player's screen is ready, for the first time or after a lost link: he needs to see how things stand. */
  show(player: Player): void;
  receive(player: Player, message: GameMessage): void;
  /** Whether the player may go. He may not while the others need him. */
  leave(player: Player): boolean;
}

export interface TableGame {
  /** The id under which the game's messages are registered; several games can share them. */
  messages: number;
  begin(table: Table): Play;
}

/** The games that can be played, by game id. At the tables of any other the players just sit. */
export const tableGames = new Map<number, TableGame>();
