/*
 * Copies a text and tells the player by toast how it went.
 */
import { copyToClipboard } from '#framework/util/hostInfo';
import { showToast } from '#lobby/base/boxes/openBoxes';

export function copy(text: string): void {
  // An empty text counts as a failure and leaves the clipboard alone.
  showToast(text && copyToClipboard(text) ? '复制成功' : '复制失败');
}
