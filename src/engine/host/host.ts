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
  /** The files of a phone app; absent in a browser. */
  files?: HostFiles;
  /** Begins a new run of the client; `restartClient` calls it in time. */
  restart(): void;
  /** Hears that the client has ended. What it drew last stays on the screen until the host takes it away. */
  onEnd?(): void;
}

/** Files that are read and written at once. A path is absolute; that of a folder may end with "/" or not. */
export interface HostFiles {
  /** The folder that the client may fill. Ends with "/". */
  readonly writablePath: string;
  /** The folder of what was installed with the app. Ends with "/". */
  readonly packagePath: string;
  /** Also true for a folder. */
  exists(path: string): boolean;
  /** Null for what is no file. */
  read(path: string): Uint8Array | null;
  /** Makes the folders on the way. */
  write(path: string, data: Uint8Array): boolean;
  /** Moves a file or a folder. It replaces what stands at the new place. */
  rename(from: string, to: string): boolean;
  /** A folder goes with all that it holds. */
  remove(path: string): void;
  /** All files and folders below a folder, each folder before what it holds and with "/" at its end. */
  list(path: string): string[];
  /** Resolves when all that was written so far outlasts the run, and fails when it can't. */
  saved(): Promise<void>;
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
    restart: () => globalThis.location?.reload(),
  };
}

export const host: Host = { ...detect(), ...(globalThis as { injectedHost?: Partial<Host> }).injectedHost };

/** Replaces what is known of the host, before the client starts or in a test. */
export function setHost(changes: Partial<Host>): void {
  Object.assign(host, changes);
}

/** Starts the client anew, with all that this run could write. */
export async function restartClient(): Promise<void> {
  await host.files?.saved().catch(() => {});
  host.restart();
}
