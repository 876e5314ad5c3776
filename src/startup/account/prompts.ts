import { SceneName } from '#framework/config/index';
import { pfbm } from '#framework/ui/pfbm';

// The login scene has boxes of its own, which the lobby's would otherwise stand in for once they are loaded.

export function showMessage(text: string): void {
  pfbm
    .async()
    .ui('messageBox1', '', SceneName.loading)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', text)
    .autoTop();
}

export function showWaiting(text: string): void {
  pfbm.async().ui('waitingLayer', '', SceneName.loading).show().callFun('onResetText', text).autoTop();
}

export function hideWaiting(): void {
  pfbm.async().ui('waitingLayer', '', SceneName.loading).hide();
}
