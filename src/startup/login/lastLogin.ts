import type { Node } from '#engine';
import { THIRD_LOGIN_TYPE, UserType } from '#session/login/index';
import { loginPresenter } from './loginPresenter';

/** The nodes that mark the button of the last login, by the login's user type. */
const marks: Record<number, string> = {
  [UserType.userid]: 'ZW_LastLogin_Userid',
  [UserType.identify]: 'ZW_LastLogin_Identify',
};

/** Those of the logins with an account elsewhere, by its kind. */
const thirdMarks: Record<number, string> = {
  [THIRD_LOGIN_TYPE.mobile]: 'ZW_LastLogin_Mobile',
  [THIRD_LOGIN_TYPE.weiXin]: 'ZW_LastLogin_WeiXin',
  [THIRD_LOGIN_TYPE.apple]: 'ZW_LastLogin_Apple',
};

function lastMark(): string | undefined {
  const { userType, thirdLoginType } = loginPresenter.getLastLoginType();
  if (!userType) return undefined;
  if (Number(userType) !== UserType.vkr) return marks[Number(userType)];
  return thirdLoginType ? thirdMarks[Number(thirdLoginType)] : undefined;
}

/** Marks the button with which the player logged in last, and no other. Not every view has all of them. */
export function showLastLogin(nodes: Readonly<Record<string, Node>>): void {
  const last = lastMark();
  for (const name of [...Object.values(marks), ...Object.values(thirdMarks)])
    if (nodes[name]) nodes[name].active = name === last;
}
