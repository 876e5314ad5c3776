/** What runs underneath the client. One injected record, so that one browser can play every host. */
export interface Host {
  /** The system that the page or the native shell runs on. */
  os: 'android' | 'ios' | 'windows' | 'mac' | 'linux' | 'unknown';
  /** True inside a phone app's own engine, false in any browser. */
  isNative: boolean;
  isMobile: boolean;
  isBrowser: boolean;
  /** True inside the mini-game host, which has no page and no DOM. */
  isMiniGame: boolean;
  language: string;
  /** Files of a native host; absent in a browser. */
  files?: HostFiles;
}

export interface HostFiles {
  writablePath: string;
  exists(path: string): boolean;
  read(path: string): Uint8Array | null;
  write(path: string, data: Uint8Array): boolean;
  remove(path: string): boolean;
  list(path: string): string[];
}

function detect(): Host {
  const agent = globalThis.navigator?.userAgent ?? '';
  const os = /android/i.test(agent)
    ? 'android'
    : /iphone|ipad/i.test(agent)
      ? 'ios'
      : /windows/i.test(agent)
        ? 'windows'
        : /mac os/i.test(agent)
          ? 'mac'
          : /linux/i.test(agent)
            ? 'linux'
            : 'unknown';
  return {
    os,
    isNative: false,
    isMobile: os === 'android' || os === 'ios',
    isBrowser: typeof document !== 'undefined',
    isMiniGame: false,
    language: globalThis.navigator?.language ?? 'zh-CN',
  };
}

export const host: Host = { ...detect(), ...(globalThis as { injectedHost?: Partial<Host> }).injectedHost };

/** Replaces what is known of the host, before the client starts or in a test. */
export function setHost(changes: Partial<Host>): void {
  Object.assign(host, changes);
}
