import { exactAmount } from '#framework/format/amounts';
import { type AwardFace, awardFace } from '#lobby/base/boxes/awardFaces';
import type { Look } from '#lobby/base/boxes/showFace';
import { PropConfig } from '#lobby/base/props/propConfig';
import { propLook } from '../../common/propLook';
import { RewardId } from '../records';

export function rewardLook(propid: number): Look {
  if (propid === RewardId.diamonds) return { picture: 'res/texture/public/zuanshi/zuanshi_1' };
  if (propid === RewardId.gold || propid === RewardId.instantGold)
    return { picture: 'res/texture/public/gold/gold_1' };
  return propLook(propid);
}

/** How the pass's box shows an entry, where that differs from the lobby's; nothing for one that it skips. */
export function boxFace(key: string, value: unknown): AwardFace | null {
  if (key === 'exp')
    return {
      picture: 'res/texture/public/Prop/img_prop_exp',
      name: '经验',
      amount: `x${exactAmount(Number(value))}`,
    };
  const face = awardFace(key, value);
  if (!face || Number.isNaN(Number(key)) || PropConfig.lobbyNormalProp[key]) return face;
  if (PropConfig.lobbyFashionBgProp[key]) return { ...face, ...propLook(Number(key)) };
  return PropConfig.gameFashionBgProp[key] ? { ...face, amount: face.amount?.replace('天', '') } : null;
}
