import { pfbm } from '#framework/ui/pfbm';

/** Above the log viewer and all that it opens. */
export const HINT_HEIGHT = 999999;

export function showHint(text: string): void {
  pfbm.async().ui('messageSimpleBox').show().callFun('setContent', text, 2.5).top(HINT_HEIGHT);
}
