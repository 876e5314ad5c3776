import { COUPON } from '#lobby/features/exchange/model/product';
import * as ExchangeProtocol from '#net/services/exchangeMessages';
import { type Answers, on } from '../../gateway/answers';
import { nextMonthStart } from '../../gateway/calendar';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { nameOf } from '../contests/common/board';
import { addressPages } from './address';
import { boardOf } from './boards';
import { progressOf } from './deliveries';
import { endingCoupons } from './expiry';
import { countsOf, ledgerOf, type Purchase, purchasesOf, renewSale, saleEndOf } from './ledger';
import { type Product, products, productWithId } from './products';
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

/** As the buyer's records list it. */
function entryFor(purchase: Purchase, { nickname, world }: Player) {
  const product = productWithId(purchase.productId);
  if (!product) return [];
  return {
    nID: product.id,
    szName: product.name,
    szUrl: product.picture,
    szNick: nickname,
    nStart: purchase.time,
    nCnt: purchase.count,
    ucSelf: 1,
    nType: product.type,
    ...progressOf(purchase, world.clock.now()),
  };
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
    const product = productWithId(nID);
    const ucFlag = RespExchange.ENUM.TYPE[product ? buy(player, product, nCnt, szPhone, reqid) : 'OTHER'];
    return new RespExchange({ nID, ucFlag, szMsg: RespExchange.MSG[ucFlag] ?? '兑换成功' });
  }),
  on(ReqExchangeProps, ({ nAskid }, { player, world }) => {
    const { count, end } = endingCoupons(player);
    // The client says of them that they end this month.
    const propcnt = [end > nextMonthStart(world.clock.now()) ? 0 : count];
    return new RespExchangeProps({ nAskid, exptime: end - 1, nSize: 1, propid: [COUPON], propcnt });
  }),

  on(ReqExchangeHistroy, ({ nCount, nExcType, nType }, { player }) => {
    const newest = [...purchasesOf(player)].reverse().slice(0, nCount);
    const eHistroy = newest.flatMap(purchase => entryFor(purchase, player));
    const nSize = eHistroy.length;
    return new RespExchangeHistroy({ nTotal: nSize, nSize, nExcType, nType, eHistroy });
  }),
  on(ReqRankList, ({ nAskid, nRank, nSize, nType }, { player, world }) => {
    const all = boardOf(world, nType);
    const nRinkInfo = all.slice(nRank, nRank + nSize).map((line, i) => ({
      nRank: nRank + i + 1,
      szNick: nameOf(line, world),
      szName: line.product.name,
      szUrl: line.product.picture,
      nPrice: line.product.price,
      nCount: line.count,
      ucSelf: Number(line.numid === player.numid),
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
  start(world) {
    ledgerOf(world);
    // His bag is not to show what has ended.
    world.notices.loggingIn.on(({ player }) => void endingCoupons(player));
  },
  answers: { exchange: answers },
  pages: { ...addressPages, ...usagePages },
};
