import { showToast } from '#lobby/base/boxes/openBoxes';
import { device } from '#platform/sdk/device';

/** In a tab of its own. A deployment may have named no such page. */
export function openPage(address: string): void {
  if (address) device.openURL(address);
  else showToast('暂时无法打开，请稍后再试~');
}
