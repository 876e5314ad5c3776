import { pfbm } from '#framework/ui/pfbm';
import { PublicConfig } from '../data/publicConfig';
import type { SpecialOptions } from './messageBoxSpecial';

export const { BLUE, GREEN, YELLOW } = PublicConfig.COLOR_TYPE;

/** Puts something to the player that he can answer in two ways, or close. */
export function showSpecialBox(text: string, answers: SpecialOptions): void {
  pfbm.async().ui('messageBoxSpecial').show().callFun('setContent', text, answers).autoTop();
}
