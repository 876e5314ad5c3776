import type { Component } from '#engine';
import type { EventArgs } from '#framework/events/events';
import type { FrameChannel, PlayerActCallback } from '../link/FrameChannel';
import type { AdviceTable } from './advice';

/** What a rescue may sell a ruined player before he gets the relief. */
export type PaidHelp = 'gift' | 'noLoss';

/** A top-up by the play pass: the gold before and after it, and the uses that are left. */
type TopUpInfo = Record<'oldsr' | 'newsr' | 'cnt', number>;

/** A game's table, as far as it is read between two hands. */
interface Table {
  controller: Pick<FrameChannel<EventArgs>, 'reqCurrencyInfo' | 'sendGetPlayAward'> & {
    sendReady(): void;
    follow(owner: Component, handlers: { respPlayAwardGet(members: string): void }): void;
  };
  gameId(): number;
  /** The game that the player has joined, where several share a table. */
  playerGameId(): number;
  roomId(): number;
  /** The player's record, while he has a seat. */
  seat(): { sr?: string } | undefined;
  isPrivate(): boolean;
  isHandRunning(): boolean;
  /** Seconds in which he has to go on to keep his seat; 0 while no clock runs for it. */
  startLeft(): number;
  /** What the last hand has brought him. */
  score(): number;
  /** The last hand has left him less than the room asks for. */
  isRuined(): boolean;
  showGold(gold: string): void;
}

interface OfferWays {
  /** Seconds from the result, and from the removal, to the first offer. */
  offersAfter: number;
  rescueAfter: number;
  sellsNoLoss(): boolean;
  paidHelp(): PaidHelp[];
  refreshesAfterRescue: boolean;
  /** What "continue" does to the steps that still wait. */
  continueWhileWaiting: 'appends' | 'replaces';
  onOffer?(): void;
  /** A chain begins, or has run out. */
  onReset?(): void;
  onRefresh?(): void;
  reportTopUp(info: TopUpInfo): void;
  trace?(text: string): void;
}

interface RoomWays {
  advice: AdviceTable;
  countsWithoutSeat: boolean;
  /** Whether he has lost his seat for not starting in time. */
  hasMissedStart(): boolean;
  /** As the button for the next hand does, from wherever the player is. */
  continue(): void;
  /** The way to the next hand when nothing speaks against this room. False: he has to join a room anew. */
  goOn(wantsChange: boolean, onChanged?: PlayerActCallback): boolean;
  onStay(): void;
  onGo?(): void;
  onRoomChange?(): void;
  showUpRoomButton?(isShown: boolean): void;
  /** Seconds from the arrival to the notice of a promotion. */
  noticeAfter: number;
}

/** A game's side of what happens between two hands: its table, and the ways in which it differs from the other. */
export type Side = Table & OfferWays & RoomWays;
