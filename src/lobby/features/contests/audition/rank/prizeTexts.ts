import { shortAmount } from '#framework/format/amounts';
import type { Awards } from '#lobby/base/boxes/awards';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import { COUPONS, isCoupons, standsFor, yuanOf } from '../parts/coupons';
import { frameTexts } from '../parts/headFrames';
import type { AwardItem } from '../records';

/** A prop for so many days stays for good. */
const PERMANENT = 10_000;

/** Rich text. */
export const packTitle = (yuan: number): string => `价值<color=#B52E25>${yuan}元</color>礼包`;

function couponText(item: AwardItem, plainName: string): string {
  const word = standsFor(item);
  return word ? `${word}${yuanOf(item)}元` : `${plainName}${shortAmount(item.count)}张`;
}

function itemText(item: AwardItem): string {
  const { type, id, name, count } = item;
  if (type === 'gold') return `金币x${shortAmount(count, 2)}`;
  if (type === 'diamond') return `钻石x${shortAmount(count, 2)}`;
  if (type === 'prop') return isCoupons(item) ? couponText(item, COUPONS) : name;
  return type === 'timeprop' ? (frameTexts[id]?.label ?? name) : '';
}

export const packContent = (items: readonly AwardItem[]): string =>
  `打开后获得：${items.map(itemText).join('，')}`;

function awardOf(item: AwardItem): Awards {
  const { type, id, name, count } = item;
  if (type === 'gold') return { gold: count };
  if (type === 'diamond') return { zuanshi: count };
  if (type === 'prop') return { [id]: isCoupons(item) ? couponText(item, name) : count };
  return type === 'timeprop' ? { [id]: count >= PERMANENT ? ENDLESS : count } : {};
}

/** As the reward popup takes them. Of two items of a kind it shows the later one. */
export const rewardMap = (items: readonly AwardItem[]): Awards => Object.assign({}, ...items.map(awardOf));
