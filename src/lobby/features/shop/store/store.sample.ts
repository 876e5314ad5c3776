import { deployment } from '#framework/config/deployment';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { type Stage, sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { PropConfig } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { UserData } from '#session/userData';
import { Store_Coupon_Bg } from './coupons/storeCouponBg';
import { ProductPage } from './products/productPage';
import { StoreItemLayer } from './products/storeItemLayer';
import { Store_Product_Bg } from './products/storeProductBg';
import { StoreLayer } from './shell/storeLayer';
import { StoreSimpleLayer } from './small/storeSimpleLayer';

const PRICES = [3, 8, 30, 68, 128, 328, 648];
const BONUSES = [0, 0, 5, 8, 10, 12, 15];

const heaps = PRICES.map((yuan, i) => ({
  name: `${yuan}万开心豆`,
  parprice: 100 * yuan,
  ext: { jiazeng: BONUSES[i] },
}));
const gems = PRICES.slice(1).map(yuan => ({ name: `${20 * yuan}钻石`, parprice: 100 * yuan }));

const coupon = (yuan: number, days: number) => ({
  id: '1',
  realmoney: yuan,
  givemoney: yuan,
  endtime: Date.now() / 1000 + days * 86_400,
  Ext: 0,
});

function before() {
  const { skinId } = GameConfig;
  GameConfig.skinId = BaoTiLeiXingID.DVSK;
  deployment.carrierRecharge = 'https://example.com/';
  Object.assign(UserData, { sr: 128_600, yb: 360, propInfo: { 120274: { count: 1 } } });
  HallData.setLobbyUserAwardInfo({ registerTime: 1, n14Charge: 0, nFiveSale: 0 });
  return () => {
    GameConfig.skinId = skinId;
    deployment.carrierRecharge = '';
  };
}

const tab = (type: string, fill?: (stage: Stage) => void) =>
  sample('StoreLayer', {
    before,
    async show(stage) {
      stage.view(StoreLayer).onInitData({ type });
      await stage.pass(1000);
      fill?.(stage);
    },
  });

export const gold = tab('gold', ({ view }) => view(Store_Product_Bg).onList(StoreConfig.lobbyDouShop, heaps));
export const diamonds = tab('zuanshi', ({ view }) =>
  view(Store_Product_Bg).onList(StoreConfig.lobbyZuanshiFirstShop, gems),
);
export const coupons = tab('coupon', ({ view }) =>
  view(Store_Coupon_Bg).show([coupon(6, 2), coupon(648, 9), coupon(198, 20), coupon(30, -6)]),
);
export const code = tab('code');

export const props = sample('Store_Product_Bg', {
  show: ({ view }) => view(Store_Product_Bg).showLayer(ProductPage.props),
});
export const empty = sample([
  'Store_Coupon_Bg',
  'Store_AwardCode_Bg',
  'StoreHintLayer',
  'CouponNearTimeLimitTip',
]);
export const quantity = sample('StoreItemLayer', {
  before,
  show: ({ view }) => view(StoreItemLayer).initData(PropConfig.lobbyNormalProp[120267]),
});
export const small = sample('StoreSimpleLayer', {
  before,
  show: ({ view }) => view(StoreSimpleLayer).onList(heaps),
});
