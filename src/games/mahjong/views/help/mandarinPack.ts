import { getBundle, loadBundle } from '#engine';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { showQuestion } from '#games/common/model/boxes';
import { hideLayer } from '#games/common/model/layers';
import { ui } from '../../model/bus';
import { MANDARIN_BUNDLE } from '../../model/sounds/voices';

type Done = (isReady: boolean) => void;

/** Makes the Mandarin voices ready. Where they would have to be downloaded, it `mayAsk` the player or gives up. */
export function loadMandarin(mayAsk: boolean, done: Done): void {
  const finish: Done = isReady => {
    if (isReady) BundleUtil.preloadDir(MANDARIN_BUNDLE, '');
    done(isReady);
  };
  BundleUtil.isNeedDownBundle(MANDARIN_BUNDLE, (isMissing, error) => {
    if (isMissing && mayAsk) downRemotePack(finish);
    else finish(!isMissing && !error);
  });
}

function downRemotePack(done: Done): void {
  if (getBundle(MANDARIN_BUNDLE)) return done(true);
  showQuestion('是否下载普通话音频资源包？', {
    cancel: () => done(false),
    ok() {
      ui.async().ui('waitingLayer').show().callFun('onResetText', '普通话语音包下载中...').autoTop();
      loadBundle(MANDARIN_BUNDLE, null, error => {
        hideLayer('waitingLayer');
        done(!error);
      });
    },
  });
}
