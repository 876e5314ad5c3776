export { pushDelivery } from './deliveries';
export * from './grant';
export * from './items';
export { type Goods, type OrderExt, readOrderExt, sell } from './sell';
