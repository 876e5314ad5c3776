import './chargeMQTypeConfig';

export { diamondCost, diamondPrice, PayMode } from '#platform/payment/product';
export { ChargeItemType as ProductItemList } from '../tools/chargeItems';
export * from './buy';
export * from './buyForDiamonds';
export { noteDelivery } from './deliveries';
export * from './diamondShop';
export * from './exchange';
export * from './goods';
export * from './recountTasks';
export { refreshPurse } from './refreshPurse';
export * from './storeConfig';
export { TOO_FAST } from './till';
