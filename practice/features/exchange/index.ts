import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { type Answers, on } from '../../gateway/answers';
import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import { listed, propsOf } from '../../gateway/props';
import type { World } from '../../gateway/World';
import { type Product, products } from './products';
import { buy, ranking, salesIn, soldOf } from './sales';

const {
  CheckAct,
  ReqExchange,
  ReqExchangeHistroy,
  ReqExchangeInfo,
  ReqExchangeProps,
  ReqPlayerConnect,
  ReqRankList,
  RespConnectInfo,
  RespConnectInfoEx,
  RespExchange,
  RespExchangeHistroy,
  RespExchangeInfo,
  RespExchangeProps,
  RespRankList,
} = ExchangeProtocol;

const { TP_COUNT_MONTH, TP_HOT_MONTH, TP_HOT_WEEK } = ReqRankList.ENUM.TYPE;

const describe = (product: Product, world: World) =>
  new RespExchangeInfo({
    nID: product.id,
    szName: product.name,
    szDesc: product.name,
    nType: product.type,
    nUsePid: product.currency,
    nUseCnt: product.price,
    nPrice: product.price,
    nDiscount: 100,
    nTotalCnt: product.total,
    nGrabCnt: soldOf(world, product),
    nMaxCnt: product.most,
    szData: 'daylimit=0;dayexccnt=0;',
  });

/** The prize exchange: what there is to have for coupons, and who has had what. */
const answers: Answers = [
  on(ReqPlayerConnect, ({ nAskid, ucType }) => {
    const nSize = products.length;
    const ids = { nTreasureID: products.map(({ id }) => id), nIDType: products.map(({ type }) => type) };
    return [
      new RespConnectInfoEx({ nAskid, ucType, nSize, nPrice: products.map(({ price }) => price) }),
      new RespConnectInfo({ nAskid, ucType, nSize, ...ids }),
    ];
  }),
  on(CheckAct, message => message),

  // One answer for each product that exists.
  on(ReqExchangeInfo, ({ nID }, { world }) =>
    products.filter(({ id }) => nID.includes(id)).map(product => describe(product, world)),
  ),
  on(ReqExchange, ({ nCnt, nID }, { player, world }) => {
    const product = products.find(({ id }) => id === nID);
    const ucFlag = RespExchange.ENUM.TYPE[buy(world, player, nCnt, product)];
    return new RespExchange({ nID, ucFlag, szMsg: RespExchange.MSG[ucFlag] ?? '兑换成功' });
  }),
  on(ReqExchangeProps, ({ nAskid }, { player }) => {
    const owned = listed(propsOf(player).counted);
    const pairs = { propid: owned.map(([id]) => id), propcnt: owned.map(([, count]) => count) };
    return new RespExchangeProps({ nAskid, exptime: 0, nSize: owned.length, ...pairs });
  }),

  on(ReqExchangeHistroy, ({ nCount, nExcType, nType }, { player, world }) => {
    const eHistroy = salesIn(world)
      .filter(sale => sale.player === player)
      .slice(0, nCount)
      .map(({ count, product, time }) => ({
        nID: product.id,
        szName: product.name,
        szUrl: '',
        szNick: player.nickname,
        nStart: time,
        nCnt: count,
        ucSelf: 1,
        szData: '',
        nState: 0,
        nType: product.type,
      }));
    const nSize = eHistroy.length;
    return new RespExchangeHistroy({ nTotal: nSize, nSize, nExcType, nType, eHistroy });
  }),
  on(ReqRankList, ({ nAskid, nRank, nSize, nType }, { player, world }) => {
    const by = nType === TP_HOT_WEEK || nType === TP_HOT_MONTH ? 'product' : 'player';
    const days = nType === TP_COUNT_MONTH || nType === TP_HOT_MONTH ? 30 : 7;
    const all = ranking(world, by, world.clock.now() - days * DAY);
    const nRinkInfo = all.slice(nRank, nRank + nSize).map((sale, i) => ({
      nRank: nRank + i + 1,
      szNick: sale.player.nickname,
      szName: sale.product.name,
      szUrl: '',
      nPrice: sale.product.price,
      nCount: sale.count,
      ucSelf: Number(sale.player === player),
    }));
    const nFinish = RespRankList.ENUM.FLAG.FG_END;
    return new RespRankList({
      nAskid,
      nType,
      nTotal: all.length,
      nSize: nRinkInfo.length,
      nRinkInfo,
      nFinish,
    });
  }),
];

export const exchange: Feature = { answers: { exchange: answers } };
