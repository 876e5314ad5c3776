/*
 * Reports the opening of a bag tab through two analytics calls, with the words taken from one
 * table. The bag view opens the role tab whenever it is enabled, so opening the bag is reported as
 * well.
 */
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Tab } from './bagConfig';

/**
 * Being a `Record` over `Tab`, it will not compile when a new tab lacks its row.
 */
const reports: Record<Tab, [event: number, label: string, click: string]> = {
  Role: [TK_ID.ZW_TK_EVENT_BTN_TIPS_TAB, '点击角色页签', '1:展示角色'],
  DaoJu: [TK_ID.ZW_TK_EVENT_BTN_BAG_PROP, '点击道具', '2:展示道具'],
  ZhuangBan: [TK_ID.ZW_TK_EVENT_BTN_BAG_HEAD, '点击头像框', '3:展示头像框'],
  BiZhi: [TK_ID.ZW_TK_EVENT_BTN_BAG_BG, '点击壁纸', '4:展示壁纸'],
  ZhuoBu: [TK_ID.ZW_TK_EVENT_BTN_BAG_TABLE, '点击桌布页签', '5:展示桌布'],
  CardBack: [TK_ID.ZW_TK_EVENT_BTN_BAG_CARD_TAB, '点击专属牌面页签', '6:展示牌面'],
  Tips: [TK_ID.ZW_TK_EVENT_BTN_TIPS_TAB, '点击气泡页签', '7:展示气泡'],
};

export function reportTab(tab: Tab, isSkin: boolean): void {
  const [event, label, click] = reports[tab];
  reportEvent(event, label);
  // In the skin edition the role tab sends just the first of the two reports.
  if (tab === 'Role' && isSkin) return;
  analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_BACKPACK_CLICK, {
    backpack_event_click: click,
  });
}
