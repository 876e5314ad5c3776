import { localStore } from '#engine';
import { LocalStorageConfig } from '#lobby/base/data/localStorageConfig';
import { userInfoController } from '#lobby/base/identity/index';
import { VkrSdkType } from '#platform/weChat/vkrSdkType';
import { weChatManager } from '#platform/weChat/weChatManager';
import { UserData } from '#session/userData';

const { weiXin_Try_Change_NickName: KEY } = LocalStorageConfig;

/** Takes the picture of the player's WeChat profile over, if this is one, and tries its name. */
export function takeWeChatProfile(code: number, text: string): boolean {
  // The button would keep a player who has refused from his own profile, which lies behind it.
  if (code === VkrSdkType.get_user_info_fail) weChatManager.getInstance().destroyUserInfoBtn();
  if (code !== VkrSdkType.get_user_info_success || !text) return false;
  weChatManager.getInstance().destroyUserInfoBtn();
  try {
    const { avatarUrl, nickName } = JSON.parse(text);
    UserData.headUrl = avatarUrl;
    weiXinTryChangeNickName(nickName);
    return true;
  } catch {
    return false;
  }
}

/**
 * Makes it his nickname here as well, unless the server knows that he has chosen another one. A name that was tried on
 * this device is not tried again.
 */
function weiXinTryChangeNickName(name = ''): void {
  if (name === (localStore.getItem(KEY) ?? '')) return;
  userInfoController.reqChangeName(name, 0);
  localStore.setItem(KEY, name);
}
