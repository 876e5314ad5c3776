export { ExchangeManager } from './exchangeManager';
