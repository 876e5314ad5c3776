import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { GRID_PLACES } from '#lobby/base/tools/lobbyToolUtil';
import { MoreGameList } from './moreGameList';

export default sample('moreGameList', {
  before() {
    fillRooms();
    lobbyGameListController.initLobbyGameList(Object.keys(GameInfoList));
  },
  show: ({ view }) => view(MoreGameList).setItems(HallData.getGameListConfig().slice(GRID_PLACES)),
});
