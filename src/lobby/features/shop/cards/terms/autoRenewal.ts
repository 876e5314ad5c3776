import { isAndroidMode } from '#framework/util/builds';
import { showWebPage } from '#startup/consent/agreements';
import { agreementFor, LoadingConfig } from '#startup/consent/loadingConfig';

export function showAutoRenewal(): void {
  if (isAndroidMode()) showWebPage('自动续费协议', agreementFor(LoadingConfig.autoRenewHtml));
}
