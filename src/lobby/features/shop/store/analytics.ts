import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';

/** The shop's name in the analytics of goods. */
export const SHOP_NAME = '商城';

export const reportShown = (what: string): void =>
  analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_SHOP_CLICK, {
    shop_event_click: what,
  });
