import { pfbm } from '#framework/ui/pfbm';

export const USED = '使用成功!';

/** A word of success, for one second. */
export function showNote(text: string): void {
  pfbm.async().ui('messageSimpleBox2').show().callFun('setContent', text, 1).autoTop();
}
