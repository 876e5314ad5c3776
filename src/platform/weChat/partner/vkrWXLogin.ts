import * as read from '#framework/format/read';
import { type ButtonStyle, mayReadProfile, type UserInfoButton, weChatPage } from '../runtime';
import { VkrSdkType } from '../vkrSdkType';
import { ClassStorage } from './classStorage';
import { askPartner, persistently } from './partnerPlatform';
import { VkrConfig } from './vkrConfig';
import { VkrPlatformBase } from './vkrPlatformBase';
import { VKRSDK } from './vkrSDK';

const { login_success, login_fail, get_user_info_success, get_user_info_fail } = VkrSdkType;
const AUTHORISED = 40014003;

const LOGIN_FAILED = '登录失败';
const REFUSED = '玩家拒绝授权';

export const readSession = read.record({ sid: read.text });

/** The login with WeChat, and the player's profile there. */
class VKRWXLogin extends VkrPlatformBase {
  override readonly clsName = 'VKRWXLogin';
  private button: UserInfoButton | null = null;
  /** Holds also for a button that is still being made. */
  private isHidden = false;

  override initVkr(): void {
    const functions = {
      wxlogin: () => this.login(),
      wx_requestAuth: () => this.requestAuth(),
      wx_getuserinfo: (place: unknown) => this.getUserInfo(place as ButtonStyle),
      wx_hideuserinfo: () => this.setHidden(true),
      wx_showuserinfo: () => this.setHidden(false),
      wx_destroyuserinfo: () => this.destroyButton(),
    };
    for (const [name, handler] of Object.entries(functions))
      this.registerFunction(name, this.clsName, handler);
  }

  override login(): void {
    weChatPage.wx?.login({
      success: ({ code }) => {
        if (code) this.loginToVkr(code);
        else this.sendVkrCallBack(login_fail, LOGIN_FAILED);
      },
    });
  }

  /** Exchanges WeChat's login code for a session at the partner platform. */
  private loginToVkr(code: string): void {
    const question = () => ({
      app_id: VkrConfig.appId,
      package_id: VkrConfig.packageId,
      channel_id: VkrConfig.channelId,
      platform_id: String(this.getPlatformId()),
      third_data: JSON.stringify({ session: code, v: 2 }),
      trace: VKRSDK.getRandNonceStr(),
    });
    persistently(() => askPartner(`${VkrConfig.vkrLoginUrl}/login`, question())).then(
      ({ code, data }) => {
        const { sid } = readSession(data);
        if (code === 0 && sid) this.sendVkrCallBack(login_success, sid);
        else this.sendVkrCallBack(login_fail, LOGIN_FAILED);
      },
      reason => this.sendVkrCallBack(login_fail, reason),
    );
  }

  private requestAuth(): void {
    const { wx } = weChatPage;
    wx?.getSetting({
      success: setting => {
        if (mayReadProfile(setting)) return this.sendVkrCallBack(AUTHORISED, '玩家已经同意授权');
        wx.openSetting({
          success: changed => {
            if (mayReadProfile(changed)) this.sendVkrCallBack(AUTHORISED, '玩家同意授权');
            else this.sendVkrCallBack(get_user_info_fail, REFUSED);
          },
        });
      },
    });
  }

  private setHidden(isHidden: boolean): void {
    this.isHidden = isHidden;
    if (isHidden) this.button?.hide();
    else this.button?.show();
  }

  private getUserInfo({ left, top, width, height }: ButtonStyle): void {
    const { wx } = weChatPage;
    this.setHidden(false);
    const report = ({ userInfo }: { userInfo?: object }) => {
      if (userInfo) this.sendVkrCallBack(get_user_info_success, JSON.stringify(userInfo));
      else this.sendVkrCallBack(get_user_info_fail, REFUSED);
    };
    wx?.getSetting({
      success: setting => {
        if (mayReadProfile(setting)) return wx.getUserInfo({ success: report, fail: () => report({}) });
        if (this.button) return;
        this.button = wx.createUserInfoButton({
          type: 'image',
          image: '',
          lang: 'zh_CN',
          withCredentials: true,
          style: { left, top, width, height },
        });
        this.button.onTap(report);
        if (this.isHidden) this.button.hide();
      },
    });
  }

  /** The query gives a button that is still being made the time to appear. */
  private destroyButton(): void {
    weChatPage.wx?.getSetting({
      complete: () => {
        this.button?.destroy();
        this.button = null;
      },
    });
  }

  override getPlatformId(): number {
    return 40014;
  }

  override getPlatformBuild(): number {
    return 1;
  }

  override getPlatformVersion(): string {
    return '1.0.0';
  }
}

ClassStorage.set('VKRWXLogin', VKRWXLogin);
