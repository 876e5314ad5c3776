import { daysClock, getDays } from '#framework/format/times';
import { ENDLESS, FOR_EVER } from '#lobby/base/props/catalogue/prop';
import type { Prop } from '#lobby/base/props/index';
import { daysText, getPropEndTimeStr } from '#lobby/base/props/lasting';
import type { Product } from '#platform/payment/product';

/** How the player stands to a prop. */
export interface Standing {
  vipLevel: number;
  /** The end of the time that he owns, in seconds. */
  end?: number;
}

/** What a tile or a thumbnail says of a prop. */
export interface Terms {
  /** In diamonds. */
  price?: string;
  note: string;
  isLocked?: boolean;
}

const isForMember = ({ vip }: Prop, { vipLevel }: Standing): boolean => !!vip && vipLevel >= vip;
const isFree = ({ price, right }: Prop): boolean => !price && right !== 'activity';

function timeLeft(prefix: string, end: number): string {
  const left = getPropEndTimeStr(end);
  return left === ENDLESS ? left : prefix + left;
}

export function backgroundTerms(prop: Prop, standing: Standing): Terms {
  const { from, price, productType, vip } = prop;
  if (from) return { note: '活动获得', isLocked: !standing.end };
  if (isForMember(prop, standing)) return { note: '限时免费' };
  if (isFree(prop)) return { note: productType === 'timeprop' ? '限时免费' : '免费' };
  if (standing.end) return { note: timeLeft('剩', standing.end) };
  return { price: `${price}（30天）`, note: vip ? `会员${vip}免费` : '活动免费', isLocked: true };
}

/** For how long the goods of a bubble are had, in brackets; empty until they have come. */
export const daysOf = (goods?: Product): string => (goods?.itemqty ? `(${daysText(goods.itemqty)})` : '');

export function bubbleTerms({ price }: Prop, end?: number, goods?: Product): Terms {
  if (!price) return { note: '免费' };
  if (end) return { note: timeLeft('剩余:', end) };
  return { price: `${price}${daysOf(goods)}`, note: '', isLocked: true };
}

export function thumbnailTerms(prop: Prop, standing: Standing, now: number): Terms {
  const isStandard = prop.right === 'normal';
  if (prop.vip && (isStandard || isForMember(prop, standing))) return { note: `会员${prop.vip}` };
  if (isStandard) return { note: ENDLESS };
  if (!standing.end) return { note: prop.from ? '限时活动获得' : '', isLocked: true };
  const left = standing.end - now;
  return { note: getDays(left) >= FOR_EVER ? ENDLESS : daysClock(left) };
}

/** The buttons of the preview. Those for buying and for the membership are told by their captions. */
interface Choices {
  canUse: boolean;
  buy?: string;
  vip?: string;
}

export function choicesFor(prop: Prop, standing: Standing): Choices {
  if (isFree(prop) || isForMember(prop, standing)) return { canUse: true };
  const buy = prop.from ? '活动获得' : `${prop.price}(30天)`;
  if (standing.end) return prop.from ? { canUse: true } : { canUse: true, buy };
  const vip = standing.vipLevel > 0 ? '升级会员' : '开通会员';
  return prop.vip ? { canUse: false, buy, vip } : { canUse: false, buy };
}
