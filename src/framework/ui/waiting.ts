import { pfbm } from './pfbm';

/** Shows the player that something is on its way, for so many seconds at most. */
export function showWaiting(text: string, seconds?: number): void {
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', text, seconds).autoTop();
}

export function hideWaiting(): void {
  pfbm.async().ui('waitingLayer').hide();
}
