import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode, isIOSMode } from '#framework/util/builds';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { PICK_PHOTO } from './aiHeadController';

const phone = thirdSdkManager.getInstance();

export const tell = (text: string): void => showToast(text, 2);
export const uploadFailure = (why: string): string => `图片上传失败(${why})`;

/** Has the phone open its album, cut the photo to a square and upload it. */
export function pickPhoto(uploaded: (address: string) => void): void {
  if (!(isAndroidMode() || isIOSMode()) || !phone.isSupportFunction(PICK_PHOTO)) return;
  // Listeners are kept by their names, so this one replaces the last.
  phone.addThirdSdkListener(function onPhotoResult(code, message) {
    if (code === SDK_FLAG.PHOTO_UPLOAD_SUCCESS) uploaded(message);
    if (code === SDK_FLAG.PHOTO_CROP_FAIL || code === SDK_FLAG.PHOTO_UPLOAD_FAIL)
      tell(uploadFailure(message));
    if (code === SDK_FLAG.PHOTO_CROP_CANCEL) tell('图片上传取消');
    if (code === SDK_FLAG.SHOU_QUAN_ERROR) askForPermission();
  });
  phone.thirdSdkInvoke(PICK_PHOTO, isAndroidMode() ? ['', '', '1', '1'] : { rate: '1', crop: '1' });
}

function askForPermission(): void {
  const page = isAndroidMode() ? 'jump_permission_system' : 'sysfunc_jump_permission_system';
  const open = () => phone.isSupportFunction(page) && phone.thirdSdkInvoke(page);
  askWithTip('您需要授权相册权限，才能使用上传功能', open);
}

export function askWithTip(text: string, yes: () => void, no: (() => void) | null = null): void {
  const buttons = { btnOkText: '确定', btnCloseText: '取消' };
  pfbm.async().ui('messageBoxTip').show().callFun('setContent', text, yes, no, buttons).autoTop();
}
