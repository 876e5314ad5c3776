import type { NetCallback, NetOptions } from '../http/net';

/**
 * What the framework and the connections ask of the hosts around the client. The platform layer, which knows how to
 * reach each of them, puts its own bridges in place when it loads; until then every call does nothing.
 */
export interface HostBridges {
  /** The phone's native layer. */
  native: {
    isSupportFunction(name: string): boolean;
    thirdSdkInvoke(name: string, args?: unknown): string | undefined;
  };
  /** Calls a static method of the Android app's main activity. */
  activity(method: ActivityMethod): string | undefined;
  /** A host app's web view, which makes the HTTP requests itself. */
  webView: {
    sendNet(
      method: 'get' | 'post',
      url: string,
      params: object | null | undefined,
      cb: NetCallback | undefined,
      opt: NetOptions | undefined,
    ): void;
  };
  /** The WeChat mini-game runtime. */
  miniGame: {
    /** The left edge of the runtime's menu button and the width of the screen, in screen points. */
    menuButton(): { left: number; screenWidth: number } | null;
    onNetworkStatusChange(cb: (isConnected: boolean, networkType: string) => void): void;
  };
  /** The audio library of the desktop shell's page; without one the engine plays there too. */
  pageAudio: PageAudio | null;
  /** Starts the analytics client of the phone apps. */
  startAnalytics(project: AnalyticsProject): AnalyticsClient | null;
}

export type ActivityMethod = 'getVersionName' | 'getSystemModel' | 'getSystemVersion' | 'getAppName' | 'exit';

export interface PageAudio {
  /** A sound from the first of these addresses that can be played. */
  make(sources: string[]): PageSound;
  /** One volume serves all sounds. */
  setVolume(volume: number): void;
}

export interface PageSound {
  setLoop(loop: boolean): void;
  onEnd(fn: () => void): void;
  play(): void;
  pause(): void;
  stop(): void;
}

export interface AnalyticsProject {
  appId: string;
  serverUrl: string;
}

export interface AnalyticsClient {
  login(userId: string): void;
  identify(deviceId: string): void;
  /** Goes with every later event. */
  setSuperProperties(properties: object): void;
  track(event: string, properties: object): void;
}

export const hostBridges: HostBridges = {
  native: { isSupportFunction: () => false, thirdSdkInvoke: () => undefined },
  activity: () => undefined,
  webView: { sendNet: () => {} },
  miniGame: { menuButton: () => null, onNetworkStatusChange: () => {} },
  pageAudio: null,
  startAnalytics: () => null,
};
