import { showToast } from '#framework/ui/boxes';
import { isAndroidMode } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';

/** The phone's own page. A browser has none. */
export function openPermissions(): void {
  const native = thirdSdkManager.getInstance();
  const name = isAndroidMode() ? 'jump_permission_system' : 'sysfunc_jump_permission_system';
  if (native.isSupportFunction(name)) native.thirdSdkInvoke(name);
  else showToast('请在浏览器或系统的设置中更改权限');
}
