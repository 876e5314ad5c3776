import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import type { Awards } from '#lobby/base/boxes/awards';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { showMsg } from '#lobby/base/boxes/showMsg';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { CLAIMING } from '#lobby/base/tasks/taskAwards';

/** A step on the new player's way, for the analytics. */
export const reportStep = (step: string): void =>
  analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_NEWUSERGIFT, {
    newusergift_click: step,
  });

/** A tap that claims. It answers the callback for the request. */
export function claiming(): typeof showMsg {
  playClick();
  showWaiting(CLAIMING);
  return showMsg;
}

export function showAwardBox(awards: Awards, closed?: Callback): void {
  showAwards(awards, closed);
  refreshPurse();
}
