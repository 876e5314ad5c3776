import { TK_ID } from '#framework/analytics/ids';
import { WxLoginCode } from '#platform/weChat/wxLoginCode';
import { EventName, loginBus } from './loginEvents';
import { reportLogin } from './reportLogin';

interface Step {
  event?: Exclude<keyof typeof EventName, 'RE_CONNECT_UI'>;
  report?: [id: number, label: string];
}

/** What the screens and the analytics hear of each step. */
const steps: Record<WxLoginCode, Step> = {
  [WxLoginCode.loginSuccess]: {
    event: 'WX_LOGIN_SUCCESS',
    report: [TK_ID.ZW_TK_BTN_WX_LOGIN_SUCCESS, '微信方面登录成功'],
  },
  [WxLoginCode.loginErr]: {
    event: 'WX_LOGIN_ERROR',
    report: [TK_ID.ZW_TK_BTN_WX_LOGIN_FAIL_O, '另一种微信方面登录失败'],
  },
  [WxLoginCode.loginFail]: {
    event: 'WX_LOGIN_FAIL',
    report: [TK_ID.ZW_TK_BTN_WX_LOGIN_FAIL, '微信方面登录失败'],
  },
  [WxLoginCode.getSettingSuccess]: {
    event: 'WX_SETTING_SUCCESS',
    report: [TK_ID.ZW_TK_EVENT_EXIT_LOCAL_AUTHORIZE, '本地有授权记录'],
  },
  [WxLoginCode.getSettingNoting]: {
    event: 'WX_SETTING_NOTING',
    report: [TK_ID.ZW_TK_EVENT_NOEXIT_LOCAL_AUTHORIZE, '本地没有授权记录'],
  },
  [WxLoginCode.getSettingFail]: {
    event: 'WX_SETTING_FAIL',
    report: [TK_ID.ZW_TK_EVENT_FAIL_LOCAL_AUTHORIZE, '获取微信本地授权记录失败'],
  },
  [WxLoginCode.getUserInfoSucess]: {},
  [WxLoginCode.getUserInfoFail]: {
    event: 'WX_USERINFO_FAIL',
    report: [TK_ID.ZW_TK_EVENT_WX_USERINFO_FAIL, '直接获取微信玩家信息失败'],
  },
  [WxLoginCode.tapSucess]: {
    event: 'WX_AUTH_SUCCESS',
    report: [TK_ID.ZW_TK_BTN_WX_USERINFO_GETOK, '微信用户点击授权登录成功'],
  },
  [WxLoginCode.tapFail]: {
    event: 'WX_AUTH_FAIL',
    report: [TK_ID.ZW_TK_BTN_WX_USERINFO_GETFAIL, '微信用户点击授权登录失败'],
  },
};

export function announceStep(step: WxLoginCode, result: object): void {
  const { event, report } = steps[step];
  if (event) loginBus.emit(EventName[event]);
  if (!report) return;
  // The outcome of WeChat's own login is worth knowing, but not the code with which the player could be logged in.
  const isLogin = step <= WxLoginCode.loginFail;
  reportLogin(...report, isLogin ? { data: JSON.stringify({ ...result, code: undefined }) } : {});
}
