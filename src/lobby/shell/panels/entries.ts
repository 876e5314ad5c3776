import * as activities from '#lobby/features/activities/index';
import * as contests from '#lobby/features/contests/index';
import * as exchange from '#lobby/features/exchange/index';
import * as games from '#lobby/features/games/index';
import * as inventory from '#lobby/features/inventory/index';
import * as profile from '#lobby/features/profile/index';
import * as rooms from '#lobby/features/rooms/index';
import * as season from '#lobby/features/season/index';
import * as shop from '#lobby/features/shop/index';

// Where each feature's entry stands. A new one needs a line here, and nothing else of the shell.

/** From the top down. */
export const leftEntries = [
  activities.newPlayerEntry,
  activities.hourAwardEntry,
  shop.monthCardEntry,
  activities.luckyBoxEntry,
  activities.playPassEntry,
  activities.comebackEntry,
  season.treasureEntry,
  activities.giftTaskEntry,
  shop.mysteryGiftEntry,
  activities.feedbackAwardEntry,
  activities.infiniteGoldEntry,
  games.guideEntry,
  contests.prizeMatchEntry,
  games.fishingEntry,
] as const;

/** The offers of the day, then the services. The collection edition has the customer service at the bottom. */
export const topEntries = (isCollection = false) =>
  [
    profile.passwordEntry,
    shop.firstChargeEntry,
    shop.daySaleEntry,
    activities.shakeEntry,
    activities.noticeEntry,
    ...(isCollection ? [] : [profile.serviceEntry]),
    profile.mailEntry,
    profile.settingsEntry,
  ] as const;

/** Only the collection edition's battle pass calls for attention. */
const callingPass = { ...season.battlePassEntry, calls: true };

export const bottomEntries = (isCollection = false) =>
  [
    shop.shopEntry,
    inventory.bagEntry,
    activities.taskEntry,
    activities.activityEntry,
    activities.welfareEntry,
    rooms.friendsEntry,
    inventory.roleEntry,
    isCollection ? callingPass : season.battlePassEntry,
    exchange.exchangeEntry,
    ...(isCollection ? [profile.serviceEntry] : []),
  ] as const;
