import { DAY } from '#framework/format/times';
import { NOT_SIGNED_UP, rankUpTo, tiersIn } from '../../common/places';
import { AuditionRankConfig, type Period, SELECT_TYPE } from '../config';
import type { AwardItem, Board } from '../records';

const { MAX_RANK } = AuditionRankConfig;

export interface BoardRow {
  rank: number;
  /** By the names of the row's labels. */
  texts: { txtName: string; txtScore: string };
  awards: AwardItem[];
  realvalue: number;
}

/** Only those who win something of a known worth are listed. */
export function rowsOf(board: Board): BoardRow[] {
  const tiers = tiersIn(board.awards);
  return board.list.slice(0, MAX_RANK).flatMap(({ nickname, count }, i) => {
    const tier = tiers.find(({ to }) => to > i);
    const worth = tier && board.ext[tier.to];
    const texts = { txtName: nickname || '**', txtScore: `x${count}` };
    return worth ? [{ rank: i + 1, texts, awards: tier.awards, ...worth }] : [];
  });
}

export function ownRankText(rank: number, period: Period, isSignedUp: boolean): string {
  if (rank) return rankUpTo(MAX_RANK, rank);
  return isSignedUp && period === SELECT_TYPE.TYPE_MONTH ? '未参加' : NOT_SIGNED_UP;
}

export const periodWord = (period: Period): string => (period === SELECT_TYPE.TYPE_YEAR ? '年度' : '月度');

export const daysLeftText = ({ lifetime }: Board): string => `${Math.max(0, Math.ceil(lifetime / DAY))}天`;
