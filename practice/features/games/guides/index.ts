import type { Sent } from '#framework/format/read';
import type { readClaim } from '#lobby/features/games/guides/guideGame42205';
import type { readGuide } from '#lobby/features/games/guides/guideInfo';
import type { Feature } from '../../../gateway/Feature';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply, type Scripts } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';

/** How much each stage of a task takes, and the gold for the first; every further stage brings as much more. */
const STAGES = [5, 10, 20];
const AWARD = 2000;

const CLAIM = 2;
const Flag = { paid: 1, nothingDue: 2 } as const;

const begun = (cnt: number) => ({ cnt, awardlvl: 0 });
type Task = ReturnType<typeof begun>;

const tasksOf = stateOf(
  'guideTasks',
  (_: Player): Record<string, Task> => ({
    play: begun(12),
    win: begun(3),
    ctcnt: begun(0),
  }),
);

function stateOfTask({ cnt, awardlvl }: Task) {
  const stage = Math.min(awardlvl, STAGES.length - 1);
  const lvl = STAGES.filter(goal => cnt >= goal).length;
  return { cnt, max: STAGES[stage], award: AWARD * (stage + 1), lvl, awardlvl };
}

function claim(player: Player, key: string | number): Sent<typeof readClaim> {
  const tasks = tasksOf(player);
  if (!Object.hasOwn(tasks, key)) return { flag: Flag.nothingDue };
  const { award, lvl, awardlvl } = stateOfTask(tasks[key]);
  if (lvl <= awardlvl) return { flag: Flag.nothingDue };
  tasks[key].awardlvl++;
  grant(player, [gold(award)]);
  return { flag: Flag.paid, award };
}

/** The tasks that lead players to the game 42205. */
const scripts: Scripts = {
  7827({ parameters, player }) {
    if (parameters.cmdid !== CLAIM) {
      const states = Object.entries(tasksOf(player)).map(([key, task]) => [key, stateOfTask(task)]);
      return reply<typeof readGuide>('respSkGuideGame42205_getInfo', {
        alive: 1,
        ...Object.fromEntries(states),
      });
    }
    return reply<typeof readClaim>('respSkGuideGame42205_getAward', claim(player, parameters.key));
  },
};

export const guides: Feature = { scripts };
