export * from './cards/monthCardController';
export * from './entries/offers';
export * from './entries/store';
export * from './offers/daily/daySaleChargeController';
export * from './offers/mystery/mysteriousGiftController';
export * from './specials/shopTeHuiController';
export * from './vip/vipInfoConfig';
export { askVip } from './vip/vipRecord';
