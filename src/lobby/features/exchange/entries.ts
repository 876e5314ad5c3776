import { TK_ID } from '#framework/analytics/ids';
import { Srs } from '#framework/config/servers';
import { isAndroidGW, isHuaWei, isSkAppStore, isTPMJWeChatMode } from '#framework/util/builds';
import { HallData } from '#lobby/base/data/hallData';
import type { Entry } from '#lobby/base/entries/entry';
import { LOADING } from '#lobby/base/entries/way';

/** The prize exchange, which only some builds offer. */
export const exchangeEntry = {
  name: 'exchangeNode',
  text: '兑换',
  icon: 'ticket',
  opens: {
    screen: 'ExchangeLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_FULISTORE, '福利商城'],
    wait: LOADING,
  },
  start(tile) {
    const isOffered =
      !!Srs.exchangeSrs && (isHuaWei() || (!isTPMJWeChatMode() && (isSkAppStore() || isAndroidGW())));
    tile.show(isOffered);
    HallData.setExchangeShowVisivle(isOffered);
  },
} satisfies Entry;
