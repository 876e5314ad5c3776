import { component } from '#engine';
import { CefUtil } from '#framework/bridges/cefUtil';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { DesktopEntry } from '#games/common/model/scene/DesktopEntry';
import { UserData } from '#session/userData';
import { tell, ui } from '../../model/bus';
import { isLineupRoom } from '../../model/config/RoomConfig';
import { playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';

/** The mahjong table's start inside the desktop shell. */
@activeUIEmit
@component('Game_42092')
export class Game extends DesktopEntry {
  /** The shell need not wait for the tiles. */
  override start(): void {
    CefUtil.loadFinish();
  }

  protected takeToolBar(): void {
    CefUtil.listenCefHelp(() => ui.async().ui('helpLayer').show().autoTop());
    CefUtil.listenCefSetting(() => {
      playSound(SoundConfig.clickBtn);
      ui.async().ui('settingLayer').show().autoTop();
    });
    // The shell calls it, but this client takes no reports.
    CefUtil.listenCefReport(() => {});
  }

  protected openTable(): void {
    tell('tpmj', 'setLayer');
    if (isLineupRoom(Number(UserData.rid))) ui.async().ui('matchLayer').show().callFun('onShow');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    game_42092: Game;
  }
}
