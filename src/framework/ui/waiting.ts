import { pfbm } from './pfbm';

/** Shows the player that something is on its way, for so many seconds at most. */
export function showWaiting(text: string, seconds?: number): void {
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', text, seconds).autoTop();
}

/** A wait that does not dim the screen. */
export function showClearWaiting(text: string, seconds?: number): void {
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
