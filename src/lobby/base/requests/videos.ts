import * as read from '#framework/format/read';
import { DAY } from '#framework/format/times';

/** The script that pays for rewarded videos. */
export const VIDEO_SCRIPT = 7755;

/** What a video is watched for: its `awardType`. The bonus is the one that a reward's popup offers. */
export const VideoType = { gold: 1, bonus: 2, diamond: 3 } as const;

/** In gold. */
export const VIDEO_BONUS = 1000;
/** So many seconds after his registration no popup offers a player the bonus. */
export const SPARED_VIDEOS_FOR = 8 * DAY;

/** `awardCnt` videos are left today; `awardList` tells what each of the day's videos brings. */
export const readVideos = read.record({
  awardType: read.number,
  awardCnt: read.number,
  awardList: read.maybe(read.list(read.number)),
  /** What a claim has paid. */
  award: read.maybe(read.number),
});
export type Videos = read.Read<typeof readVideos>;

/** 0 when no video is left. */
export const nextVideoAward = ({ awardCnt, awardList }: Pick<Videos, 'awardCnt' | 'awardList'>): number =>
  awardList[awardList.length - awardCnt] ?? 0;
