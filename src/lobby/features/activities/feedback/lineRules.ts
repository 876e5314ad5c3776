import { calls } from '#engine';
import { art } from '#kit';
import type { Awards } from '#lobby/base/boxes/awards';
import type { TaskFace } from '#lobby/base/tasks/index';
import { awardKey, type TaskAward } from '#lobby/base/tasks/taskAwards';
import type { HuiKuiAct } from './huiKuiAct';
import {
  type Amounts,
  AwardStatus,
  type Claimed,
  GOODS,
  Line,
  type LineItem,
  type LineRecord,
} from './lines';

export const isClaimable = ({ status }: LineItem): boolean => status === AwardStatus.claimable;
export const isClaimed = ({ status }: LineItem): boolean => status >= AwardStatus.claimed;

export const periodText = ({ actionStartTime, actionEndTime }: LineRecord): string =>
  `活动时间:${[actionStartTime, actionEndTime].map(time => time.replaceAll('-', '.')).join('-')}`;

function awardsOf(amounts: Amounts): TaskAward[] {
  const prop = (name: keyof typeof GOODS): TaskAward => ({
    type: 'prop',
    propid: GOODS[name],
    count: amounts[name],
  });
  const gifts = [prop('xianhua'), prop('jidan'), prop('tuoxie')].filter(({ count }) => count > 0);
  return [prop('fuka'), { type: 'gold', propid: 0, count: amounts.coin }, ...gifts];
}

/** A row has room for one gift. */
export const shownAwards = (amounts: Amounts): TaskAward[] => awardsOf(amounts).slice(0, 3);

export const rewardMap = (amounts: Amounts): Awards => ({
  ...Object.fromEntries(
    awardsOf(amounts).map((award, i) => [i, { key: awardKey(award), value: award.count }]),
  ),
  isOrder: true,
});

/** One tier closes all of them. */
export function markClaimed(line: Line, { awardList }: LineRecord, { awardid, receiveType }: Claimed): void {
  const isMeant = (item: LineItem) => isClaimable(item) && (receiveType === 'onekey' || item.key === awardid);
  for (const item of awardList) if (line === Line.charge || isMeant(item)) item.status = AwardStatus.claimed;
}

function face(item: LineItem, whileLocked: Partial<TaskFace>): Omit<TaskFace, 'title'> {
  const awards = shownAwards(item);
  if (isClaimed(item)) return { awards, state: 'done' };
  return isClaimable(item)
    ? { awards, state: 'claim', on: calls<HuiKuiAct>('onBtnGetAward'), data: item.key }
    : { awards, ...whileLocked };
}

/** The days that are done with come last. */
export const loginFaces = (days: readonly LineItem[]): TaskFace[] =>
  [...days]
    .sort((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)))
    .map(day => ({
      title: `累计登录${day.key}天`,
      picture: art('icon-calendar'),
      ...face(day, { state: 'locked' }),
    }));

const word = (text: string): string => `<color=#d25d39>${text}</color>`;
const figure = (value: number): string => `<color=#ff7200>${value}</color>`;

export const taskFaces = (tasks: readonly LineItem[]): TaskFace[] =>
  tasks.map(task => ({
    title: [word('累计打出'), figure(task.key), word('线'), figure(task.target), word('次')].join(' '),
    progress: task.progress,
    target: task.target,
    ...face(task, { state: 'go', on: calls<HuiKuiAct>('onBtnGoGame') }),
  }));

/** Where the tiers stand on the bar, after its beginning. */
const BREAKPOINTS = [0, 0.103, 0.327, 0.55, 0.773, 1];

export function chargeFill(prices: readonly number[], total: number): number {
  const next = prices.findIndex(price => price >= total);
  if (next < 0) return BREAKPOINTS[prices.length] ?? 1;
  const [from = 1, to = 1] = BREAKPOINTS.slice(next);
  const previous = prices[next - 1] ?? 0;
  return from + ((total - previous) / (prices[next] - previous || 1)) * (to - from);
}
