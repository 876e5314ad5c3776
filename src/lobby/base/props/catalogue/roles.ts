/*
 * Defines the lobby's characters, keyed by id. The short name makes the path of the picture, 'bnz'
 * giving img_npc_bnz, while the fields about price and right come with each entry.
 */
import { byId, DressType, type Prop, propPicture } from './prop';

const role = (id: number, name: string, nameAbbr: string, more: Partial<Prop>): Prop => ({
  id,
  name,
  nameAbbr,
  type: DressType.role,
  desc: '使用可佩戴/卸下',
  attr: '',
  productType: 'prop',
  maxLv: 60,
  pic: `res/texture/store/role/img_npc_${nameAbbr}`,
  ...more,
});

/** Characters that live in the lobby. */
export const roles = byId(
  role(30, '小岚', 'xn', {
    index: 0,
    quality: 1,
    right: 'normal',
    local: 1,
    price: 0,
    picIcon: '',
    isDef: true,
  }),
  role(120420, '白娘子', 'bnz', {
    index: 1,
    quality: 3,
    right: 'activity',
    local: 0,
    price: 168,
    sale: 5,
    salePrice: 30,
    picIcon: propPicture(120420),
    from: '活动限定',
  }),
);
