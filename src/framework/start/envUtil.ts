import { host } from '#engine';

export const EnvUtil = {
  /** Inside the WeChat mini-game host. */
  isWxGame: (): boolean => host.isMiniGame,

  /** A Windows program or a desktop browser. */
  isTestMode: (): boolean => (host.isNative && host.os === 'windows') || (host.isBrowser && !host.isMobile),
};
