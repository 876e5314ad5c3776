import type { Component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { GameConfig } from '#framework/config/gameConfig';
import { SceneName } from '#framework/config/sceneName';
import { dealNickName } from '#framework/format/names';
import { Util } from '#framework/util';
import { LoginManager, UserData } from '#session/login/index';
import { reportLogin } from '#session/login/reportLogin';
import { reqChangeUserNickName } from './nickname';

/** By player: the folder with the pictures of the wallpaper that he has chosen. */
const WALLPAPER = 'ZW_LOBBY_STROESCENEBG_BIZHI_PATH';

const LONGEST_NAME = 10;

/** Seconds until the lobby's scene is asked for again when its code or art could not be fetched. */
const NEXT_TRY = 2;

/** The login view, and when it began to load the lobby; 0 if it never did. */
type View = Component & { _startTime: number };

/** Asks for the player's gold. With the answer the lobby opens. */
export function updateRich(view: View): void {
  LoginManager.getInstance().reqCurrencyInfo(GameConfig.gameid, () => {
    enterHallCB(view);
    const time = view._startTime && Date.now() - view._startTime;
    reportLogin(TK_ID.ZW_TK_EVENT_TO_GOLOBBY, '获取玩家财富值成功并准备进入大厅', { time });
  });
}

function enterHallCB(view: View): void {
  UserData.firstLogin = true;
  if (UserData.wx_authorize) reqChangeUserNickName(dealNickName(UserData.wx_username, LONGEST_NAME));
  clearAndGoToHallScene(view);
}

function clearAndGoToHallScene(view: View): void {
  view.unschedule();
  const enter = (): void =>
    void Util.loadScene(SceneName.hall, error => error && view.scheduleOnce(enter, NEXT_TRY));
  const wallpaper = Util.readLocalDataByNumid(UserData.numid, WALLPAPER, '');
  if (wallpaper) BundleUtil.loadDir(SceneName.hall, wallpaper, 'frame', null, enter);
  else enter();
}
