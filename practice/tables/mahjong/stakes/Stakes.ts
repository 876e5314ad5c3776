import { TextEncoderGBK } from '#framework/text/gbk';
import type { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import * as GameProtocol from '#net/game/gameMessages';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import type { Manners } from '../../common/Company';
import type { Bonus } from '../../common/house';
import type { Dealership, Hand } from '../rules/hand';
import type { Payment } from '../rules/payment';
import type { RoomRule } from '../rules/roomRule';

export interface Settlement extends Payment {
  /** By seat. */
  bonuses: readonly Bonus[];
  /** To be told before the result. */
  kicks: readonly GL.msgKickReason[];
  /** To be told after the result and the new scores. */
  news: readonly Message[];
}

/** How a hand ends before its time: its players have agreed to stop, or one of them, on seat `runaway`, has gone. */
export interface BreakOff {
  runaway?: number;
}

/** What is played for: all in which a gold room and a private table differ. */
export interface Stakes extends Pick<Manners, 'money'> {
  readonly rule: RoomRule;
  /** Whether the others need a player to stay. */
  readonly isBinding: boolean;
  /** A private game has ended, and its players read the totals. */
  readonly isOver: boolean;
  /** Whether he can take part in another hand. */
  allows(player: Player): boolean;
  /** He can't, and has asked for it. */
  refuse?(player: Player): void;
  /** Tells a player between two hands how long he may take to be ready, where that is limited. */
  showLimit?(player: Player): void;
  /** How the game stands, where it is more than one hand. */
  standings(): Message[];
  /** Gets ready for a hand, and says who deals it. */
  beginHand(): Dealership;
  /** What else the players are told when it has started. */
  notices(): Message[];
  settle(hand: Hand, breakOff?: BreakOff): Settlement;
  /** Ends the game between two hands, where it has several. */
  dismiss?(): void;
  left?(player: Player): void;
}

/** The client goes by these very words. */
export const sentAway = (): Message =>
  new GameProtocol.PlayerLeaveEx_ToClient({ text: TextEncoderGBK('逻辑踢人') });
