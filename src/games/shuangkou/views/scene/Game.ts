import { component } from '#engine';
import { CefUtil } from '#framework/bridges/cefUtil';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { DesktopEntry } from '#games/common/model/scene/DesktopEntry';
import { tell } from '../../model/bus';
import { playEffect, SoundConfig } from '../../model/SoundConfig';

@activeUIEmit
@component('Game_42038')
export class Game extends DesktopEntry {
  /** The card table has nothing behind these buttons. */
  protected takeToolBar(): void {
    const click = () => playEffect(SoundConfig.click);
    CefUtil.listenCefHelp(click);
    CefUtil.listenCefSetting(click);
    CefUtil.listenCefReport(click);
  }

  protected openTable(): void {
    CefUtil.loadFinish();
    tell('vqsq', 'setLayer');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    game_42038: Game;
  }
}
