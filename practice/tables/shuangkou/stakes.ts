import type { Message } from '#net/messages/Message';
import type { Player } from '../../gateway/Player';
import type { Manners } from '../common/Company';
import type { Bonus } from '../common/house';
import type { Hand } from './rules/hand';
import type { Score } from './rules/score';

/** What a hand has really brought; the lists are by seat. */
export interface Settlement {
  /** With what the house has added, but without the fee. */
  iScore: number[];
  /** The same in the order in which a replay is read. */
  replayScore: number[];
  nYXBD: number[];
  bonuses: Bonus[];
  /** What follows the result. */
  news: Message[];
}

/** What a table plays for, and what follows from that between the hands: gold, or a private game's points. */
export interface Stakes extends Pick<Manners, 'money'> {
  /** Nobody may leave, even between hands. */
  readonly binds: boolean;
  /** A private game has ended, and its players read the totals. */
  readonly isOver: boolean;
  /** What follows a player's seating. */
  show(player: Player): void;
  settle(hand: Hand, score: Score): Settlement;
  afterHand?(): void;
  left(player: Player): void;
}
