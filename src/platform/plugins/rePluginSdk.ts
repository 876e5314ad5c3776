import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { checkVersion } from '#framework/util/version';
import { getZelofishCpsId } from './cpsId';
import { isAndroidApp, tellApp } from './nativeMessages';
import { pluginCodes } from './pluginCodes';

/** Where in the lobby the player has met a plug-in game. */
const ScenePostType = { icon: 1, activity: 2 } as const;

/** The last app version of each edition that could not yet open plug-ins by itself. */
const lastWithoutOpening: Record<number, string> = {
  [BaoTiLeiXingID.DVSK]: '4.9.18',
  [BaoTiLeiXingID.TROV]: '5.9.18',
  [BaoTiLeiXingID.VQSK]: '6.9.18',
  [BaoTiLeiXingID.TPMJ]: '7.9.18',
};

let callBack: ((code: string, message: string) => void) | null = null;
let source: number = ScenePostType.icon;

/**
 * Games that are apps of their own, which the Android app downloads and runs as plug-ins. The answers arrive at one
 * callback. Elsewhere every operation answers with a fixed result, so that the lobby's way through them can be tried.
 */
export const RePluginSdk = {
  ...pluginCodes,
  ScenePostType,
  getZelofishCpsId,

  /** The last callback counts. */
  setCallBack(cb: typeof callBack): void {
    callBack = cb;
  },

  addRepluginSDKListener(cb: typeof callBack): void {
    callBack = cb;
  },

  onNativeCakkBack(code: string, message: string): void {
    console.log('RePluginSdk', code);
    callBack?.(code, message);
  },

  getPluginsInfo(app_id: string, hostAppInfo = ''): void {
    ask('getPluginsInfo', { app_id, hostAppInfo }, pluginCodes.RePluginSdk_getPluginsInfo_success);
  },

  queryPluginStatus(pluginId: string): void {
    const status = { plugin_current_version: '1.0.1', plugin_last_version: '1.0.2', update_type: 0 };
    const code = pluginCodes.RePluginSdk_queryPluginStatus_available;
    ask('queryPluginStatus', { pluginId }, code, JSON.stringify(status));
  },

  installPlugin(pluginId: string): void {
    if (isAndroidApp()) tell('installPlugin', { pluginId });
    else simulateInstall(pluginCodes.RePluginSdk_installPlugin_success);
  },

  /** Gives up after so many seconds without a network, or with a weak one. */
  installPlugin2(pluginId: string, noNetTimeout = '5', weakNetTimeout = '15'): void {
    if (isAndroidApp()) tell('installPlugin', { pluginId, noNetTimeout, weakNetTimeout });
    else simulateInstall(pluginCodes.RePluginSdk_installPlugin_downloadFailure, '4|3');
  },

  startApk(pluginId: string, loginJsonStr = ''): void {
    ask('startApk', { pluginId, loginJsonStr }, pluginCodes.RePluginSdk_startApk_success);
  },

  unInstallPlugin(pluginId: string): void {
    ask('unInstallPlugin', { pluginId }, pluginCodes.RePluginSdk_unInstallPlugin_success);
  },

  clearDownloadCache(pluginId: string): void {
    ask('clearDownloadCache', { pluginId }, pluginCodes.RePluginSdk_plugin_clear_success);
  },

  isInstallPlugin(pluginId: string): void {
    ask('isInstallPlugin', { pluginId }, pluginCodes.RePluginSdk_isInstallPlugin_notInstall);
  },

  preloadPlugin(pluginId: string): void {
    ask('preloadPlugin', { pluginId }, pluginCodes.RePluginSdk_preloadPlugin_success);
  },

  /** Whether the installed app is new enough for the operations below. */
  isSupportOpenPluginApk(): boolean {
    const last = lastWithoutOpening[GameConfig.baotileixing];
    return !!last && checkVersion(last);
  },

  /** Downloads, installs and opens a plug-in in one go. */
  openPlugin(pluginId: string, loginJsonStr: string): void {
    if (isAndroidApp()) tellNewApp('openPlugin', { pluginId, loginJsonStr });
    else simulateInstall(pluginCodes.RePluginSdk_installPlugin_success);
  },

  /** `allow` is "1" or "0"; the app reads it under either name. */
  allowStartPlugin(pluginId: string, loginJsonStr: string, allow: string): void {
    const args = { pluginId, loginJsonStr, isallow: allow, isAllow: allow };
    if (isAndroidApp()) tellNewApp('allowStartPlugin', args);
    else RePluginSdk.onNativeCakkBack(pluginCodes.RePluginSdk_plugin_open_fail, '');
  },

  allowUserPrivacy(): void {
    tellNewApp('allowUserPrivacy');
  },

  /** The place that the later reports name. */
  setPostSceneType(type: number): void {
    source = type;
  },

  postToTollerquina(jsonStr: string): void {
    tellNewApp('postToTollerquina', { jsonStr });
  },

  postToTollerquinaExposure(): void {
    report('曝光', { eventId: '1001', source });
  },

  postToTollerquinaPlugin(): void {
    report('openPlugin接口调用', { source });
  },

  postToTollerquinaIsAllow(is_allow = '1'): void {
    report('是否允许启动捕鱼', { is_allow });
  },
};

function tell(operation: string, args?: object): void {
  const text = args ? JSON.stringify(args) : '';
  tellApp(`RePluginSdk_${operation}`, text, RePluginSdk.onNativeCakkBack);
}

function tellNewApp(operation: string, args?: object): void {
  if (isAndroidApp() && RePluginSdk.isSupportOpenPluginApk()) tell(operation, args);
}

/** `code` and `message` are the result where there is no plug-in framework. */
function ask(operation: string, args: object, code: string, message = ''): void {
  if (isAndroidApp()) tell(operation, args);
  else RePluginSdk.onNativeCakkBack(code, message);
}

/** A download that takes ten seconds and then ends with this result. */
function simulateInstall(code: string, message = ''): void {
  let percent = 0;
  const timer = setInterval(() => {
    RePluginSdk.onNativeCakkBack(pluginCodes.RePluginSdk_installPlugin_downloading, String(++percent));
    if (percent < 100) return;
    clearInterval(timer);
    RePluginSdk.onNativeCakkBack(code, message);
  }, 100);
}

function report(label: string, fields: object): void {
  const record = { pg: 'P1175', blk: 'BHO999', bl: '宿主埋点', label, Act: 'push', ...fields };
  RePluginSdk.postToTollerquina(JSON.stringify(record));
}
