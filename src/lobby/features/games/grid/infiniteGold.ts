import { wasHereToday } from '#lobby/base/data/accountTimes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';

/** Offers the landlord game's endless gold. Who is not here for the first time today knows it already. */
export function offerInfiniteGold(): void {
  if (!HallData.getHasLoaclGame(GameIDList.DVDDZ)) return;
  const isNew = HallData.getUserRegisterDay() === 0;
  const cameToday = wasHereToday();
  if (isNew && !cameToday) return;
  lobbyPopUpController.addPopLayer(isNew || !cameToday ? 'infiniteGoldGuide' : 'infiniteGold');
}
