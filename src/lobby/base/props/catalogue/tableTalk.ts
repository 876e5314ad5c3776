/*
 * Defines what goes with talking at the table: bubbles, keyed by id, and chat packs, kept as a
 * list for the table of lobby dress.
 */
import { deployment } from '#framework/config/deployment';
import { byId, DressType, type Prop, propPicture } from './prop';

/**
 * The left picture serves as `pic` unless `more` brings one. Bubble 120403 does, and shows its
 * prop picture there.
 */
const bubble = (id: number, more: Omit<Prop, 'id'>): Prop => {
  const picture = `res/texture/public/gameTips/tips_prop_${id}`;
  const sides = { picLeft: `${picture}_Left`, picRight: `${picture}_Right`, picUp: `${picture}_Up` };
  return { id, type: DressType.bubble, productType: 'tips', ...sides, pic: sides.picLeft, ...more };
};

/** Around what a player says at the table. */
export const bubbles = byId(
  bubble(21, { name: '默认', desc: '免费', attr: '使用', local: 1, price: 0, propid: 0, isDef: true }),
  bubble(120403, {
    ...deployment.tvContest,
    attr: '获取',
    local: 0,
    price: 60,
    propid: 2622,
    pic: propPicture(120403),
  }),
);

/**
 * These carry the head frames' type, so a search by that type meets them as well.
 */
const chatPack = (id: number, desc: string): Prop => ({
  id,
  name: '小岚专属',
  desc,
  type: DressType.headFrame,
  price: 60,
  score: 0,
  csb: '',
  pic: propPicture(id),
});

/** The mascot's phrases and emotions. */
export const chatPacks = [
  chatPack(120404, '双扣语音包（小岚专属）'),
  chatPack(120405, '双扣表情包（小岚专属）'),
];
