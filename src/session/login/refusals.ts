import { deployment } from '#framework/config/deployment';

/** Refusals whose reply tells in `ext` how the account is to be upgraded. */
export const LoginStateErrorCode = { NEED_UPGRADE_ACCOUNT: 41, FINISH_UPDATE_ACCOUNT: 42 } as const;

/** The player has logged in on another device, and comes back to this one only by a login of his own. */
export const LOGIN_ELSEWHERE = '您的账号在其它设备登录，您被迫下线，快去查查账号是否安全！';

/** The flag of a refusal that brings its own message for the player. */
export const TOLD_BY_SERVER = 1;

const wrongAccount = (flag: number) => `抱歉！您输入的账号错误或密码不正确！(${flag})`;
const expired = '您的登录信息已失效，请重新登录!';

/**
 * What the player reads when a login is refused, by the reply's flag. A lost link is no longer reconnected after one
 * of these.
 */
export const LoginErrorCodeMsg: Readonly<Record<number, string>> = {
  4: wrongAccount(4),
  23: '认证失败，请稍后再试！(23)',
  41: wrongAccount(41),
  42: wrongAccount(42),
  43: wrongAccount(43),
  48: '您输入的账号或者密码错误，请检查后重新输入！',
  49: '您的账号已经绑定电脑，请解绑之后再来登录！',
  50: `账号已被封号，请联系客服电话：${deployment.customerServicePhone}`,
  72: expired,
  74: expired,
  101: wrongAccount(101),
  102: wrongAccount(102),
  147: '登录信息认证失败，请联系客服！(147)',
};
