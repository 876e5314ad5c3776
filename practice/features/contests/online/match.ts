import { dayStart } from '../../../gateway/calendar';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';

const DAYS = 15;

export const newMatch = ({ clock }: World, round: number) => ({
  /** Counts the matches. */
  round,
  endsAt: dayStart(clock.now(), DAYS),
  /** When the next one begins; 0 while this one runs. */
  nextAt: 0,
  /** Only the experience board is held, as before the formal match. */
  isTrial: false,
});

/** As it was when somebody looked last: ask for it through `matchOf`, which knows the time. */
export const keptMatchOf = stateOf('onlineMatch', (world: World) => newMatch(world, 1));
