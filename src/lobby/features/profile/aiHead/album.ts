import { isAndroidMode, isIOSMode } from '#framework/util/builds';
import { OK_OR_CANCEL, showTip, showToast } from '#lobby/base/boxes/openBoxes';
import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { openPermissions } from '../permissions';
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
    if (code === SDK_FLAG.SHOU_QUAN_ERROR)
      showTip('您需要授权相册权限，才能使用上传功能', OK_OR_CANCEL, openPermissions);
  });
  phone.thirdSdkInvoke(PICK_PHOTO, isAndroidMode() ? ['', '', '1', '1'] : { rate: '1', crop: '1' });
}
