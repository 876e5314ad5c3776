import type { Component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { GameConfig } from '#framework/config/gameConfig';
import { SceneName } from '#framework/config/sceneName';
import { dealNickName } from '#framework/format/names';
import { Util } from '#framework/util';
import { insist } from '#session/links/insist';
import { LoginManager, UserData } from '#session/login/index';
import { reportLogin } from '#session/login/reportLogin';
import { hideWaiting, loginAnswered, offerRetry } from '../account/prompts';
import { reqChangeUserNickName } from './nickname';

/** By player: the folder with the pictures of the wallpaper that he has chosen. */
const WALLPAPER = 'ZW_LOBBY_STROESCENEBG_BIZHI_PATH';

const LONGEST_NAME = 10;

/** Seconds until the lobby is asked for again when something of it could not be fetched. */
const NEXT_TRY = 2;
/** So many attempts later the player is told. */
const TRIES = 5;

/** The login view. */
interface View extends Component {
  hideButtons(): void;
  setProgress(part: number): void;
  /** When it began to load the lobby; 0 if it never did. */
  _startTime: number;
  /** What the lobby consists of. */
  readonly lists: { bundleNames: string[] };
}

/** Asks for the player's gold. With the answer the lobby opens. */
export function updateRich(view: View): void {
  insist({
    ask: heard => LoginManager.getInstance().reqCurrencyInfo(GameConfig.gameid, heard),
    answer() {
      enterHallCB(view);
      const time = view._startTime && Date.now() - view._startTime;
      reportLogin(TK_ID.ZW_TK_EVENT_TO_GOLOBBY, '获取玩家财富值成功并准备进入大厅', { time });
    },
    isOver: () => !view.isValid,
  });
}

function enterHallCB(view: View): void {
  loginAnswered();
  UserData.firstLogin = true;
  if (UserData.wx_authorize) reqChangeUserNickName(dealNickName(UserData.wx_username, LONGEST_NAME));
  clearAndGoToHallScene(view);
}

function clearAndGoToHallScene(view: View): void {
  view.unschedule();
  // A login that began now would find the lobby open for the player before.
  view.hideButtons();
  view.setProgress(1);
  const enter = () => openHall(view, TRIES);
  const wallpaper = Util.readLocalDataByNumid(UserData.numid, WALLPAPER, '');
  if (wallpaper) BundleUtil.loadDir(SceneName.hall, wallpaper, 'frame', null, enter);
  else enter();
}

/** First loads again what the start could not. */
function openHall(view: View, tries: number): void {
  const missing = view.lists.bundleNames.filter(name => !BundleUtil.usableBundle(name));
  const failed = () => {
    if (tries > 1) return view.scheduleOnce(() => openHall(view, tries - 1), NEXT_TRY);
    hideWaiting();
    offerRetry('大厅加载失败，请检查网络后重试。', () => openHall(view, TRIES));
  };
  const enter = () => {
    if (!view.isValid) return;
    if (!BundleUtil.usableBundle(SceneName.hall)) failed();
    else Util.loadScene(SceneName.hall, error => error && view.isValid && failed());
  };
  if (missing.length) Util.loadBundles(missing, null, enter);
  else enter();
}
