import { byId, type Prop, propPicture } from './prop';

export const RENAME_CARD = 120346;

const prop = (id: number, name: string, desc: string, more?: Partial<Prop>): Prop => ({
  id,
  name,
  desc,
  attr: '',
  price: 0,
  score: 0,
  pic: propPicture(id),
  ...more,
});

/** Thrown at the table. The pictures of gifts and vouchers have numbers of their own. */
const gift = (id: number, name: string, desc: string, more: Partial<Prop>): Prop =>
  prop(id, name, desc, { ...more, pic: propPicture(10400 + id - 120265) });

/** Takes so many diamonds off a purchase of a certain price. */
const voucher = (id: number, price: number, purchase: number): Prop =>
  prop(id, `${price}钻石抵用券`, `购买金币时可抵扣${price}钻石，仅限购买${purchase}钻石使用`, {
    price,
    jump: 'StoreLayer',
    pic: propPicture(15000 + id - 120274),
  });

/** The voucher for gold of a price in diamonds. */
export const vouchers: Readonly<Record<number, number | undefined>> = {
  80: 120274,
  300: 120275,
  680: 120276,
  1280: 120277,
  6480: 120278,
};

/** Props that are counted, the currencies of the prize exchange among them, and the cards of a week and a month. */
export const normalProps = byId(
  gift(120265, '茶水', '1杯茶,每杯茶魅力+1', { price: 500, exchangeid: 17, score: 1, csb: 'Tea' }),
  gift(120267, '玫瑰', '1朵玫瑰,每朵玫瑰魅力+2', { price: 1000, exchangeid: 18, score: 2, csb: 'Rose' }),
  gift(120268, '鸡蛋', '1个鸡蛋,每个鸡蛋魅力-1', { price: 500, exchangeid: 19, score: -1, csb: 'Egg' }),
  gift(120269, '便便', '1坨shit,每坨便便魅力-5', { price: 2500, exchangeid: 20, score: -5, csb: 'Shit' }),
  gift(120270, '板砖', '1块板砖,每块板砖魅力-2', { price: 1000, exchangeid: 21, score: -2, csb: 'Brick' }),
  gift(120271, '拖鞋', '1只拖鞋,每只拖鞋魅力-10', {
    price: 5000,
    exchangeid: 22,
    score: -10,
    csb: 'Slipper',
  }),
  prop(RENAME_CARD, '改名卡', '1张改名卡可以修改一次昵称', { price: 80, buyType: 'zuanshi', exchangeid: 52 }),
  voucher(120274, 6, 80),
  voucher(120275, 18, 300),
  voucher(120276, 58, 680),
  voucher(120277, 78, 1280),
  voucher(120278, 288, 6480),
  prop(120347, '免输卡', '仅双扣和Tupal对局输金币时自动生效，最高免输%d，逃跑、抄底、流局不生效', {
    jump: '',
  }),
  prop(120348, '翻倍卡', '', { jump: '', useInfo: '', pic: propPicture(120350) }),
  prop(120349, '免输卡', '', { jump: '', pic: propPicture(120347) }),
  prop(
    120350,
    '翻倍卡',
    '需对局前使用，仅双扣和Tupal对局赢金币时生效，最高额外赢%d，逃跑、抄底、流局不生效',
    {
      jump: 'UseProp_120350',
      useInfo: '翻倍卡已生效，下一局游戏赢得的金币将翻倍。逃跑、流局、抄底不生效，翻倍上限%d金币。',
    },
  ),
  prop(120281, '福卡', '福卡可兑换话费和金币，兑换比例为：\n100福卡=1元话费', {
    score: -10,
    csb: 'Fuka',
    jump: 'ExchangeLayer',
  }),
  prop(130042, '福利券', '福利券', { score: -10, csb: 'Duihuanquan' }),
  prop(120315, '周卡', '', { jump: '', isTimed: true }),
  prop(120178, '月卡', '', { jump: '', isTimed: true }),
  prop(120401, '金钟罩', '金钟罩'),
  prop(10000001, '免单奖励', '每日特惠礼包免单奖励', { score: 1, csb: 'Tea' }),
  prop(10000002, '超值畅玩', '超值畅玩次数', { score: 1 }),
);
