/*
 * Handles the buttons of both demo scenes. It keeps no state of its own, but asks the sound player
 * and the current scene what to do next.
 */
import { Component, component, fields, getScene, Label, setSounds } from '#engine';
import { sound } from '#framework/sound/sound';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { lake } from '#lobby/base/data/music';

const MUSIC = 'res/sound/Public/lobbyMusic';

// Ties the path to its music as the module loads, before onBtnMusic can ask for it.
setSounds([[MUSIC, lake]]);

/** Opens, stacks and closes screens by their names, plays sound and switches scenes. */
@component('DemoScene')
export class DemoScene extends fields(Component, { sceneName: Label }) {
  override onLoad(): void {
    this.sceneName.text = `场景 ${getScene()?.name}`;
  }

  /**
   * `ui` is the `data` of the button that was touched.
   */
  onBtnOpen(_touch: unknown, ui: UIName): void {
    sound.playEffect('res/sound/Public/button', false, 'demo');
    pfbm.async().ui(ui).show().autoTop();
  }

  onBtnStack(): void {
    pfbm.async().ui('demoSetting').show().autoTop().ui('demoMessage').show().autoTop();
  }

  onBtnMusic(): void {
    if (sound.isMusicPlaying()) sound.stopMusic();
    else sound.playMusic(MUSIC, true, 'demo');
  }

  onBtnSwitch(): void {
    // From `demo` to `demo2`, and from any other scene to `demo`.
    Util.loadScene(getScene()?.name === 'demo' ? 'demo2' : 'demo');
  }
}
