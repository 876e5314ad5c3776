export { PayMode } from '../data/payMode';
export { ChargeItemType as ProductItemList } from '../tools/chargeItems';
export * from './buy';
export * from './diamondShop';
export * from './exchange';
export * from './goods';
export * from './recountTasks';
export * from './refreshPurse';
export * from './storeConfig';
