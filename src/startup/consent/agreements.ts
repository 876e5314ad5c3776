import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode, isSkAppStore } from '#framework/util/builds';
import { agreementFor, LoadingConfig } from './loadingConfig';

/** The agreements that are built into the client. */
export const ClausePage = { privacy: 1, user: 2, thirdParties: 3, login: 4 } as const;

/** Opens a built-in agreement above everything. */
export function showClause(page: number): void {
  pfbm.async().ui('clauseLayer').show().callFun('setData', page).autoTop();
}

/** Opens a web page above everything. */
export function showWebPage(title: string, address: string): void {
  pfbm.async().ui('webHtmlLayer').show().callFun('setData', title, address).autoTop();
}

export function showUserAgreement(): void {
  if (isSkAppStore()) showClause(ClausePage.user);
  else showWebPage('', agreementFor(LoadingConfig.userProtocolHtml));
}

export function showPrivacyPolicy(): void {
  if (isAndroidMode()) showWebPage('隐私条款', agreementFor(LoadingConfig.privateHtml));
  else showClause(ClausePage.privacy);
}

export function showLoginAgreement(): void {
  if (isAndroidMode()) showWebPage('登录协议', agreementFor(LoadingConfig.loginHtml));
  else showClause(ClausePage.login);
}
