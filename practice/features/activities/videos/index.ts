import {
  type readVideos,
  SPARED_VIDEOS_FOR,
  VIDEO_BONUS,
  VIDEO_SCRIPT,
  VideoType,
} from '#lobby/base/requests/videos';
import { dailyStateOf } from '../../../gateway/calendar';
import { vipLevel } from '../../../gateway/charges';
import type { Feature } from '../../../gateway/Feature';
import { diamonds, gold, grant, type Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { membersReply, type Script } from '../../../gateway/scripts';
import { registeredAt } from '../../common/kinds';

/** By award type: what each of a day's videos brings. */
const VIDEOS: Partial<Record<number, { awardList: number[]; item(amount: number): Item }>> = {
  [VideoType.gold]: { awardList: [500, 800, 1000], item: gold },
  [VideoType.diamond]: { awardList: [1, 2], item: diamonds },
};

const videosOf = dailyStateOf('videos', (_: Player) => ({
  /** By award type. */
  watched: {} as Partial<Record<number, number>>,
  bonuses: 0,
}));

/** A reward's popup offers a video, which will pay once. Members and newcomers are offered none. */
export function offerVideoBonus(player: Player): void {
  const age = player.world.clock.now() - registeredAt(player);
  if (!vipLevel(player) && age > SPARED_VIDEOS_FOR) videosOf(player).bonuses++;
}

function payBonus(player: Player): string {
  const today = videosOf(player);
  const award = today.bonuses > 0 ? VIDEO_BONUS : 0;
  if (award) today.bonuses--;
  grant(player, [gold(award)]);
  return membersReply<typeof readVideos>('respVideoAward', {
    awardType: VideoType.bonus,
    award,
    awardCnt: today.bonuses,
  });
}

const answer: Script = ({ player, parameters }) => {
  if (parameters.reqType === 'getAwardEx') return payBonus(player);
  const awardType = Number(parameters.awardType);
  const { awardList = [], item = gold } = VIDEOS[awardType] ?? {};
  const { watched } = videosOf(player);
  const seen = watched[awardType] ?? 0;
  const awardCnt = awardList.length - seen;
  if (parameters.reqType !== 'getAward')
    return membersReply<typeof readVideos>('respVideoInfo', { awardType, awardCnt, awardList });
  if (!awardCnt) return membersReply<typeof readVideos>('respVideoAward', { awardType, award: 0, awardCnt });
  watched[awardType] = seen + 1;
  grant(player, [item(awardList[seen])]);
  return membersReply<typeof readVideos>('respVideoAward', {
    awardType,
    award: awardList[seen],
    awardCnt: awardCnt - 1,
  });
};

/** Gold and diamonds for rewarded videos that were watched to their end. */
export const videos: Feature = { scripts: { [VIDEO_SCRIPT]: answer } };
