import { afterEach, beforeEach, expect, it } from 'vitest';
import { Srs } from '#framework/config/servers';
import type { Message } from '#net/messages/Message';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { LoginType, UserType } from '../login/codes';
import { answerOf, TestGateway, until, useGateway } from '../login/gateway.fixture';
import { LoginManager } from '../login/LoginManager';
import { ExchangeComp } from './exchangeComp';
import { ExchangeManager } from './exchangeModuleIndex';

const {
  CheckAct,
  ReqExchangeInfo,
  ReqPlayerConnect,
  RespConnectInfo,
  RespExchangeHistroy,
  RespExchangeInfo,
  RespRankList,
} = ExchangeProtocol;

const lobby = useGateway();
const exchange = ExchangeManager.getInstance('exchange');
const record = { nGameLobbyId: 42108, nChannelid: 10017101, ucClienttype: 2, nGameId: 1600, ucType: 1 };

let service: TestGateway;
let asked: Message[];
let answers: unknown[][];

beforeEach(async () => {
  asked = [];
  answers = [];
  service = new TestGateway();
  service.onMessage = message => {
    asked.push(message);
    if (message instanceof ReqPlayerConnect) service.link.send(new RespConnectInfo());
    if (message instanceof CheckAct) service.link.send(message);
    if (message instanceof ReqExchangeInfo)
      for (const nID of message.nID)
        service.link.send(new RespExchangeInfo({ nID, nDiscount: nID % 2 && 80 }));
  };
  await service.open();
  Srs.exchangeSrs = service.url;
  openShop();
  await connected();
});

afterEach(async () => {
  exchange.close();
  await service.close();
});

function openShop() {
  ExchangeManager.getInstance().onHandleMsgNew((...answer) => answers.push(answer), null, 'ExchangeLayer');
  exchange.connectExchange(record);
}

async function connected() {
  await until(() => answers.length);
  expect(answers.splice(0)).toEqual([['respConnectInfo', expect.any(RespConnectInfo)]]);
}

it('tells of the products when all that were asked for have come', async () => {
  exchange.CheckAct({ nActive: 1 });
  exchange.ReqExchangeInfo({ nID: [4, 5, 6], nSize: 3 });
  await until(() => answers.length);
  const [[all, products], last] = answers;
  expect([all, last]).toEqual(['respAllProductInfoBack', ['resqProductInfoBack', 6]]);
  expect(products).toMatchObject({ 4: { nDiscount: 100 }, 5: { nDiscount: 80 }, 6: {} });

  service.link.send(new RespExchangeInfo({ nID: 7 }));
  await until(() => 7 in (products as object));
  expect(answers).toHaveLength(2);

  ExchangeComp.new('exchange').ReqRefreshExchangeProduct(5);
  await until(() => answers.length === 4);
  expect(answers.slice(2)).toEqual([
    ['respAllProductInfoBack', products],
    ['updeteRefreshProduct', 5],
  ]);
});

it('puts the pages of the history and of the ranking together', async () => {
  const historyPage = (...ids: number[]) =>
    new RespExchangeHistroy({
      nTotal: 3,
      nSize: ids.length,
      eHistroy: ids.map(nID => ({ nID })),
    });
  const rankPage = (nFinish: number, ...ranks: number[]) =>
    new RespRankList({ nSize: ranks.length, nFinish, nRinkInfo: ranks.map(nRank => ({ nRank })) });

  // The second request begins with an empty list.
  for (let times = 0; times < 2; times++) {
    answers = [];
    exchange.ReqExchangeHistroy({ nCount: 50 });
    exchange.ReqRankList({ nType: 1 });
    for (const page of [historyPage(1, 2), rankPage(0, 1), rankPage(0, 2), historyPage(3), rankPage(1, 3)])
      service.link.send(page);
    await until(() => answers.length === 2);
    const [[history, { eHistroy }], [ranking, { nRinkInfo }]] = answers as [
      [string, ExchangeProtocol.RespExchangeHistroy],
      [string, ExchangeProtocol.RespRankList],
    ];
    expect([history, eHistroy.map(({ nID }: { nID: number }) => nID)]).toEqual([
      'respExchangeHistroy',
      [1, 2, 3],
    ]);
    expect([ranking, nRinkInfo.map(({ nRank }: { nRank: number }) => nRank)]).toEqual([
      'respRankList',
      [1, 2, 3],
    ]);
  }
});

it('comes back with the lobby after a lost network, and connects as before', async () => {
  await answerOf(done =>
    LoginManager.getInstance().login(LoginType.account, { account: '', psw: '' }, done, UserType.identify),
  );
  // The lobby's login renews the open link, too.
  await connected();
  lobby.gateway.link.drop();
  service.link.drop();
  await connected();
  const connects = asked.filter(message => message instanceof ReqPlayerConnect);
  expect(connects).toHaveLength(3);
  for (const each of connects) expect(each).toMatchObject(record);
  expect(service.logins.map(({ usertype }) => usertype)).toEqual([7, 7, 7]);
});

it('asks nothing while the shop is closed, and opens again', async () => {
  exchange.close();
  expect(exchange.isLink()).toBe(false);
  exchange.ReqExchangeProps();
  // Nobody listens any more.
  exchange.HandleMsg('resqProductInfoBack', 1);
  openShop();
  await connected();
  exchange.ReqExchangeInfo({ nID: [1], nSize: 1 });
  await until(() => answers.length);
  expect(answers[0]).toMatchObject(['respAllProductInfoBack', { 1: {} }]);
  expect(asked.map(message => message.constructor.name)).toEqual([
    'ReqPlayerConnect',
    'ReqPlayerConnect',
    'ReqExchangeInfo',
  ]);
});
