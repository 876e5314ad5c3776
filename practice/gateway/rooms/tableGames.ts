import type * as GameProtocol from '#net/game/gameMessages';
import type { Message } from '#net/messages/Message';
import type { Caller } from '../answers';
import type { Player } from '../Player';
import type { Table } from './Table';

/** A game under way at one table. */
export interface Play {
  /** The player's screen is ready, for the first time or after a lost link: he needs to see how things stand. */
  show(player: Player, hasChangedTable: boolean): void;
  /** A message of the game's own families. */
  receive(message: Message, caller: Caller): void;
  /** His screen is gone; when he is back, `show` follows. */
  lostLink(player: Player): void;
  /** Whether the player may go. He may not while the others need him, unless he can force his way out. */
  release(player: Player, isForced: boolean): boolean;
  /** He is about to go to another table, and his screen stays. */
  seeOff(player: Player): void;
  /** His seat has been freed. */
  left(player: Player): void;
  /** A friend has come to a private table between two games, and computers have all seats that were free. */
  makeRoom?(): void;
  /** He throws a prop from his bag; false when he can't. */
  useProp(player: Player, request: GameProtocol.ReqUseProps): boolean;
  /** He has used or put on a prop in the lobby's way. */
  propsChanged(player: Player): void;
  /** He may have got gold away from the table, such as in the shop. */
  goldChanged?(player: Player): void;
  /** Whether a hand runs that will be paid in gold. */
  isForGold?(): boolean;
  /** Whether a private game has ended, and its players read the totals. */
  isOver?(): boolean;
  /** The last player has left: nothing may happen at this table any more. */
  end(): void;
}

export interface TableGame {
  /** The id under which the game's messages are registered; several games can share them. */
  messages: number;
  begin(table: Table): Play;
}

/** The games that can be played, by game id. At the tables of any other the players just sit. */
export const tableGames = new Map<number, TableGame>();
