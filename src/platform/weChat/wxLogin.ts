import { type Node, visible, windowSize } from '#engine';
import {
  type ButtonStyle,
  mayReadProfile,
  type UserInfoButton,
  type UserInfoResult,
  weChatPage,
} from './runtime';
import { WxLoginCode } from './wxLoginCode';

/** The login button, in design units from the middle of the screen. */
export interface WxBtnInfo {
  node: Node;
  size: { width: number; height: number };
  pos: { x: number; y: number };
}

/** `result` is what the runtime has answered. */
type Report = (step: WxLoginCode, result: object) => void;

let sessionCode = '';
let btnInfo: WxBtnInfo | undefined;
let button: UserInfoButton | undefined;

export function setBtnInfo(info?: WxBtnInfo): void {
  btnInfo = info;
}

/** The code of the last login; the server exchanges it for the player's identity. */
export const getWxSessionCode = (): string => sessionCode;

/** Logs the player in with WeChat and reads his profile, if need be after a tap on the login button. */
export function login(cb: Report): void {
  weChatPage.wx?.login({
    success: result => {
      if (!result.code) return cb(WxLoginCode.loginErr, result);
      sessionCode = result.code;
      cb(WxLoginCode.loginSuccess, result);
      getSetting(cb);
    },
    fail: result => cb(WxLoginCode.loginFail, result),
  });
}

function getSetting(cb: Report): void {
  weChatPage.wx?.getSetting({
    success: result => {
      const isAuthorised = mayReadProfile(result);
      cb(isAuthorised ? WxLoginCode.getSettingSuccess : WxLoginCode.getSettingNoting, result);
      if (isAuthorised) getUserInfo(cb);
      else createUserInfoButton(cb);
    },
    fail: result => cb(WxLoginCode.getSettingFail, result),
  });
}

function getUserInfo(cb: Report): void {
  weChatPage.wx?.getUserInfo({
    success: result => cb(WxLoginCode.getUserInfoSucess, result),
    fail: result => cb(WxLoginCode.getUserInfoFail, result),
  });
}

/** WeChat gives the profile only for a tap on a button of its own, which lies unseen over ours. */
function createUserInfoButton(cb: Report): void {
  const { wx } = weChatPage;
  if (!wx || !btnInfo) return;
  btnInfo.node.active = true;
  button?.destroy();
  const own = wx.createUserInfoButton({ type: 'text', text: '', style: styleOver(btnInfo) });
  button = own;
  own.onTap((result: UserInfoResult) => {
    const isGranted = !!result.userInfo;
    wx.showToast({ title: isGranted ? '授权成功' : '授权失败' });
    if (isGranted) own.hide();
    cb(isGranted ? WxLoginCode.tapSucess : WxLoginCode.tapFail, result);
  });
}

function styleOver({ size, pos }: WxBtnInfo): ButtonStyle {
  const [x, y] = [windowSize.width / visible.width, windowSize.height / visible.height];
  return {
    left: (visible.width / 2 + pos.x - size.width / 2) * x,
    top: (visible.height / 2 - pos.y - size.height / 2) * y,
    width: size.width * x,
    height: size.height * y,
    lineHeight: 0,
    backgroundColor: '',
    color: '#ffffff',
    textAlign: 'center',
    fontSize: 16,
    borderRadius: 4,
  };
}
