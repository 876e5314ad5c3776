import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import type { Room } from '../../../gateway/rooms/roomTable';
import type { World } from '../../../gateway/World';

export interface Counting {
  countsIn(room: Room): boolean;
  /** Asked at the deal, and again at the end. */
  isSignedUp(player: Player): boolean;
  count(hand: HandEnded): void;
}

/** Gives a contest the hands that count for it. Who runs away has lost; private tables tell of no hands. */
export function countHands({ notices }: World, { countsIn, isSignedUp, count }: Counting): void {
  const dealtInBeforeSignUp = new WeakSet<Player>();
  notices.handBegun.on(({ player }) => {
    if (isSignedUp(player)) dealtInBeforeSignUp.delete(player);
    else dealtInBeforeSignUp.add(player);
  });
  notices.handEnded.on(hand => {
    const { player, room, won, ranAway } = hand;
    if (dealtInBeforeSignUp.delete(player) || !countsIn(room) || !isSignedUp(player)) return;
    count({ ...hand, won: won && !ranAway });
  });
}
