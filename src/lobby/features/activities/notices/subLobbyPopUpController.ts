import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { DailyCount } from '#lobby/base/data/dailyCount';
import { roomListChannel } from '#lobby/base/gameList/roomListChannel';
import { activityController } from './activityController';
import type { ServerAd } from './ads';

const showings = (id: number): DailyCount =>
  new DailyCount(`ZW_SUB_LOBBY_POPUP_COUNT${id}`, `ZW_SUB_LOBBY_POPUP_COUNT_TIME${id}`);

const mayShow = ({ id, cmddata }: ServerAd): boolean =>
  showings(id).today() < (Number(cmddata.showtimes) || 1);

/** The notices that open with the rooms of a game. */
export const subLobbyPopUpController = {
  /** Shows the game's first notice that has not been seen often enough today. */
  startPopup(gameId: number | string): void {
    const notices = activityController.getActivityHttpInfo('subGameInfo');
    const notice = notices.find(one => Number(one.subgameid) === Number(gameId) && mayShow(one));
    if (!notice) return;
    showings(notice.id).add();
    showNotice(notice);
  },
};

roomListChannel.onEach({ opened: subLobbyPopUpController.startPopup }, 'subLobbyPopUpController');

function showNotice({ imgurl, cmddata: { guide, classfunc } }: ServerAd): void {
  const screen = pfbm.async();
  if (guide) screen.ui(outsideName(`sub${guide}NoticeLayer`)).show();
  else screen.ui('subGameNoticeLayer').show().callFun('setData', imgurl, classfunc);
  screen.playAnimation().autoTop();
}
