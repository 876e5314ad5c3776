import './chargeMQTypeConfig';

export { diamondCost, diamondPrice, PayMode } from '#platform/payment/product';
export { ChargeItemType as ProductItemList } from '../tools/chargeItems';
export * from './buy';
export * from './buyForDiamonds';
export * from './diamondShop';
export * from './exchange';
export * from './goods';
export { endOrder, isOnItsWay, noteDelivery, recallOrders } from './orders';
export * from './recountTasks';
export { refreshPurse } from './refreshPurse';
export * from './spend';
export * from './storeConfig';
export { isTillTaken, NO_ANSWER, TOO_FAST } from './till';
