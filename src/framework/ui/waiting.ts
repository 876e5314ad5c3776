import { pfbm } from './pfbm';

/** Counts the waits, for there is one layer for all. */
let latest = 0;

/** Shows the player that something is on its way, for so many seconds at most. Gives the way to hide this wait alone. */
export function showWaiting(text: string, seconds?: number): () => void {
  const own = ++latest;
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', text, seconds).autoTop();
  return () => {
    if (own === latest) hideWaiting();
  };
}

/** A wait that does not dim the screen. */
export function showClearWaiting(text: string, seconds?: number): void {
  latest++;
  pfbm
    .async()
    .ui('waitingLayer')
    .show()
    .callFun('onResetText', text, seconds)
    .callFun('onOpacityBG', 0)
    .autoTop();
}

export function hideWaiting(): void {
  pfbm.async().ui('waitingLayer').hide();
}
