import { deployment } from '#framework/config/deployment';
import { GlobalData } from '#framework/config/globalData';
import { GameConfig } from '#framework/config/index';
import { TIMED_OUT } from '#framework/http/net';
import { refreshPurse } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { claim } from '#session/claims';
import { ExchangeManager } from '#session/exchange/exchangeModuleIndex';
import { UserData } from '#session/userData';
import { inThisVisit, visitState } from '#session/visit';
import { currencyNames } from './product';

export const exchangeLink = ExchangeManager.getInstance('exchange');

/** How this client names itself to the service. */
const client = { ucClienttype: 2, nOsver: 10000 };

/** After so many ms an answer counts as lost. */
const PATIENCE = 10_000;
/** Who waits for an answer, by the product: it names nothing else. */
const asked = visitState(() => ({ heard: new Map<number, (reply: Reply) => void>() }));
/** Else a prize that he has given up would be bought as soon as he looks in again. */
const GIVEN_UP = { ...TIMED_OUT, isGivenUp: true };

export function openLink(): void {
  const shop = { nGameLobbyId: 42108, nGameId: 1600, ucType: 1 };
  exchangeLink.connectExchange({ ...client, ...shop, nAskid: 1, nChannelid: GameConfig.channelid });
}

export function closeLink(): void {
  exchangeLink.close();
  for (const heard of [...asked.heard.values()]) heard(GIVEN_UP);
}

/** `szPhone` is the account of a membership. */
export function redeem(nID: number, nCnt: number, szPhone: string, answer: (reply: Reply) => void): void {
  const { nickname: szName = '', headUrl: szHead = '' } = UserData;
  const request = { ...client, nID, nCnt, szPhone, szName, szHead, nChannelid: GlobalData.channelid };
  const send = (reqid: string, heard: (reply: Reply) => void) => {
    if (!exchangeLink.isLink()) return heard(GIVEN_UP);
    const take = inThisVisit((reply: Reply) => {
      clearTimeout(lost);
      asked.heard.delete(nID);
      heard(reply);
    });
    const lost = setTimeout(take, PATIENCE, { ...TIMED_OUT });
    asked.heard.set(nID, take);
    exchangeLink.ReqToExchange(deployment.answersAgain ? { ...request, reqid } : request);
  };
  claim(`redeem ${nID} ${nCnt} ${szPhone}`, send, answer);
}

/** A refusal's code is the service's flag. */
export function onRedeemed({ nID, ucFlag, szMsg }: ExchangeProtocol.RespExchange): void {
  const code = ucFlag === ExchangeProtocol.RespExchange.ENUM.TYPE.SUCCESS ? 0 : ucFlag;
  const heard = asked.heard.get(nID);
  if (heard) heard({ code, message: szMsg });
  // He has been told to look for it later.
  else if (code === 0) refreshPurse();
}

/** A new link brings no answer to what the old one was asked. */
export function onNewLink(): void {
  for (const heard of [...asked.heard.values()]) heard({ ...TIMED_OUT });
}

export const balanceOf = (currency: number): number =>
  (currencyNames[currency] && UserData.getPropInfo(currency)?.count) || 0;
