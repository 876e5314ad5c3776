import { pfbm } from '#framework/ui/pfbm';

export function showWaiting(text: string, seconds: number): void {
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', text, seconds).autoTop();
}

export function hideWaiting(): void {
  pfbm.async().ui('waitingLayer').hide();
}
