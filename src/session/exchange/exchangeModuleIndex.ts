export { featureModule as exchangeModule } from '#framework/featureModule';
export { ExchangeManager } from './exchangeManager';
