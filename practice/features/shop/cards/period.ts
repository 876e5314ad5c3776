import { AwardStatus } from '#lobby/features/shop/cards/cardPage';
import { dailyStateOf, daysBetween } from '../../../gateway/calendar';
import { DAY } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import { hasDress, propsOf } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import type { Plan } from './plans';

export const TASK_GAMES = 3;

export type Kind = 'login' | 'task' | 'accumulated';

/** The days whose rewards were claimed, in the period that began at `start`. */
const nothingClaimed = (start = 0) => ({
  start,
  login: [] as number[],
  task: [] as number[],
  accumulated: [] as number[],
});

export const claimsOf = stateOf('cards', (_: Player) => ({
  week: nothingClaimed(),
  month: nothingClaimed(),
  hasClaimed: false,
}));

const gamesOf = ({ record }: Player): number => record.win + record.lost + record.peace;
const morningOf = dailyStateOf('cardTask', (player: Player) => ({ games: gamesOf(player) }));

/** A hand has been added to his record. It counts for today even when it is the first that is heard of him. */
export function countHand(player: Player): void {
  const morning = morningOf(player);
  morning.games = Math.min(morning.games, gamesOf(player) - 1);
}

export const gamesToday = (player: Player): number =>
  Math.min(TASK_GAMES, gamesOf(player) - morningOf(player).games);

/** The running period of a card that he holds. It is counted back from the prop's end, however that was granted. */
export function periodOf(player: Player, { type, prop, config: { days } }: Plan) {
  if (!hasDress(player, prop)) return undefined;
  const now = player.world.clock.now();
  const { end } = propsOf(player).dresses[prop];
  const start = end - Math.ceil((end - now) / (days * DAY)) * days * DAY;
  const claims = claimsOf(player);
  if (claims[type].start !== start) claims[type] = nothingClaimed(start);
  const claimed = claims[type];
  const today = daysBetween(start, now) + 1;
  /** The hours after its last midnight make up for the evening on which it began, or else belong to its last day. */
  const dayOf = (kind: Kind): number =>
    today > days && !claimed[kind].includes(1) ? 1 : Math.min(days, today);

  function statusOf(kind: Kind, day = dayOf(kind)): number {
    if (claimed[kind].includes(day)) return AwardStatus.claimed;
    const isDue = {
      login: true,
      task: gamesToday(player) >= TASK_GAMES,
      accumulated: claimed.task.length >= day,
    };
    return isDue[kind] ? AwardStatus.due : AwardStatus.notYet;
  }
  return { dayOf, countdown: end - now, claimed, statusOf };
}

export type Period = NonNullable<ReturnType<typeof periodOf>>;
