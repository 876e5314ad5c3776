import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { showClearWaiting, showWaiting } from '#lobby/base/boxes/waits';

import { playClick } from '#lobby/base/data/soundConfig';
import { device } from '#platform/sdk/device';

/** The exchange's dialogs are hidden and used again. */
export class ExchangeDialog extends baseUI {
  onBtnClose(): void {
    playClick();
    this.node.active = false;
  }
}

/** The shop ends the wait with the next reply. */
export function awaitReply(dims = true): void {
  (dims ? showWaiting : showClearWaiting)('加载中...');
}

/** In a tab of its own. A deployment may have named no such page. */
export function openPage(address: string): void {
  if (address) device.openURL(address);
  else showToast('暂时无法打开，请稍后再试~');
}
