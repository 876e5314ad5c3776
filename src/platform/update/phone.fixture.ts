import { afterEach, beforeEach, vi } from 'vitest';
import { localStore, openBundle, removeBundle, setBundleSource, setHost } from '#engine';
import { testBundle } from '#engine/testing';
import { readText } from '#engine/update/fileTexts';
import { NodeFiles } from '#engine/update/nodeFiles';
import { findFile } from '#engine/update/searchPaths';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { packManifest, type Release, release } from '../../../practice/update/release';
import { startUpdateServer, type UpdateServer } from '../../../practice/update/server';
import { CheckCode } from './checkCode';
import { useStoredUpdates } from './launch';
import { updateFolder } from './places';
import type { UpdateOptions } from './updateComp';
import { UpdateManager } from './updateManager';

/** What a run has told, and how it ended: with a report or with a restart of the client. */
interface Run {
  /** All reports in order, those with a text as that text. */
  reports: (CheckCode | string)[];
  events: number[];
  /** The fractions of the bar. */
  bar: number[];
  end: CheckCode | 'restart';
}

const isLast = (code: CheckCode): boolean =>
  ![CheckCode.needUpdate, CheckCode.startToUpdata, CheckCode.testTip, CheckCode.checkTip].includes(code as 2);

/** A phone with the client on it. Its files outlast every start. */
class Phone {
  readonly files = new NodeFiles();
  /** Hears of every event of a download. */
  onEvent = (_code: number): void => {};
  private onRestart = () => {};

  constructor() {
    pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
    setHost({ files: this.files, restart: () => this.onRestart() });
  }

  /** Puts a version into the app's package, in place of an earlier one. */
  install(version: Release, server: string): void {
    const { packagePath } = this.files;
    for (const [name, data] of Object.entries(version.files)) this.files.write(packagePath + name, data);
    packManifest(version, packagePath, server);
  }

  /** Begins a new run of the app. */
  start(): void {
    UpdateManager._instanceMap.clear();
    const settings = '{"mode":2,"channelid":10035001}';
    testBundle('resources', [{ path: 'config/package', kind: 'text', content: settings }]);
    useStoredUpdates();
  }

  update(id: number, options: UpdateOptions): Promise<Run> {
    return new Promise(done => {
      const run: Run = { reports: [], events: [], bar: [], end: 'restart' };
      this.onRestart = () => done(run);
      UpdateManager.getInstance().start(
        id,
        options,
        (code, text, _local, _remote, _event, label) => {
          run.reports.push(label ?? text ?? code);
          if (isLast(code)) done(Object.assign(run, { end: code }));
        },
        (code, _text, _event, bytes) => {
          run.events.push(code);
          run.bar.push(bytes);
          this.onEvent(code);
        },
      );
    });
  }

  /** The text of a file in an id's update, if it is there. */
  stored(id: number, name: string): string | null {
    return readText(`${updateFolder(id)}/${name}`);
  }

  /** What the code of a bundle says that the client loads now. */
  async ask(name: string): Promise<unknown> {
    setBundleSource(async () => {
      const code = readText(findFile(`assets/${name}/index.js`)!)!;
      return (await import(`data:text/javascript,${encodeURIComponent(code)}`)).entries;
    });
    const bundle = await openBundle(name);
    removeBundle(bundle);
    return bundle.entries[0].content;
  }
}

/** The code of a bundle that says something. */
export const saying = (text: string): string =>
  `export const entries = [{ path: 'words', kind: 'text', content: '${text}' }];`;

export const LOBBY = 42108;
/** What the login view asks for. */
export const lobbyRun = { isRestart: true, isClearLocalFile: true };

export const lobby = (version: string, hall: string, main = 'main'): Release =>
  release(LOBBY, version, {
    'assets/hall/index.js': saying(hall),
    'assets/hall/art.json': '{}',
    'assets/main/index.js': saying(main),
  });

/** Gives every test a phone with version 1 of the lobby and a server with version 2. */
export function usePhone() {
  let phone: Phone;
  let server: UpdateServer;

  beforeEach(async () => {
    for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
    // The waits before a restart need not last as long here.
    const wait = setTimeout;
    vi.stubGlobal('setTimeout', (fn: () => void, ms = 0, ...rest: []) => wait(fn, ms / 20, ...rest));
    localStore.clear();
    server = await startUpdateServer();
    phone = new Phone();
    phone.install(lobby('1.0.0.1', 'v1'), server.url);
    server.publish(lobby('1.0.0.2', 'v2'));
    phone.start();
  });
  afterEach(() => {
    server.close();
    phone.files.remove(phone.files.root);
    setHost({ files: undefined });
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  return {
    phone: () => phone,
    server: () => server,
    /** The files asked for so far, as "mirror name". */
    downloads: () =>
      server.log.flatMap(path => {
        const [, mirror, name] = /^\/(a|b|zip)\/(?:\d+\/[\d.]+\/?)(.*)$/.exec(path) ?? [];
        return mirror ? [`${mirror} ${name}`] : [];
      }),
  };
}
