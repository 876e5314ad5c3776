import type { readRelief } from '#lobby/base/requests/subsidies';
import { dailyStateOf } from '../../../gateway/calendar';
import { vipLevel } from '../../../gateway/charges';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { membersReply, type Script } from '../../../gateway/scripts';
import { hasRunOut } from './shortage';

/** What a player gets who has lost everything, by VIP level from 0. */
const AWARDS = [3000, 5000, 6000, 7000, 8000, 10_000, 12_000, 15_000, 18_000, 22_000, 30_000];
export const RELIEFS_A_DAY = 3;

/** `awardNext` is what the next level would bring; 0 at the top. */
export function reliefFor(player: Player) {
  const lv = vipLevel(player);
  const [award, awardNext = 0] = AWARDS.slice(lv);
  return { lv, award, awardNext };
}

export const reliefOf = dailyStateOf('dailyRelief', (_: Player) => ({ curCount: 0 }));

export const relieve: Script = ({ player }) => {
  const today = reliefOf(player);
  const relief = reliefFor(player);
  const isGranted = today.curCount < RELIEFS_A_DAY && hasRunOut(player, relief.award);
  if (isGranted) {
    today.curCount++;
    grant(player, [gold(relief.award)]);
  }
  return membersReply<typeof readRelief>('respBankruptcyAward', {
    flag: isGranted ? 0 : 1,
    info: { ...relief, ...today, totalCount: RELIEFS_A_DAY },
  });
};
