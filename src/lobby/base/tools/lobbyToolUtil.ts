import type { Label } from '#engine';
import { GameConfig, isOnTestServers } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { getDays, getHourAndMinute } from '#framework/format/times';
import { Hall } from '#framework/hall';
import { isVeltrano } from '#framework/util/builds';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { UpdateManager } from '#platform/update/index';
import { showMessage } from '../boxes/openBoxes';
import { gameReturns } from '../data/dailyCount';
import { GameIDList } from '../data/gameIDList';
import { placeOfGame } from '../data/gameList';
import { getUserRegisterTime } from '../data/lobbyRecord';
import { isInReview } from '../data/review';
import { getPropEndTimeStr } from '../props/lasting';
import { openScreen } from '../screens/openScreen';
import { filterChannel } from './channelFilter';
import { getAwardNameByChargeItem, getIconLevel } from './chargeItems';
import { getBgIndexByPropType } from './dressIndex';
import { getQuickStartGameid } from './quickStart';

/** The server set for testing. */
const INTRANET = 0;

/** In seconds: the 28th of January 2022. */
const NEW_SINCE = 1_643_299_200;

/** How many games the collection edition shows outside its "more games". */
export const GRID_PLACES = 5;
/** Wider amounts need a wider plate. */
const LONG_AMOUNT = 117;
const WIDE_PLATE = 200;

/** Where an ad, a notice or an activity leads: to a screen, or to a game. */
interface Jump {
  classfunc?: string;
  /** The shop's page. */
  funcargs?: string;
  gameid?: number | string;
  callAfterSuccess?: () => void;
}

/** What the grid of games hears: which game to open, and how. */
type JumpMessages = {
  openMoreGameBtn: [gameId: number, callAfterSuccess?: () => void];
  onJumpEnterGameTopBtn: [none: null, gameId: number, callAfterSuccess?: () => void];
  /** Places count from 1. */
  onJumpEnterGameBtn: [none: null, place: number, callAfterSuccess?: () => void];
};

/** Small questions and services that the lobby's features share. */
class LobbyToolUtil extends ControllerChannel<JumpMessages> {
  readonly className = 'LobbyToolUtil';

  isInReview = isInReview;
  filterChannel = filterChannel;
  getBgIndexByPropType = getBgIndexByPropType;
  getAwardNameByChargeItem = getAwardNameByChargeItem;
  getIconLevel = getIconLevel;
  getPropEndTimeStr = getPropEndTimeStr;
  getHourAndMinute = getHourAndMinute;
  getDays = getDays;
  getQuickStartGameid = getQuickStartGameid;

  init(): void {
    this.clear();
  }

  /** Only the public servers have new players. One whose registration is not known counts as new. */
  isNewPlayer(): boolean {
    return !isOnTestServers() && getUserRegisterTime(true) >= NEW_SINCE;
  }

  getSrsIsIntranet(): boolean {
    return GameConfig.value === INTRANET;
  }

  /** True when the caller's popup has done its work. A game that can't be opened is explained to the player. */
  jumpOtherLayer({ classfunc, funcargs, gameid, callAfterSuccess }: Jump): boolean {
    if (classfunc || !gameid || Number(gameid) === GameConfig.lobbyid) {
      if (classfunc) openScreen(classfunc, funcargs || undefined);
      return true;
    }
    const id = Number(gameid);
    return !Number.isNaN(id) && this.jumpToGame(id, callAfterSuccess);
  }

  private jumpToGame(id: number, callAfterSuccess?: () => void): boolean {
    if (UpdateManager.getInstance().isUpdating()) {
      showMessage('当前有游戏在下载中，请稍后再试~');
      return false;
    }
    RePluginSdk.setPostSceneType(RePluginSdk.ScenePostType.activity);
    const place = placeOfGame(id);
    if (place < 0) {
      showMessage('无法打开游戏，请稍后再试~');
      return false;
    }
    if (isVeltrano() && id === GameIDList.SKRVD) {
      this.HandleMsg('onJumpEnterGameTopBtn', null, id, callAfterSuccess);
      return false;
    }
    if (isVeltrano() && place >= GRID_PLACES) this.HandleMsg('openMoreGameBtn', id, callAfterSuccess);
    else this.HandleMsg('onJumpEnterGameBtn', null, place + 1, callAfterSuccess);
    return true;
  }

  /** Makes room for a long amount on its plate. What is aligned there follows by itself. */
  updateGoldLabelSize({ node }: Label): void {
    const plate = node.parent;
    if (plate && node.width >= LONG_AMOUNT) plate.width = Math.max(plate.width, WIDE_PLATE);
  }

  saveGameSceneToLobbyData(): void {
    gameReturns.add();
  }

  updateResetLocalData(): void {
    gameReturns.today();
  }
}

export const lobbyToolUtil = new LobbyToolUtil();

declare module '#framework/hall' {
  interface HallServices {
    lobbyToolUtil: LobbyToolUtil;
  }
}

Hall.add('lobbyToolUtil', lobbyToolUtil);
