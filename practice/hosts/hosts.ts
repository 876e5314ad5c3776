import { announceBuild } from './build';
import { DesktopShell } from './desktopShell';
import { MiniGame } from './miniGame';
import type { Store } from './nativeFunctions';
import { AndroidLayer, IosLayer } from './nativeLayer';
import { fetchLocalPicturesPlainly } from './plainPictures';
import { PluginHost } from './pluginHost';
import { WebViewHost } from './webViewHost';

export interface HostSettings {
  /** Name of a member of `ProjectConfig.MODE`. */
  build?: string;
  /** Whose rewarded videos the phone shows. */
  store?: Store;
  /** Tells this phone, and who has logged in on it, from all others. */
  phone?: string;
  /** Address of the server that the desktop shell links the page to. */
  relay?: string;
}

/**
 * The hosts that the client can run in, each as the client expects to find it. They must be there before the client
 * loads: they also tell it what it was built for.
 */
export const hosts = {
  android({ build, store, phone }: HostSettings = {}) {
    announceBuild(
      'ANDROID_MOBILE',
      { os: 'android', isNative: true, isMobile: true, isBrowser: false },
      build,
    );
    return Object.assign(new AndroidLayer(store, phone), { plugins: new PluginHost() });
  },

  ios({ build, store, phone: id }: HostSettings = {}) {
    const phone = new IosLayer(store, id);
    const onEnd = () => phone.onExit?.();
    announceBuild(
      'IOS_MOBILE',
      { os: 'ios', isNative: true, isMobile: true, isBrowser: false, onEnd },
      build,
    );
    return phone;
  },

  desktop({ build, relay }: HostSettings = {}) {
    announceBuild('CEF', { os: 'windows' }, build);
    return new DesktopShell(relay);
  },

  webview({ build }: HostSettings = {}) {
    announceBuild('WEB_WV', { isMobile: true }, build);
    return new WebViewHost();
  },

  wechat({ build, phone }: HostSettings = {}) {
    announceBuild('WECHAT', { os: 'android', isMiniGame: true, isMobile: true, isBrowser: false }, build);
    fetchLocalPicturesPlainly();
    return new MiniGame(phone);
  },
};
