import { pfbm } from '#framework/ui/pfbm';
import { placeOfGame } from '../../data/gameList';
import { subLobbyPopUpController } from '../../popups/subLobbyPopUpController';

/** Shows the rooms of one of the lobby's games, and what there is to tell about it. */
export function openRoomList(gameId: number): void {
  const place = String(placeOfGame(gameId));
  pfbm.async().ui('roomList').show().callFun('setRoomItemInfo', place).autoTop();
  subLobbyPopUpController.startPopup(gameId);
}
