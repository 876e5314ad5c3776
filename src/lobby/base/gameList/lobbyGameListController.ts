import { TK_ID } from '#framework/analytics/ids';
import { GlobalData } from '#framework/config/globalData';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { GameIDList } from '../data/gameIDList';
import {
  type GameRow,
  getGameListConfig,
  getHasLoaclGame,
  placeOfGame,
  setGameListConfig,
} from '../data/gameList';
import { reportEvent } from '../tools/reportEvent';
import { mayShow } from './visibility';

type GameId = number | string;

type GameListMessages = {
  respGameList: [shown: GameRow[]];
};

/** Makes the lobby's games of those that the server names: in its order, without what may not be offered here. */
class LobbyGameListController extends ControllerChannel<GameListMessages> {
  readonly className = 'LobbyGameListController';
  /** All games that the server names. */
  private order: GameRow[] = [];

  init(): void {
    this.clear();
  }

  initLobbyGameList(gameList: unknown): void {
    const ids: GameId[] = Array.isArray(gameList) ? gameList : [];
    this.order = ids.map(gameid => ({ gameid }));
    setGameListConfig([]);
    for (const id of ids) this.checkGameToShow(id, false);
    this.tell();
  }

  checkGameToShow(id: GameId, tell = true): void {
    if (!mayShow(id)) return;
    if (Number(id) === GameIDList.Zelofish) reportFishing();
    this.addGameInList(id, tell);
  }

  /** Puts a game where the server wants it: right behind the games that come before it and are shown. */
  addGameInList(id: GameId, tell = true): void {
    const place = this.order.map(({ gameid }) => String(gameid)).lastIndexOf(String(id));
    if (place < 0 || getHasLoaclGame(id)) return;
    const shown = [...getGameListConfig()];
    const before = this.order.slice(0, place).filter(({ gameid }) => getHasLoaclGame(gameid));
    const index = before.length ? placeOfGame(before.at(-1)!.gameid) + 1 : 0;
    shown.splice(index, 0, this.order[place]);
    setGameListConfig(shown);
    if (tell) this.tell();
  }

  /** Whether the lobby shows a game. */
  getIsLiveGameid = getHasLoaclGame;

  deleteGameInList(list: GameRow[], id: GameId): void {
    const others = list.filter(({ gameid }) => String(gameid) !== String(id));
    list.splice(0, list.length, ...others);
  }

  private tell(): void {
    this.HandleMsg('respGameList', getGameListConfig());
  }
}

/** The maker of the fishing game wants to know who sees it. */
function reportFishing(): void {
  RePluginSdk.setPostSceneType(RePluginSdk.ScenePostType.icon);
  RePluginSdk.postToTollerquinaExposure();
  reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_ZLFH_SHOW, '显示Zelofish');
}

export const lobbyGameListController = new LobbyGameListController();

declare module '#framework/hall' {
  interface HallServices {
    lobbyGameListController: LobbyGameListController;
  }
}

Hall.add('lobbyGameListController', lobbyGameListController);
GlobalData.addData('GameListController', lobbyGameListController);
