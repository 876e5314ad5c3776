import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';

/** Asks above everything. A refusal changes nothing. */
export function askPlayer(text: string, onYes: () => void): void {
  pfbm
    .async()
    .ui('messageBox2', '', SceneName.loading)
    .show()
    .callFun(['MessageBoxLayer'], 'setContent', text, onYes)
    .autoTop();
}
