import { TK_ID } from '#framework/analytics/ids';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { LOADING, open, tap, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyPropController } from '#lobby/base/props/index';
import { onArrival } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { keepAsking } from '#session/links/keepAsking';
import { eachDay } from '#session/newDay';
import type { CardPage } from '../cards/cardPage';
import { monthCardController } from '../cards/monthCardController';
import { daySaleChargeController } from '../offers/daily/daySaleChargeController';
import { type MysteriousGift, mysteriousGiftController } from '../offers/mystery/mysteriousGiftController';

/** Seconds. */
const FIRST_CHARGE_AFTER = 0.8;

export const firstChargeEntry = {
  name: 'firstChargeNode',
  text: '首充',
  icon: picture('ingots'),
  opens: { screen: 'firstChargeLayer', sells: true },
  start(tile) {
    const popUp = () => lobbyPopUpController.addPopLayer('firstChargeLayer');
    lobbyPropController.follow(tile, {
      NormalPropInfo() {
        const isOffered = HallData.getUserIsFisrtCharge();
        tile.show(isOffered);
        if (isOffered) tile.offerOnce(() => tile.panel.scheduleOnce(popUp, FIRST_CHARGE_AFTER));
      },
    });
  },
  hears: tile => ({ onFirstChargeBtn: (): void => tile.tap() }),
} satisfies Entry;

export const daySaleEntry = {
  name: 'daySaleChargeNode',
  text: '特惠',
  icon: picture('sale'),
  isAlways: true,
  opens: {
    screen: 'daySaleCharge',
    event: [TK_ID.ZW_TK_EVENT_BTN_DAYSALE_CHARGE_BTN, '点击每日特惠礼包按钮'],
  },
  start(tile) {
    daySaleChargeController.getRedInfo(({ code }) => {
      if (code === 0 && tile.isValid) lobbyPopUpController.addPopLayer('daySaleCharge');
    });
  },
  hears: tile => ({ onDayChargeBtn: (): void => tile.tap() }),
} satisfies Entry;

const cards = { screen: 'monthCardLayer', wait: LOADING } satisfies Way;

/** The cards for a week or a month. */
export const monthCardEntry = {
  name: 'monthCard',
  text: '月卡',
  icon: 'calendar',
  isAlways: true,
  dot: 'redMonthCardNode',
  calls: true,
  opens(tile) {
    tap(cards);
    showWaiting(cards.wait);
    monthCardController.getActivePageInfo(1, code => {
      if (code === 0 && tile.isValid) return void open(cards);
      hideWaiting();
      if (tile.isValid) showMessage();
    });
  },
  start(tile) {
    monthCardController.follow(tile, { getActivePageInfo: page => tile.showDot(hasNews(page)) });
    eachDay(tile, () => monthCardController.getActivePageInfo(0));
  },
  hears: tile => ({ onMonthCardBtn: (): void => tile.tap() }),
} satisfies Entry;

/** The player has neither card yet, or a reward waits. */
function hasNews({ monthCard, weekCard }: CardPage): boolean {
  if (!monthCard || !weekCard) return false;
  const both = [monthCard, weekCard];
  return both.every(({ isBuy }) => isBuy === 0) || both.some(({ redDot }) => redDot !== 0);
}

export const mysteryGiftEntry = {
  name: 'mysteriousGiftNode',
  text: '神秘',
  icon: picture('mystery'),
  opens: { screen: 'mysteriousGiftLayer', isSilent: true, moves: true },
  start(tile) {
    lobbyAwardController.follow(tile, {
      respIsBuyMysteriousGift: reply => (readFlagged(reply).flag === 0 ? askForGift(tile) : tile.show(false)),
    });
    onArrival(tile, mysteriousGiftController.askAnew);
  },
  hears: tile => ({ hideMysteriousGiftBtn: (): void => tile.show(false) }),
} satisfies Entry;

function askForGift(tile: EntryTile): void {
  const show = (gift: MysteriousGift) => {
    const isOffered = tile.isValid && mysteriousGiftController.isValidTime(gift);
    tile.show(isOffered);
    if (isOffered) lobbyPopUpController.addPopLayer('mysteriousGiftLayer');
  };
  keepAsking(tile, () => mysteriousGiftController.getActInfo(show, true));
}
