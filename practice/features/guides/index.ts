import type { Feature } from '../../gateway/Feature';
import { gold, grant } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { reply, type Scripts } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';

/** How much each stage of a task takes, and the gold for the first; every further stage brings as much more. */
const STAGES = [5, 10, 20];
const AWARD = 2000;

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

/** The tasks that lead players to the game 42205. */
const scripts: Scripts = {
  7827({ parameters, player }) {
    const tasks = tasksOf(player);
    if (parameters.cmdid !== 2) {
      const states = Object.entries(tasks).map(([key, task]) => [key, stateOfTask(task)]);
      return reply('respSkGuideGame42205_getInfo', { alive: 1, ...Object.fromEntries(states) });
    }
    const task = tasks[parameters.key];
    const { award, lvl, awardlvl } = task ? stateOfTask(task) : { award: 0, lvl: 0, awardlvl: 0 };
    if (lvl <= awardlvl) return reply('respSkGuideGame42205_getAward', { flag: 2 });
    task.awardlvl++;
    grant(player, [gold(award)]);
    return reply('respSkGuideGame42205_getAward', { flag: 1, award });
  },
};

export const guides: Feature = { scripts };
