import { COUPON } from '#lobby/features/exchange/model/product';
import * as ExchangeProtocol from '#net/services/exchangeMessages';
import { type Answers, on } from '../../gateway/answers';
import { nextMonthStart } from '../../gateway/calendar';
import { answerOnce } from '../../gateway/claims';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { countOf, propsOf } from '../../gateway/props';
import { addressPages } from './address';
import { boardOf } from './boards';
import { progressOf } from './deliveries';
import { countsOf, renewSale, saleEndOf, salesIn } from './ledger';
import { type Product, products } from './products';
import { buy } from './sales';
import { usagePages } from './usagePages';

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

const EXPIRING_COUPONS = 120;

function describe(product: Product, player: Player) {
  const { daylimit, total, platform, isCard } = product;
  const { sold, dayexccnt, exccnt } = countsOf(player, product);
  const terms = {
    daylimit,
    dayexccnt,
    total,
    exccnt,
    isMembershipcard: platform && `'${platform}'`,
    isMobileCardSecret: isCard && 1,
  };
  return new RespExchangeInfo({
    nID: product.id,
    szName: product.name,
    szDesc: product.desc,
    szUrl: product.picture,
    nType: product.type,
    nFlag: product.badge,
    nUsePid: product.currency,
    nUseCnt: product.price,
    nPrice: product.price,
    nDiscount: product.discount,
    nEnd: saleEndOf(player.world, product),
    nTotalCnt: product.stock,
    nGrabCnt: sold,
    nMaxCnt: product.most,
    szData: Object.entries(terms)
      .flatMap(([key, value]) => (value === undefined ? [] : `${key}=${value}`))
      .join(';'),
  });
}

const answers: Answers = [
  on(ReqPlayerConnect, ({ nAskid, ucType }, { world }) => {
    renewSale(world);
    const nSize = products.length;
    const ids = { nTreasureID: products.map(({ id }) => id), nIDType: products.map(({ type }) => type) };
    return [
      new RespConnectInfoEx({ nAskid, ucType, nSize, nPrice: products.map(({ price }) => price) }),
      new RespConnectInfo({ nAskid, ucType, nSize, ...ids }),
    ];
  }),
  on(CheckAct, message => message),

  // One answer for each product that exists.
  on(ReqExchangeInfo, ({ nID }, { player }) =>
    products.filter(({ id }) => nID.includes(id)).map(product => describe(product, player)),
  ),
  on(ReqExchange, ({ nCnt, nID, reqid, szPhone }, { player }) => {
    const product = products.find(({ id }) => id === nID);
    const result = answerOnce(player, reqid, () => (product ? buy(player, product, nCnt, szPhone) : 'OTHER'));
    const ucFlag = RespExchange.ENUM.TYPE[result];
    return new RespExchange({ nID, ucFlag, szMsg: RespExchange.MSG[ucFlag] ?? '兑换成功' });
  }),
  on(ReqExchangeProps, ({ nAskid }, { player, world }) => {
    const count = Math.min(EXPIRING_COUPONS, countOf(propsOf(player), COUPON));
    const exptime = nextMonthStart(world.clock.now()) - 1;
    return new RespExchangeProps({ nAskid, exptime, nSize: 1, propid: [COUPON], propcnt: [count] });
  }),

  on(ReqExchangeHistroy, ({ nCount, nExcType, nType }, { player, world }) => {
    const eHistroy = salesIn(world)
      .filter(sale => sale.player === player)
      .slice(0, nCount)
      .map(sale => ({
        nID: sale.product.id,
        szName: sale.product.name,
        szUrl: sale.product.picture,
        szNick: player.nickname,
        nStart: sale.time,
        nCnt: sale.count,
        ucSelf: 1,
        nType: sale.product.type,
        ...progressOf(sale, world.clock.now()),
      }));
    const nSize = eHistroy.length;
    return new RespExchangeHistroy({ nTotal: nSize, nSize, nExcType, nType, eHistroy });
  }),
  on(ReqRankList, ({ nAskid, nRank, nSize, nType }, { player }) => {
    const all = boardOf(player, nType);
    const nRinkInfo = all.slice(nRank, nRank + nSize).map((line, i) => ({
      nRank: nRank + i + 1,
      szNick: line.nickname,
      szName: line.product.name,
      szUrl: line.product.picture,
      nPrice: line.product.price,
      nCount: line.count,
      ucSelf: Number(line.player === player),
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

/** The prize exchange: what there is to have for coupons, and who has had what. */
export const exchange: Feature = {
  answers: { exchange: answers },
  pages: { ...addressPages, ...usagePages },
};
