import { shortAmount } from '#framework/format/amounts';
import { skillsOf } from '../roleConfig';
import { roleData } from '../roleData';

/** One skill of a role; `skillId` counts from 1. */
export interface SkillPlace {
  roldId: number;
  skillId: number;
}

export const skillAt = ({ roldId, skillId }: SkillPlace) => skillsOf(roldId)[skillId - 1];

/** Empty for a skill without a value. */
export function valueText(place: SkillPlace): string {
  const { exVal } = skillAt(place);
  return exVal ? `${roleData.getSkillVal(place.roldId, place.skillId - 1)?.valRate ?? exVal}%` : '';
}

/** What the skill has paid today, of how much at most, as a rich text; empty for a skill without a limit. */
export function payoutText(place: SkillPlace): string {
  const { resultBonusMax } = skillAt(place);
  const paid = shortAmount(roleData.getResultBonus(place.roldId), 2);
  return resultBonusMax ? `<color=#FF6600>${paid}</color><color=#1C7664>/${resultBonusMax}</color>` : '';
}
