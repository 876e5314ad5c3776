import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { accountAge } from '../data/accountTimes';
import { HallData } from '../data/hallData';
import { SPARED_VIDEOS_FOR, VIDEO_BONUS } from '../requests/videos';
import { reportEvent } from '../tools/reportEvent';
import type { Awards } from './awards';
import type { Callback } from './messageBoxLayer';
import { showAwards } from './showAwards';

type Event = readonly [id: number, label: string];

const OFF = -1;

export const offersVideos = (): boolean => read.code(HallData.getUIInfo().videoAd) !== OFF;

/** Members and newcomers are spared it. */
export const allowsVideoBonus = (): boolean =>
  offersVideos() && HallData.getLobbyVipLv() === 0 && accountAge() > SPARED_VIDEOS_FOR;

/** As `showAwards`, with more gold for a video where that is allowed. The analytics hear of the offer and of its tap. */
export function showAwardsWithBonus(
  awards: Awards,
  events: { shown: Event; tapped: Event },
  closed?: Callback,
): void {
  if (!allowsVideoBonus()) return showAwards(awards, closed);
  reportEvent(...events.shown);
  showAwards({ ...awards, adAward: VIDEO_BONUS }, closed);
  pfbm
    .async()
    .ui('awardBox')
    .callFun('onAddBtnADCallFunc', () => reportEvent(...events.tapped));
}
