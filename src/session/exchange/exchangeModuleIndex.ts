export { ExchangeManager } from './exchangeManager';
export { exchangeModule } from './exchangeModule';
