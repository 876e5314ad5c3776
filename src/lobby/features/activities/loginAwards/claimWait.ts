import { pfbm } from '#framework/ui/pfbm';

/** A wait that leaves the award in sight. */
export function showClaimWait(): void {
  pfbm.async().ui('waitingLayer').show().callFun('onResetText', '加载中').callFun('onOpacityBG', 0).autoTop();
}
