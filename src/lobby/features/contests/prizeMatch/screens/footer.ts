import { allUnitsText } from '#framework/format/times';
import { type MatchInfo, MatchState, type Person, RANKED, type RankEntry } from '../replies';

/** What stands below the board. Without a caption there is no button. */
export interface Footer {
  /** Rich text. */
  status: string;
  caption?: string;
  isOff?: boolean;
  fee?: string;
  bonus?: string;
}

const words = (text: string): string => `<color=#1c7664>${text}</color>`;
const figure = (value: string | number): string => `<color=#f97f08>${value}</color>`;

export const percent = (share: number): string => `${Math.round(100 * share)}%`;

export const isPlaying = ({ signtimes, gamenum, total }: Person): boolean => !!signtimes && gamenum < total;

/** What he lacks for the next place, where there is one. */
function gapText({ rank, count }: Person, ranklist: readonly RankEntry[]): string {
  const next = rank === 0 || rank > RANKED ? ranklist.at(-1) : ranklist[rank - 2];
  return next ? words('  升级还需要') + figure(next.count - count + 1) + words('积分') : '';
}

export function footerOf({ state, countdown, ranklist }: MatchInfo, person: Person): Footer {
  const { signtimes, gamenum, total, count, rank, nextpay } = person;
  if (state === MatchState.early) {
    const status = words('比赛还有') + figure(allUnitsText(countdown)) + words('开始');
    return signtimes ? { status, caption: '进入游戏', isOff: true } : { status, caption: '提前报名' };
  }
  if (state !== MatchState.running) return { status: words('今日比赛结束') };
  if (!signtimes) return { status: words('比赛正在进行中，') + figure('大奖等你拿'), caption: '免费报名' };
  const points = words('我的积分') + figure(count);
  if (isPlaying(person))
    return { status: points + words('     我的对局：') + figure(`${gamenum}/${total}`), caption: '进入游戏' };
  return {
    status: points + words('  我的排名') + figure(rank || '未入榜') + gapText(person, ranklist),
    caption: '再次报名',
    fee: nextpay?.name || '免费',
    bonus: nextpay?.addition ? `积分加成${percent(nextpay.addition)}` : undefined,
  };
}
