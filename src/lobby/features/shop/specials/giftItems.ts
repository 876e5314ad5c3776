import type { Look } from '#lobby/base/boxes/showFace';
import type { Prop } from '#lobby/base/props/catalogue/prop';
import { frameAnimation, GetProp, PropConfig } from '#lobby/base/props/index';
import { itemsOf, ProductItemList } from '#lobby/base/purchase/index';
import type { ChargeItem } from '#lobby/base/tools/chargeItems';
import type { Product } from '#platform/payment/product';

export interface GiftItem extends Look {
  name: string;
  count: number;
}

const WORN: unknown[] = [PropConfig.headKuangType, PropConfig.lobbyBgType, PropConfig.gameBgType];

/** Its amount is days, which the contents don't tell. */
const isSingle = ({ isTimed, type }: Prop): boolean => !!isTimed || WORN.includes(type);

function ofKind(kind: string, count: number, reference = count): GiftItem {
  const { nameLabel, pathPic } = GetProp.getInstance().getPropPath(kind, reference);
  return { name: nameLabel, picture: pathPic, count };
}

function giftItem(
  { type, propid = 0, couponid = 0, value = 0 }: ChargeItem,
  vipLevel: number,
): GiftItem | undefined {
  if (type === ProductItemList.GOLD) return ofKind('gold', value);
  if (type === ProductItemList.ZUANSHI) return ofKind('zuanshi', value);
  if (type === ProductItemList.COUPON) return ofKind('coupon', value, couponid);
  const isProp = type === ProductItemList.PROP_NORMAL || type === ProductItemList.PROP_TIME;
  const prop = isProp && PropConfig.getPropInfo(propid);
  if (!prop) return undefined;
  const { name, pic: picture, spine } = prop;
  const aniName = frameAnimation(prop, vipLevel);
  return { name, picture, spine, aniName, count: isSingle(prop) ? 1 : value };
}

/** What a gift holds, as far as this client knows it. */
export const giftItems = (goods: Product, vipLevel: number): GiftItem[] =>
  itemsOf(goods).flatMap(item => giftItem(item, vipLevel) ?? []);

export const contentsText = (items: GiftItem[]): string =>
  `内含 ${items.map(({ name, count }) => `${name}x${count}`).join('、')}`;

export const priceText = ({ parprice }: Product): string => `${parprice / 100}元`;
