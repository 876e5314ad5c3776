import { clamp } from '#engine';
import type { Award, VipRecord } from './vipRecord';

export type LevelData = Pick<VipRecord, 'lv' | 'curExp' | 'exp'>;

interface Growth {
  /** From 0 to 1. */
  share: number;
  label: string;
  /** Points until the next level; nothing at the top. */
  missing?: number;
}

export function growthOf({ lv, curExp, exp }: LevelData): Growth {
  if (lv >= exp.length) {
    const top = exp[lv - 1] ?? 0;
    return { share: 1, label: `${top}/${top}` };
  }
  const need = exp[lv] || curExp;
  const share = need ? clamp(curExp / need, 0, 1) : 0;
  return { share, label: `${curExp}/${need}`, missing: Math.max(0, need - curExp) };
}

type Slot = [key: string, amount: number] | undefined;

/** What stands in the three slots of an award: the gold in the middle, and props around it. */
export function slotsOf({ gold, ...props }: Award = {}): Slot[] {
  const [first, second, third] = Object.entries(props) as Slot[];
  return gold === undefined ? [first, second, third] : [first, ['gold', gold], second];
}
