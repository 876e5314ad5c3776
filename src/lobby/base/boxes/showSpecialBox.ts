import { pfbm } from '#framework/ui/pfbm';
import { PublicConfig } from '../data/publicConfig';
import type { SpecialOptions } from './messageBoxSpecial';

export const { BLUE, GREEN, YELLOW } = PublicConfig.COLOR_TYPE;

/** Puts something to the player that he can answer in two ways, or close. */
export function showSpecialBox(text: string, answers: SpecialOptions): void {
  pfbm.async().ui('messageBoxSpecial').show().callFun('setContent', text, answers).autoTop();
}

/** What is wrong with a form; the player can only take note of it. */
export const showComplaint = (text = ''): void =>
  showSpecialBox(text, { leftType: YELLOW, leftTxt: '确定', noClose: true });

/** The rules of an offer or an activity, to be scrolled. */
export function showRules(paragraphs: readonly string[], size = { width: 817, height: 521 }): void {
  showSpecialBox(paragraphs.join('\n\n'), {
    scrollText: true,
    titleName: 'img_tips_title_help',
    scrollSize: { ...size, offWidth: 120 },
  });
}
