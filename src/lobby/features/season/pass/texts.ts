import { exactAmount } from '#framework/format/amounts';
import { colored } from '#framework/format/colored';
import { ENDLESS, FOR_EVER } from '#lobby/base/props/catalogue/prop';
import { daysText } from '#lobby/base/props/lasting';
import { RewardId } from './records';
import { isTimed, type Reward } from './rewards';

const { cardFace, headFrame, instantGold, doubleCard, noLoseCard, diamonds, gold } = RewardId;

export const stressed = (text: string | number): string => colored('#ff3333', text);

/** Below the picture in a slot. */
export function slotText({ propid, propnum }: Reward): string {
  if (isTimed(propid)) return daysText(propnum);
  if (propid === doubleCard || propid === noLoseCard) return `${exactAmount(propnum)}张`;
  if (propid === instantGold) return `立得${exactAmount(propnum)}`;
  return propid === gold || propid === diamonds ? exactAmount(propnum) : '';
}

const NAMES: Partial<Record<number, string>> = {
  [cardFace]: '断桥残雪牌面',
  [headFrame]: '断桥残雪头像框',
  [doubleCard]: '翻倍卡x',
  [noLoseCard]: '免输卡x',
  [diamonds]: '钻石x',
  [gold]: '金币x',
};

/** Below the reward in the showcase. */
export function showcaseText({ propid, propnum }: Reward): string {
  const name = NAMES[propid];
  if (!name) return '';
  if (propnum >= FOR_EVER && propid !== gold && propid !== diamonds) return name + stressed(ENDLESS);
  return name + stressed(exactAmount(propnum)) + (isTimed(propid) ? '天' : '');
}

function totalText({ propid, propnum }: Reward): string {
  const count = stressed(exactAmount(propnum));
  if (propid === cardFace) return `稀有牌面x${count}天`;
  if (propid === headFrame) return `专属头像框(${propnum > FOR_EVER ? stressed(ENDLESS) : count})`;
  return NAMES[propid] + count;
}

/** All that a season brings, in one sentence. */
export const totalsText = (totals: readonly Reward[]): string => totals.map(totalText).join('，');
