import { dailyStateOf } from '../../../gateway/calendar';
import { VIP_GROWTH, vipLevel } from '../../../gateway/charges';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { membersReply, type Script } from '../../../gateway/scripts';

/** What a player gets who has lost everything, and how often a day. */
export const RELIEF = { award: 3000, awardNext: 5000, totalCount: 3 };

export const reliefOf = dailyStateOf('dailyRelief', (_: Player) => ({ curCount: 0 }));

/** It doesn't ask how much gold he has: a table goes on only after a relief that was granted. */
export const relieve: Script = ({ player }) => {
  const today = reliefOf(player);
  const isGranted = today.curCount < RELIEF.totalCount;
  if (isGranted) {
    today.curCount++;
    grant(player, [gold(RELIEF.award)]);
  }
  const lv = vipLevel(player);
  const awardNext = lv < VIP_GROWTH.length ? RELIEF.awardNext : 0;
  return membersReply('respBankruptcyAward', {
    flag: isGranted ? 0 : 1,
    info: { ...RELIEF, lv, awardNext, ...today },
  });
};
