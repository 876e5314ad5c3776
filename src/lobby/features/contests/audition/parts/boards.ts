import { AuditionRankConfig, type Period, SELECT_TYPE } from '../config';
import type { AwardItem, Board } from '../records';

const { MAX_RANK } = AuditionRankConfig;
const DAY = 86_400;

/** The ranks that win the same. */
export interface Tier {
  from: number;
  to: number;
  awards: AwardItem[];
  /** In yuan; missing where the service has told nothing of the tier's worth. */
  realvalue?: number;
}

export function tiersOf({ awards, ext }: Board): Tier[] {
  const bounds = Object.keys(awards)
    .map(Number)
    .filter(bound => bound > 0)
    .sort((a, b) => a - b);
  return bounds.map((to, i) => ({
    from: (bounds[i - 1] ?? 0) + 1,
    to,
    awards: awards[to] ?? [],
    realvalue: ext[to]?.realvalue,
  }));
}

export interface BoardRow {
  rank: number;
  /** By the names of the row's labels. */
  texts: { txtName: string; txtScore: string };
  awards: AwardItem[];
  realvalue: number;
}

/** Only those who win something of a known worth are listed. */
export function rowsOf(board: Board): BoardRow[] {
  const tiers = tiersOf(board);
  return board.list.slice(0, MAX_RANK).flatMap(({ nickname, count }, i) => {
    const { awards = [], realvalue } = tiers.find(({ to }) => to > i) ?? {};
    const texts = { txtName: nickname || '**', txtScore: `x${count}` };
    return realvalue === undefined ? [] : [{ rank: i + 1, texts, awards, realvalue }];
  });
}

export function ownRankText(rank: number, period: Period, isSignedUp: boolean): string {
  if (rank) return rank > MAX_RANK ? `${MAX_RANK}+` : String(rank);
  return isSignedUp && period === SELECT_TYPE.TYPE_MONTH ? '未参加' : '未报名';
}

export const NO_SCORE = '暂无积分';

export const periodWord = (period: Period): string => (period === SELECT_TYPE.TYPE_YEAR ? '年度' : '月度');

export const daysLeftText = ({ lifetime }: Board): string => `${Math.max(0, Math.ceil(lifetime / DAY))}天`;
