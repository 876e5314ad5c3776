import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { showWebPage } from '#startup/consent/agreements';
import { agreementFor, LoadingConfig } from '#startup/consent/loadingConfig';

export function showPurchaseTips(): void {
  playClick();
  if (isAndroidMode()) showWebPage('', agreementFor(LoadingConfig.storeProtocoHtml));
  else pfbm.async().ui('StoreHintLayer').show().autoTop();
}
