import {
  type readHourClaim,
  type readSlots,
  SlotState,
} from '#lobby/features/activities/loginAwards/hourSlots';
import { dailyStateOf, dayStart } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply } from '../../../gateway/scripts';

const CLAIM = 2;

const claimedOf = dailyStateOf('hourlyAwards', (_: Player): number[] => []);

function slotsOf(player: Player) {
  const now = player.world.clock.now();
  const noon = new Date(now * 1000).setHours(12, 0, 0, 0) / 1000;
  const stateOf = (tag: number, from: number, until: number) => {
    if (claimedOf(player).includes(tag)) return SlotState.claimed;
    if (now < from) return SlotState.next;
    return now < until ? SlotState.running : SlotState.over;
  };
  const [morning, midnight] = [dayStart(now), dayStart(now, 1)];
  return [
    { starttime: morning, endtime: noon, award: 2000, state: stateOf(1, morning, noon) },
    { starttime: noon, endtime: midnight - 1, award: 3000, state: stateOf(2, noon, midnight) },
  ];
}

/** The client reads "claimed" with an award as a success, and tells why a claim has failed only where there is an award. */
function claim(player: Player, tag: number) {
  const slot = slotsOf(player)[tag - 1];
  if (!slot || slot.state === SlotState.claimed) return { tag, state: SlotState.claimed, award: 0 };
  const { state, award } = slot;
  if (state !== SlotState.running) return { tag, state, award };
  claimedOf(player).push(tag);
  grant(player, [gold(award)]);
  return { tag, state: SlotState.claimed, award };
}

/** Gold before noon, and more after it. */
export const hourlyAwards: Feature = {
  scripts: {
    7815: ({ player, parameters }) =>
      parameters.cmdid === CLAIM
        ? reply<typeof readHourClaim>('respSkHourLoginAward', claim(player, Number(parameters.tag)))
        : reply<typeof readSlots>('respSkHourLoginInfo', slotsOf(player)),
  },
};
