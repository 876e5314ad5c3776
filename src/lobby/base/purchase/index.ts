import './chargeMQTypeConfig';

export { diamondCost, diamondPrice, PayMode } from '#platform/payment/product';
export { ChargeItemType as ProductItemList } from '../tools/chargeItems';
export { keepFresh, onArrival, tellArrival } from './arrivals';
export * from './buy';
export * from './buyForDiamonds';
export * from './delivery';
export * from './diamondShop';
export * from './exchange';
export * from './goods';
export {
  endDelivery,
  isOnItsWay,
  noteArrival,
  noteDelivery,
  orderOf,
  unlessClaimed,
  unseenDeliveries,
} from './orders';
export { refreshPurse } from './refreshPurse';
export * from './spend';
export * from './storeConfig';
export { isTillTaken, TOO_FAST } from './till';
