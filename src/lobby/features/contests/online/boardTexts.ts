import { shortAmount } from '#framework/format/amounts';
import { oneUnitText } from '#framework/format/times';
import { NO_SCORE, NOT_SIGNED_UP, rankUpTo, tiersIn } from '../common/places';
import { FIRST_SCORE } from '../common/records';
import { type Board, BoardType, type Prize } from './replies';

/** `maxLenth` is the last rank that is told exactly. */
export const typeToBangDan: Record<number, { name: string; maxLenth: number; tiers: number }> = {
  [BoardType.tiYan]: { name: '体验榜', maxLenth: 50, tiers: 6 },
  [BoardType.halfMonth]: { name: '半月榜', maxLenth: 50, tiers: 6 },
  [BoardType.month]: { name: '总榜', maxLenth: 100, tiers: 7 },
};

const MEDALS = 3;

export interface OwnTexts {
  rank: string;
  score: string | number;
  headScore: number;
}

export const UNRANKED: OwnTexts = { rank: '暂无名次', score: FIRST_SCORE, headScore: FIRST_SCORE };

/** Nothing for a board that has no own row. */
export function ownTexts({ type, lifetime, person }: Board, isOutside: boolean): OwnTexts | undefined {
  if (!person || lifetime === -1) return;
  const { rank, count } = person;
  if (!rank) return isOutside ? { rank: NOT_SIGNED_UP, score: NO_SCORE, headScore: count } : UNRANKED;

  return { rank: rankUpTo(typeToBangDan[type].maxLenth, rank), score: count, headScore: count };
}

export interface TierTexts {
  /** A medal's number, or a span of ranks. */
  place: number | string;
  gold: string;
  prop: string;
  cerf: string;
}

export function tierTexts({ type, awards }: Board): TierTexts[] {
  const tiers = tiersIn(awards).slice(0, typeToBangDan[type].tiers);
  return tiers.map(({ from, to, awards: prizes }, i) => {
    const of = (kind: string): Prize | undefined => prizes.filter(prize => prize.type === kind).at(-1);
    const gold = of('gold');
    return {
      place: i < MEDALS ? i + 1 : `${from}-${to}`,
      gold: gold ? shortAmount(gold.params) : '',
      prop: of('goods')?.name ?? '',
      cerf: of('cert')?.name ?? '',
    };
  });
}

/** Whether the player's place wins goods, which have to be sent to him. */
export function winsParcel({ awards, person }: Board): boolean {
  const rank = person?.rank ?? 0;
  const tier = tiersIn(awards).find(({ from, to }) => from <= rank && rank <= to);
  return !!tier?.awards.some(({ type }) => type === 'goods');
}

export const timeLeftText = (seconds: number): string => (seconds < 0 ? '已结束' : oneUnitText(seconds));
