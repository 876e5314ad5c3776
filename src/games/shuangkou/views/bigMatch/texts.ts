import type { MatchReport } from '#lobby/base/data/daJiangSai';

export const rankText = (rank: number): string => (rank > 0 ? String(rank) : '未上榜');

export const INVITATION = {
  here: '今日大奖赛已开始，\n千万大奖等你来',
  elsewhere: '今日大奖赛已开始，千万大奖等你\n来，前往高级场赢取比赛积分',
};

export const dropText = (rank: number): string =>
  `您的排名下降为${rank > 0 ? `${rank}名` : '100名外'}，是否再次\n报名提升排名？`;

/** What a finished entry has done for the player. */
export function verdictOn({ rank, score, oldscore, data }: MatchReport): string {
  if (rank === 1) return '恭喜你暂时获得第1名，注意别被人反超哦。';
  if (data?.register === 1) return '再比一次可争取更高排名。';
  if (score < oldscore) return `这次没超过最高得分${oldscore}，排名没提升。`;
  return '这次得分创新高，再比一次可争取更高排名。';
}

export const bonusText = (entriesSoFar: number, addition: number): string =>
  `第${entriesSoFar + 1}次报名额外奖励${Math.round(100 * addition)}%的积分`;
