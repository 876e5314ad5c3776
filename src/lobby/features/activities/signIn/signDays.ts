import type { Awards } from '#lobby/base/boxes/awards';
import type { Look } from '#lobby/base/boxes/showFace';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import type { ActivePageData, SignAward, SignDay } from './dailySignInData';

export const WEEK = 7;
export const MILESTONES = [7, 14, 21, 28];

export enum GetState {
  UNCLAIMED = 0,
  RECEIVED = 1,
  AVAILABLE = 2,
}

export interface DayCell {
  data: SignDay;
  /** From 1. */
  day: number;
  state: GetState;
}

export type Standing = Pick<ActivePageData, 'signDays' | 'todayIsSign' | 'canReSignDays'>;

/** For today, or for a day that was missed. */
export const canSign = ({ todayIsSign, canReSignDays }: Standing): boolean =>
  todayIsSign !== 1 || canReSignDays > 0;

export function stateOfDay(day: number, page: Standing): GetState {
  if (day <= page.signDays) return GetState.RECEIVED;
  return day === page.signDays + 1 && canSign(page) ? GetState.AVAILABLE : GetState.UNCLAIMED;
}

export function weeksOf(page: ActivePageData): DayCell[][] {
  const cells = page.signList.map((data, i) => ({ data, day: i + 1, state: stateOfDay(i + 1, page) }));
  return Array.from({ length: Math.ceil(cells.length / WEEK) }, (_, i) =>
    cells.slice(i * WEEK, (i + 1) * WEEK),
  );
}

const CURRENCIES: Partial<Record<string, string>> = { gold: 'gold', diamond: 'zuanshi', sdiamond: 'zuanshi' };

/** For the reward popup. */
export function signAwardMap(awards: readonly SignAward[]): Awards {
  const sums: Record<string, number> = {};
  for (const { id, type, count } of awards) {
    const key = id || CURRENCIES[type];
    if (key) sums[key] = (sums[key] ?? 0) + count;
  }
  return sums;
}

/** From these amounts on, gold has the next larger picture. */
const HEAPS = [0, 1000, 2000, 3000, 4000, 10_000];

export function lookOf({ id, type, count }: SignAward): Look {
  if (id) {
    const { spine, picIcon, pic } = findProp(id) ?? {};
    return spine ? { spine, aniName: 'animation1' } : { picture: picIcon || pic };
  }
  const pictures: Partial<Record<string, string>> = {
    gold: `res/texture/public/gold/gold_${HEAPS.filter(least => count >= least).length}`,
    diamond: 'res/texture/public/zuanshi/zuanshi_2',
    sdiamond: 'res/texture/public/zuanshi/zuanshi_6',
  };
  return { picture: pictures[type] };
}
