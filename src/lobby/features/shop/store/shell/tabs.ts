import { TK_ID } from '#framework/analytics/ids';
import type { UIName } from '#framework/ui/names';
import { art } from '#kit';
import { ProductPage } from '../products/productPage';

type Event = readonly [id: number, label: string];

export interface Tab {
  key: string;
  label: string;
  icon: string;
  page: UIName;
  /** Three tabs share the page of products. */
  products?: ProductPage;
  /** What the analytics are told: always, of a tap, and of any selection. */
  shown?: string;
  tapped?: Event;
  selected?: Event;
}

export const tabs: readonly Tab[] = [
  {
    key: 'tehui',
    label: '特 惠',
    icon: 'hall:res/texture/entries/sale',
    page: 'Store_TeHui_Bg',
    shown: '9:展示特惠页',
  },
  {
    key: 'gold',
    label: '金 币',
    icon: art('icon-coin'),
    page: 'Store_Product_Bg',
    products: ProductPage.gold,
    shown: '3:展示金币',
    tapped: [TK_ID.ZW_TK_EVENT_BTN_LEFT_GOLD, '商城页签-金币'],
  },
  {
    key: 'zuanshi',
    label: '钻 石',
    icon: art('icon-diamond'),
    page: 'Store_Product_Bg',
    products: ProductPage.diamonds,
    shown: '4:展示钻石',
    tapped: [TK_ID.ZW_TK_EVENT_BTN_LEFT_ZUANSHI, '商城页签-钻石'],
  },
  {
    key: 'zhuangban',
    label: '装 扮',
    icon: 'hall:res/texture/entries/fan',
    page: 'Store_ZhuanBan_Bg',
    shown: '5:展示装扮',
  },
  {
    key: 'prop',
    label: '道 具',
    icon: 'hall:res/texture/parts/rose',
    page: 'Store_Product_Bg',
    products: ProductPage.props,
    shown: '8:展示道具',
    tapped: [TK_ID.ZW_TK_EVENT_BTN_LEFT_PROP, '商城页签-钻石'],
  },
  {
    key: 'code',
    label: '福利码',
    icon: art('icon-gift'),
    page: 'Store_AwardCode_Bg',
    selected: [TK_ID.ZW_TK_EVENT_BTN_CLICK_STORE_COUPON, '商城优惠券页签点击埋点'],
  },
  {
    key: 'coupon',
    label: '优惠券',
    icon: art('icon-ticket'),
    page: 'Store_Coupon_Bg',
    shown: '7:展示优惠券',
  },
  { key: 'role', label: '角 色', icon: art('icon-friends'), page: 'StoreRolePanel', shown: '6:展示角色页' },
];

export const tabWith = (key?: string): Tab => tabs.find(tab => tab.key === key) ?? tabs[0];

export function hiddenTabs(isInReview: boolean, exchangeSwitch: unknown): string[] {
  if (isInReview) return ['tehui', 'code', 'coupon'];
  return Number(exchangeSwitch) === -1 ? ['code'] : [];
}
