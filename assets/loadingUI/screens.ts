/*
 * Collects the loaders for start-up screens such as login, consent, account and logs, together
 * with general message boxes. After evaluation only names and functions exist; a module follows
 * when its entry is called. There is no scene map here, only `screens`, whose keys are merged into
 * `UINames`.
 */
import type { Named } from '#framework/ui/names';

export const screens = {
  // `messageBox1` to `messageBox3` repeat the keys and modules of the hall map, so these boxes can
  // be found by name through either map.
  messageBox1: () => import('../../src/lobby/base/boxes/MessageBox1Screen'),
  messageBox2: () => import('../../src/lobby/base/boxes/MessageBox2Screen'),
  messageBox3: () => import('../../src/lobby/base/boxes/MessageBox3Screen'),
  // Neither the hall map nor the common-skin map has this key.
  messageBoxUpgrade: () => import('../../src/lobby/base/boxes/MessageBoxUpgradeScreen'),
  accountLayer: () => import('../../src/startup/account/AccountLayerScreen'),
  resetAccountLayer: () => import('../../src/startup/account/ResetAccountLayerScreen'),
  clauseLayer: () => import('../../src/startup/consent/ClauseLayerScreen'),
  loginTipsLayer: () => import('../../src/startup/consent/LoginTipsLayerScreen'),
  tipsMessageBox: () => import('../../src/startup/consent/TipsMessageBoxScreen'),
  webHtmlLayer: () => import('../../src/startup/consent/WebHtmlLayerScreen'),
  clickEffect: () => import('../../src/startup/layers/ClickEffectScreen'),
  forbidLayer: () => import('../../src/startup/layers/ForbidLayerScreen'),
  messageBoxTip: () => import('../../src/startup/layers/MessageBoxTipScreen'),
  // The capital P belongs to the key, and the layout's node name is spelled the same way.
  PersistRootNodeLayer: () => import('../../src/startup/layers/PersistRootNodeLayerScreen'),
  waitingLayer: () => import('../../src/startup/layers/WaitingLayerScreen'),
  'channelLogin/LoginBtn_Android_Normal': () => import('../../src/startup/login/LoginBtnAndroidNormalScreen'),
  'channelLogin/LoginBtn_Android_Third': () => import('../../src/startup/login/LoginBtnAndroidThirdScreen'),
  'channelLogin/LoginBtn_IOS_Shen': () => import('../../src/startup/login/LoginBtnIOSShenScreen'),
  // The DVSK loading map has the same key with `LoadingUIDVSKScreen`, so one name covers both
  // versions.
  loadingUI: () => import('../../src/startup/login/LoadingUIScreen'),
  hotChooseLayer: () => import('../../src/startup/logs/HotChooseLayerScreen'),
  logLayer: () => import('../../src/startup/logs/LogLayerScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
