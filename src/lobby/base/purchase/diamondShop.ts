import { HallData } from '../data/hallData';
import { StoreConfig } from './storeConfig';

/** The first purchase of diamonds brings twice as many. */
export const isFirstOfferOpen = (): boolean => HallData.getLobbyUserAwardInfo().nFiveSale === 0;

export const diamondShop = (): number =>
  isFirstOfferOpen() ? StoreConfig.lobbyZuanshiFirstShop : StoreConfig.lobbyZuanshiShop;
