/*
 * Shows and hides the one waiting layer, and keeps the text for a lost network.
 */
import { pfbm } from '#framework/ui/pfbm';

export const NO_NETWORK = '网络出现波动,请点击确认后重新登录!';

export function showWaiting(text: string, seconds?: number): void {
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', text, seconds).autoTop();
}

export function hideWaiting(): void {
  pfbm.async().ui('waitingLayer').hide();
}
