import { GlobalData } from '#framework/config/globalData';
import { GameConfig } from '#framework/config/index';
import { ExchangeManager } from '#session/exchange/exchangeModuleIndex';
import { UserData } from '#session/userData';
import { currencyNames } from './product';

export const exchangeLink = ExchangeManager.getInstance('exchange');

/** How this client names itself to the service. */
const client = { ucClienttype: 2, nOsver: 10000 };

export function openLink(): void {
  const shop = { nGameLobbyId: 42108, nGameId: 1600, ucType: 1 };
  exchangeLink.connectExchange({ ...client, ...shop, nAskid: 1, nChannelid: GameConfig.channelid });
}

/** `szPhone` is the account of a membership. */
export function redeem(nID: number, nCnt: number, szPhone: string): void {
  const { nickname: szName = '', headUrl: szHead = '' } = UserData;
  exchangeLink.ReqToExchange({
    ...client,
    nID,
    nCnt,
    szPhone,
    szName,
    szHead,
    nChannelid: GlobalData.channelid,
  });
}

export const balanceOf = (currency: number): number =>
  (currencyNames[currency] && UserData.getPropInfo(currency)?.count) || 0;
