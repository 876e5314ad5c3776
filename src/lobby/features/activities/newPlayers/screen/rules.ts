import { GameIDList } from '#lobby/base/data/gameIDList';
import { type Award, type Fortune, type SignDay, Status, type Task, type Welfare } from '../welfare';

/** How full the fortune bar is at its start and at each of the five awards. */
export const LUCKY_BAR = [0, 0.17, 0.34, 0.5, 0.73, 1];

export function luckyShare(luck: number, fortunes: readonly Pick<Fortune, 'need'>[]): number {
  const next = fortunes.slice(0, LUCKY_BAR.length - 1).findIndex(({ need }) => luck <= need);
  if (next < 0) return 1;
  const from = fortunes[next - 1]?.need ?? 0;
  const part = (luck - from) / (fortunes[next].need - from || 1);
  return LUCKY_BAR[next] + part * (LUCKY_BAR[next + 1] - LUCKY_BAR[next]);
}

const ORDER: number[] = [Status.canGet, Status.noFinish, Status.locked, Status.hadGet];

export const inOrder = (tasks: readonly Task[]): Task[] =>
  [...tasks].sort((a, b) => ORDER.indexOf(a.status) - ORDER.indexOf(b.status) || a.id - b.id);

/** Where a task's "go" button leads; any other number is a game. */
export const CodeType = { charge: -1, anyGame: 0, shuangkou: GameIDList.VQSK } as const;

export function targetOf(title: string): number {
  if (/充值|付费/.test(title)) return CodeType.charge;
  return title.includes('双扣') ? CodeType.shuangkou : CodeType.anyGame;
}

export const wallpapersOf = ({ awards }: SignDay): Award | undefined =>
  awards.find(({ type }) => type === 'wallpapers');

/** For each tab, whether something waits there. */
export const tabDots = ({ pageTask, pageSign, pageCard }: Welfare): boolean[] => [
  Object.values(pageTask.taskRedDot).some((count = 0) => count > 0) ||
    pageTask.exchangeList.some(({ status }) => status === Status.canGet),
  pageSign.redDot > 0,
  pageCard.redDot > 0,
];
