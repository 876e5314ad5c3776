import { type Stage, sample } from '#gallery/sample';
import { noAddress } from '#lobby/base/address/address';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { exchangeChannel } from '#session/exchange/exchangeChannel';
import type { Product } from '#session/exchange/products';
import { UserData } from '#session/userData';
import { exchangeData } from './model/exchangeController';
import { exchangeLink } from './model/link';
import { COUPON } from './model/product';
import { productWith } from './products.fixture';
import { ExchangeDebrisTips } from './purchase/ExchangeDebrisTipsScreen';
import { ExchangeProductInfo } from './purchase/exchangeProductInfo';
import { ExchangeHistroyEMS } from './records/ExchangeHistroyEMSScreen';
import { ExchangeHistroyJD } from './records/ExchangeHistroyJDScreen';
import { ExchangeHistroy } from './records/ExchangeHistroyScreen';

const { RespConnectInfo, RespExchangeHistroy, RespRankList } = ExchangeProtocol;

const picture = (name: string) => `res/texture/exchange/goods-${name}`;

const goods: [name: string, picture: string, type: number, more?: Partial<Product>][] = [
  ['香米 5千克', 'rice', 10_100_010, { nFlag: 1, nTotalCnt: 36 }],
  ['电热水壶', 'kettle', 300_100_010, { nFlag: 2 }],
  ['纯棉毛巾', 'towels', 1_100_011, { nFlag: 3, nDiscount: 50, nTotalCnt: 120 }],
  ['纪念麻将', 'mahjong', 200_100_010, { nTotalCnt: 20 }],
  ['头戴耳机', 'earphones', 1_000_100_011, { nDiscount: 75 }],
  ['护肤套装', 'skincare', 20_100_010, { nTotalCnt: 0 }],
  ['梅花折扇', 'fan', 100_010],
  ['珍藏扑克', 'cards', 100_010],
  ['音乐月卡', 'music', 102_100_010, { szData: "total=2;exccnt=1;isMembershipcard='QQ'" }],
  ['50元购物卡', 'gift-card', 3_101_010, { szData: 'daylimit=3;dayexccnt=1;isMobileCardSecret=1' }],
];

const products = goods.map(([szName, name, nType, more], i) =>
  productWith({
    nID: i + 1,
    szName,
    nType,
    szUrl: picture(name),
    nUseCnt: 600 + 900 * i,
    nEnd: Date.now() / 1000 + 200_000,
    szDesc: '正品保障，购买后可在购买记录中查看进度。如有问题，请联系客服。',
    ...more,
  }),
);

function withoutLink(coupons = 15_000) {
  const { connectExchange } = exchangeLink;
  exchangeLink.connectExchange = () => {};
  UserData.propInfo = { [COUPON]: { count: coupons } };
  return () => Object.assign(exchangeLink, { connectExchange });
}

const shopAt = (...taps: string[]) => ({
  before: () => withoutLink(),
  async show({ pass, tap }: Stage) {
    const [nTreasureID, nIDType] = [products.map(({ nID }) => nID), products.map(({ nType }) => nType)];
    exchangeChannel.HandleMsg('respConnectInfo', new RespConnectInfo({ nTreasureID, nIDType }));
    for (const caption of [...taps, '']) {
      await pass(300);
      exchangeChannel.HandleMsg(
        'respAllProductInfoBack',
        Object.fromEntries(products.map(each => [each.nID, each])),
      );
      exchangeChannel.HandleMsg('resqProductInfoBack', 1);
      await pass(300);
      if (caption) await tap(caption);
    }
  },
});

export default sample('ExchangeLayer', shopAt());
export const discounts = sample('commonSkin/ExchangeLayer', shopAt('限时折扣'));
export const physical = sample('commonSkin/ExchangeLayer', shopAt('实物购买'));

/** The player can afford nothing. */
export const tooDear = sample('commonSkin/ExchangeLayer', {
  ...shopAt('Button_EnoughBox'),
  before: () => withoutLink(10),
});

export const ranks = sample('commonSkin/ExchangeLayer', {
  before: () => withoutLink(),
  async show(stage) {
    await shopAt('排行榜').show(stage);
    const nRinkInfo = products.map(({ szName, nUseCnt: nPrice }, i) => ({
      nRank: i + 1,
      szNick: '快乐的老船长',
      szName,
      nPrice,
      nCount: 60 - 5 * i,
    }));
    exchangeChannel.HandleMsg('respRankList', new RespRankList({ nType: 2, nRinkInfo }));
  },
});

export const card = sample('ExchangeProductInfo', {
  show: ({ view }) => view(ExchangeProductInfo).onExchangeTabOtherUI(products[9]),
});
export const membership = sample('commonSkin/ExchangeProductInfo', {
  show: ({ view }) => view(ExchangeProductInfo).onExchangeTabOtherUI(products[8]),
});

export const success = sample('ExchangeDebrisTips', {
  show({ view }) {
    view(ExchangeDebrisTips).onUpdateData();
    hideWaiting();
  },
});

function withAddress() {
  const region = { province: '内蒙古自治区', city: '呼和浩特市', county: '新城区' };
  exchangeData.selfInfoData = {
    ...region,
    rname: '王小明',
    mobile: '13800000000',
    addr: '幸福路8号',
    idno: '',
  };
  return () => (exchangeData.selfInfoData = { ...noAddress, idno: '' });
}

export const address = sample('SetAddress', { before: withAddress });
export const regions = sample('SetAddress', {
  async show({ pass, tap }) {
    await pass(400);
    await tap('省份');
  },
});

export const records = sample('ExchangeHistroy', {
  show({ view }) {
    const states = [
      { ...products[0], nState: 1, szData: '', nCnt: 2 },
      { ...products[1], nState: 2, szData: '{"expressnum":"KD1"}' },
      { ...products[9], nState: 3, szData: '{}' },
      { ...products[7], nState: 3, szData: '' },
    ];
    view(ExchangeHistroy).onUpdateData(
      new RespExchangeHistroy({ eHistroy: states.map(each => ({ ...each, nStart: 1_750_000_000 })) }),
    );
    hideWaiting();
  },
});

export const parcel = sample('ExchangeHistroyEMS', {
  show: ({ view }) => view(ExchangeHistroyEMS).onShowRecordEMSUI('KD202506100042'),
});
export const giftCard = sample('ExchangeHistroyJD', {
  show: ({ view }) =>
    view(ExchangeHistroyJD).onShowRecordCardUI({
      name: '50元购物卡',
      number: '6200123456789012',
      secret: '1111222233334444',
    }),
});
export const notices = sample(['ExchangeJDBox', 'ExchangeMail']);
