import { RENAME_CARD } from '#lobby/base/props/catalogue/normalProps';
import type { Prop } from '#lobby/base/props/index';
import { shopTeHuiController } from '#lobby/features/shop/index';
import { countOf, isFree, isOwned, timeLeft, withCardLimit, wornBubble, wornIn } from './holdings';
import { cardBackAction, type ShelfTab } from './things';

/** The bag's method that the button calls with the prop's id. */
type Act = 'onBtnUse' | 'onBtnOff' | 'onBtnGo' | 'onBtnCardBack' | 'onBtnTips';

/** What the panel beside the tiles says of the chosen thing. */
export interface Detail {
  name: string;
  /** How many he has, or for how long. */
  holding?: string;
  desc: string;
  /** Where a thing without a button is used. */
  hint?: string;
  button?: { text: string; act: Act };
}

const hintFor = ({ id, score }: Prop): string | undefined => {
  if (id === RENAME_CARD) return '点头像，在个人信息里\n点“改名”使用';
  return score ? '在牌桌上点击玩家头像赠送' : undefined;
};

function frameButton(prop: Prop): Detail['button'] {
  const { attr, id, jump, type } = prop;
  if (isOwned(prop) || isFree(prop)) {
    if (wornIn(type) !== id) return { text: '使用', act: 'onBtnUse' };
    return attr === 'defaulrHead' ? undefined : { text: '卸下', act: 'onBtnOff' };
  }
  const isOffered = jump === 'StoreLayer' ? shopTeHuiController.checkHasSpecialPropId(id) : jump;
  return isOffered ? { text: '获取', act: 'onBtnGo' } : undefined;
}

/** Backgrounds have none: a tap puts them on. */
const details: Partial<Record<ShelfTab, (prop: Prop, asked?: number) => Partial<Detail>>> = {
  DaoJu: prop => ({
    holding: `拥有:${countOf(prop.id)}`,
    hint: hintFor(prop),
    button: prop.jump ? { text: '使用', act: 'onBtnGo' } : undefined,
  }),
  ZhuangBan: prop => ({
    holding: isOwned(prop) && !isFree(prop) ? `有效期:${timeLeft(prop)}` : undefined,
    button: frameButton(prop),
  }),
  CardBack(prop, asked) {
    const text = cardBackAction(prop, asked);
    return {
      holding: isOwned(prop) ? `(剩余时间:${timeLeft(prop)})` : undefined,
      button: text ? { text, act: 'onBtnCardBack' } : undefined,
    };
  },
  Tips: prop => ({
    name: `${prop.name}(${timeLeft(prop)})`,
    button: prop.id === wornBubble() ? undefined : { text: '使用', act: 'onBtnTips' },
  }),
};

export const hasDetails = (tab: ShelfTab): boolean => tab in details;

export const detailOf = (tab: ShelfTab, prop: Prop, asked?: number): Detail => ({
  name: prop.name,
  desc: withCardLimit(prop.desc),
  ...details[tab]?.(prop, asked),
});
