import { isAndroidMode, isSkAppStore } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { ClausePage, showClause, showWebPage } from '#startup/consent/agreements';
import { agreementFor, LoadingConfig } from '#startup/consent/loadingConfig';

export function showUserAgreement(): void {
  playClick();
  if (isSkAppStore()) showClause(ClausePage.user);
  else showWebPage('', agreementFor(LoadingConfig.userProtocolHtml));
}

export function showPrivacy(): void {
  if (isAndroidMode()) showWebPage('隐私条款', agreementFor(LoadingConfig.privateHtml));
  else showClause(ClausePage.privacy);
}

export function showAutoRenewal(): void {
  if (isAndroidMode()) showWebPage('自动续费协议', agreementFor(LoadingConfig.autoRenewHtml));
}
