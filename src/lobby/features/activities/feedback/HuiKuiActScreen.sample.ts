import { type Stage, sample } from '#gallery/sample';
import { HuiKuiAct } from './huiKuiAct';
import { huiKuiActController } from './huiKuiActController';
import { Line, readLine } from './lines';

const period = {
  actionStartTime: '2025-06-01 00:00:00',
  actionEndTime: '2025-06-07 23:59:59',
  chargeTotal: 50,
};

/** By their keys, the states of a line's awards. */
function tab(line: Line, states: Record<number, number>, then?: (stage: Stage) => unknown) {
  const awardList = Object.fromEntries(
    Object.entries(states).map(([key, status]) => [
      key,
      { status, fuka: 10 * +key, coin: 1000 * +key, xianhua: 2, target: 6, progress: status ? 6 : 3 },
    ]),
  );
  return sample('huiKuiAct', {
    before() {
      huiKuiActController.known.activities = [line, Line.login, Line.charge, Line.task].map(amid => ({
        amid,
        red: 1,
      }));
    },
    show(stage) {
      stage.view(HuiKuiAct).showRecord(line, readLine({ ...period, awardList }));
      return then?.(stage);
    },
  });
}

const tiers = { 6: 1, 30: 1, 68: 0, 128: 0, 328: 0 };

export const login = tab(Line.login, { 1: 2, 2: 2, 3: 1, 4: 0, 5: 0, 6: 0, 7: 0 });
export const charge = tab(Line.charge, tiers);
export const question = tab(Line.charge, tiers, ({ view }) => view(HuiKuiAct).onBtnGetTier());
export const tasks = tab(Line.task, { 4: 2, 5: 1, 7: 0 });
