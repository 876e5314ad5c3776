import { deployment } from '#framework/config/deployment';
import { RENAME_CARD } from '#lobby/base/props/catalogue/normalProps';
import { propPicture } from '#lobby/base/props/catalogue/prop';
import { COUPON, FUKA } from '#lobby/features/exchange/model/product';
import { counted, GOLD_PER_YUAN, gold, type Item } from '../../gateway/goods';
import { DOUBLE_CARD, TEA } from '../../gateway/props';
import { inCoupons } from '../common/coupons';

/** The digits of a type code. A product is listed wherever one of its digits says. */
const Type = {
  limited: 100_010,
  discounted: 100_001,
  digital: 1_000_000_000,
  appliances: 300_000_000,
  household: 1_000_000,
  toys: 200_000_000,
  food: 10_000_000,
  beauty: 20_000_000,
  virtual: 3_000_000,
  membership: 102_000_000,
  prop: 1000,
  fuka: 200_000,
} as const;

const [HOT, FIRE, NEW] = [1, 2, 3];

export interface Product {
  id: number;
  name: string;
  desc: string;
  /** In the lobby's bundle. */
  picture: string;
  type: number;
  /** The prop that pays for it, and how many of it before the discount. */
  currency: number;
  price: number;
  /** The percentage that is paid; anything below 100 is on sale only for a time. */
  discount: number;
  badge: number;
  stock: number;
  /** The most in one purchase, in a day and for all time; 0 is any number. */
  most: number;
  daylimit: number;
  total: number;
  /** What one of a game prop brings. */
  item?: Item;
  /** Of a membership. */
  platform?: string;
  isCard?: boolean;
}

const goods = (name: string): string => `res/texture/exchange/goods-${name}`;

const usual = { currency: COUPON, discount: 100, badge: 0, stock: 200, most: 5, daylimit: 0, total: 0 };

const product = (
  id: number,
  name: string,
  picture: string,
  yuan: number,
  type: number,
  desc: string,
  more: Partial<Product> = {},
): Product => ({ ...usual, id, name, picture, price: inCoupons(yuan), type, desc, ...more });

const prop = (id: number, name: string, picture: string, yuan: number, item: Item, more?: Partial<Product>) =>
  product(id, name, picture, yuan, Type.prop, `${name}将通过邮件发放，请在大厅邮件中领取。`, {
    item,
    stock: 1000,
    ...more,
  });

/** Has its price in 福卡. */
const forCards = (
  id: number,
  name: string,
  picture: string,
  price: number,
  desc: string,
  more?: Partial<Product>,
) => product(id, name, picture, 0, Type.fuka, desc, { currency: FUKA, price, ...more });

const { limited, discounted, digital, appliances, household, toys, food, beauty, virtual, membership } = Type;

export const products: readonly Product[] = [
  product(101, '香米 5千克', goods('rice'), 30, limited + food, '当季新米，粒粒饱满，真空包装。', {
    stock: 36,
    badge: HOT,
  }),
  product(102, '葵花籽油', goods('oil'), 24, limited + food, '物理压榨，清淡少烟，1.8升装。', { stock: 12 }),
  product(103, '保温杯', goods('cup'), 30, limited + household, '不锈钢内胆，保温十二小时，附茶杯。', {
    stock: 58,
  }),
  product(104, '晴雨伞', goods('umbrella'), 20, limited + household, '八骨加固，遮阳挡雨两用。', {
    stock: 7,
  }),
  product(105, '头戴耳机', goods('earphones'), 200, limited + digital, '无线连接，续航三十小时。', {
    stock: 3,
    most: 1,
    badge: FIRE,
  }),
  product(106, '电饭煲', goods('cooker'), 180, limited, '三升容量，可预约。', { stock: 0 }),
  product(107, '熊猫玩偶', goods('plush'), 25, limited + toys, '柔软短绒，高三十厘米。', { stock: 25 }),
  product(10_001, '纪念麻将', goods('mahjong'), 120, limited, '活动限定，全套一百四十四张。', {
    stock: 20,
    badge: NEW,
  }),

  product(201, '抽纸 12包', goods('tissue'), 20, discounted + household, '原生木浆，三层加厚。', {
    discount: 50,
  }),
  product(202, '龙井茶', goods('tea-tin'), 60, discounted + food, '明前采摘，一百克罐装。', {
    discount: 80,
  }),
  product(203, '充电宝', goods('power-bank'), 60, discounted + digital, '一万毫安时，双口快充。', {
    discount: 75,
  }),

  product(301, '电热水壶', goods('kettle'), 60, appliances, '1.5升，水开自动断电。', { badge: NEW }),
  product(302, '纯棉毛巾', goods('towels'), 20, household, '三条礼盒装，柔软吸水。'),
  product(303, '护肤套装', goods('skincare'), 90, beauty, '乳液与面霜各一件，清爽保湿。', { badge: HOT }),

  product(
    401,
    '10元话费',
    'res/texture/shop/goods-phone-credit',
    10,
    virtual,
    '充值到收件设置中的手机号，每天限购一件。',
    { daylimit: 1, badge: HOT },
  ),
  product(
    402,
    `50元${deployment.giftCard}`,
    goods('gift-card'),
    50,
    virtual,
    '购买后在购买记录中查看卡号和卡密。',
    { isCard: true, most: 1 },
  ),
  product(403, '视频月卡', goods('membership'), 15, membership, '三十天视频会员，充值到您填写的QQ账号。', {
    platform: 'QQ',
    total: 2,
    badge: HOT,
  }),
  product(404, '音乐月卡', goods('music'), 10, membership, '三十天音乐会员，充值到您填写的QQ账号。', {
    platform: 'QQ',
    total: 2,
  }),

  prop(501, '茶水', propPicture(10400), 0.1, counted(TEA)),
  prop(502, '改名卡', propPicture(RENAME_CARD), 8, counted(RENAME_CARD)),
  prop(503, '翻倍卡', propPicture(DOUBLE_CARD), 0.4, counted(DOUBLE_CARD), { badge: HOT }),
  prop(504, '10万金币', 'res/texture/shop/gold-3', 10, gold(100_000), { stock: 3 }),

  forCards(601, '梅花折扇', goods('fan'), 1500, '竹骨绢面，手绘梅花。'),
  forCards(602, '珍藏扑克', goods('cards'), 1000, '两副装，正好打一局双扣。'),
  // What the card itself promises, and the rules of the activity that gives it: a yuan's worth for a hundred.
  forCards(603, '1元话费券', 'res/texture/shop/goods-phone-credit', 100, '充值到收件设置中的手机号。', {
    type: Type.fuka + virtual,
  }),
  forCards(604, '1万金币', 'res/texture/shop/gold-1', 100, '1万金币将通过邮件发放，请在大厅邮件中领取。', {
    type: Type.fuka + Type.prop,
    item: gold(GOLD_PER_YUAN),
  }),
];

const byId = new Map(products.map(product => [product.id, product]));

/** Nothing for one that is no longer offered. */
export const productWithId = (id: number): Product | undefined => byId.get(id);
