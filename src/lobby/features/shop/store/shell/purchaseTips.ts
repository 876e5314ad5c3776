import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { showWebPage } from '#startup/consent/agreements';
import { LoadingConfig } from '#startup/consent/loadingConfig';

const GENERAL_CHANNEL = 10002002;

export function showPurchaseTips(): void {
  playClick();
  const agreements = LoadingConfig.storeProtocoHtml;
  if (isAndroidMode()) showWebPage('', agreements[GameConfig.channelid] ?? agreements[GENERAL_CHANNEL]);
  else pfbm.async().ui('StoreHintLayer').show().autoTop();
}
