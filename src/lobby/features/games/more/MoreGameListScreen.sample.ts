import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { GRID_PLACES } from '#lobby/base/tools/lobbyToolUtil';
import { MoreGameList } from './moreGameList';

const withGames = (count?: number) =>
  sample('moreGameList', {
    before() {
      fillRooms();
      lobbyGameListController.initLobbyGameList(Object.keys(GameInfoList));
    },
    show: ({ view }) =>
      view(MoreGameList).setItems(
        HallData.getGameListConfig()
          .slice(GRID_PLACES)
          .slice(-(count ?? 0)),
      ),
  });

export default withGames();
export const one = withGames(1);
export const five = withGames(5);
