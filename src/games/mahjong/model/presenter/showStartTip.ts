import { SceneName } from '#framework/config/sceneName';
import { ui } from '../bus';

/** Below the dice and the joker, which come while it is read. */
const TIP_Y = -166;

/** A toast at the start of a hand. */
export function showStartTip(text: string): void {
  ui.async()
    .ui('messageSimpleBox', '', SceneName.hall)
    .show()
    .callFun('setContent', text, undefined, TIP_Y)
    .autoTop();
}
