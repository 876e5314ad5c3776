import { copyToClipboard } from '../util/hostInfo';
import { showToast } from './boxes';

/** Copies a text, and tells the player whether that worked. */
export function copy(text: string): void {
  showToast(text && copyToClipboard(text) ? '复制成功' : '复制失败');
}
