/*
 * Lists the backs of cards. The paths of picture and title are made from the id, so a new entry
 * needs pictures named after its id. Backs that came with a season use the same maker and replace
 * its dress type.
 */
import { DressType, type Prop, propPicture } from './prop';

/**
 * `more` is spread last, which is how `isDef` or another type gets in; where it is left out, the
 * spread adds nothing.
 */
const cardBack = (
  ...[id, name, index, attr, desc, more]: [number, string, number, string, string, Partial<Prop>?]
): Prop => ({
  id,
  name,
  type: DressType.cardBack,
  index,
  attr,
  desc,
  right: 'activity',
  local: 0,
  price: 0,
  productType: 'prop',
  spine: '',
  jump: '',
  aniName: '',
  pic: `res/texture/public/Prop/img_CardBack_${id}`,
  picTitle: `res/texture/public/Bag/bagTitle_${id}`,
  ...more,
});

/** Comes for some days with a season's head frame, and so has its type. */
const seasonBack = (id: number, name: string, desc: string): Prop =>
  cardBack(id, name, 30, '解锁', desc, { type: DressType.headFrame, picIcon: propPicture(id) });

export const cardBacks = [
  cardBack(20, '普通牌面', 25, '使用', '', { local: 1, isDef: true }),
  cardBack(120339, '牛郎织女', 26, '会员5解锁', '确认过眼神，你是我要找的人！'),
  cardBack(120340, '浪漫星空', 27, '会员8解锁', '满天繁星，我与你共赏~'),
  cardBack(120341, '京剧脸谱', 28, '会员10解锁', '生旦净末丑，打牌我最牛！'),
  seasonBack(120353, '平湖秋月', '仅限购买diz第一期获取'),
  seasonBack(120371, '花港观鱼', '仅限购买diz第二期获取'),
  seasonBack(120386, '好运星', '通过限时活动获取'),
  seasonBack(120392, '断桥残雪', '仅限购买diz第三期获取'),
  seasonBack(120394, '卯兔迎春', '通过限时活动获取'),
];
