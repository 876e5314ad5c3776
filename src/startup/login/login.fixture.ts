import { bundles } from 'virtual:bundles';
import { afterEach, beforeEach, vi } from 'vitest';
import {
  Button,
  credentials,
  type Entry,
  getScene,
  inspector,
  localStore,
  pageStore,
  runScene,
  SceneAsset,
  setBundleSource,
  Toggle,
} from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID, GameConfig, Platform } from '#framework/config/index';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { ImManager } from '#session/im/imModuleIndex';
import { standInLink } from '#session/links/standInLink.fixture';
import { type LoginCallback, LoginData, LoginManager, UserData } from '#session/login/index';
import firstScene from '../first/LoadingDVSKScreen';
import collectionScene from '../first/LoadingScreen';
import type { LoginStart } from './loginStart';

const parts = ['nodeModules', 'resources', 'loadingUI', 'loadingUI_DVSK'];
const built = new Map(
  await Promise.all(parts.map(async name => [name, (await bundles[name]()).entries] as const)),
);
/** Two pictures stand for all that the lobby brings. */
const lobby = new Map<string, Entry[]>([
  ['hall', ['hall', 'store'].map(name => picture(`res/texture/${name}/one`))],
  ['commonSkin', []],
  ['hall_DVSK', []],
]);

function picture(path: string): Entry {
  return { path, kind: 'picture', picture: { width: 8, height: 8, source: { svg: '' } } };
}

type Login = Parameters<LoginManager['login']>;

/** What the tests see of the client's surroundings. */
export const around = {
  /** The bundles that were asked for. */
  bundles: [] as string[],
  /** Those that can't be had. */
  missing: [] as string[],
  /** What the package says of itself. */
  settings: {} as unknown,
  logins: [] as Login[],
  /** Scenes that were to be opened. */
  scenes: [] as string[],
};

/** Gives each test a first start of the client, without a gateway. */
export function useLoginScene(): void {
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole();
    standInLink();
    const settings = { mode: 2, channelid: 10002001 };
    Object.assign(around, { bundles: [], missing: [], settings, logins: [], scenes: [] });
    Object.assign(pcFrame, { PLATFORM: Platform.WEB });
    Object.assign(GameConfig, { skinId: BaoTiLeiXingID.DVSK, value: -1, channelid: 10002002 });
    Object.assign(GameConfig, { baotileixing: BaoTiLeiXingID.TROV, channeltype: 10002 });
    localStore.clear();
    pageStore.clear();
    setBundleSource(async name => {
      around.bundles.push(name);
      return entriesOf(name);
    });
    vi.spyOn(Net.ajax, 'get').mockImplementation((url, _params, callback) => {
      const bundle = /assets\/(\w+)\/config/.exec(url)?.[1] ?? '';
      callback?.(around.missing.includes(bundle) ? 'error' : null, {}, {});
    });
    vi.spyOn(LoginManager.getInstance(), 'login').mockImplementation(
      (...login) => void around.logins.push(login),
    );
    vi.spyOn(ImManager.getInstance('im'), 'connectIm').mockImplementation(() => {});
    vi.spyOn(LoginData, 'isFirstLogin').mockReturnValueOnce(true).mockReturnValue(false);
    vi.spyOn(LoginData, 'isFirstAutoLogin').mockReturnValueOnce(true).mockReturnValue(false);
  });
  afterEach(async () => {
    pfbm.releaseAll();
    credentials.removeItem('lastSessionId2');
    UserData.wx_authorize = false;
    await pass(20);
    vi.restoreAllMocks();
  });
}

function entriesOf(name: string): Entry[] {
  const entries = built.get(name) ?? lobby.get(name);
  if (!entries) throw new Error(`no bundle "${name}"`);
  return entries.map(entry =>
    entry.path === 'config/package' ? { ...entry, content: around.settings } : entry,
  );
}

/** Opens the edition's login scene and lets so much time pass. */
export async function openLogin(ms = 1000): Promise<void> {
  const scene = GameConfig.isSkin() ? firstScene : collectionScene;
  runScene(new SceneAsset('main/loading', 'scene/loading', 'main', scene));
  await pass(ms);
}

export const loginView = () =>
  canvas().getChildByName('loadingUI')!.getComponent(`LoadingUI${GameConfig.skinName}`) as LoginStart;

/** The panel with the login buttons. */
export const panel = () =>
  canvas()
    .getChildByName('LoadingBG')
    ?.children.find(({ name }) => name.startsWith('LoginBtn'));

/** All texts that can be seen, each on one line. */
export const texts = () => inspector.texts().map(text => text.replaceAll('\n', ''));

/** Taps a button by its name or its text. */
export async function tap(name: string): Promise<void> {
  const scene = getScene()!;
  const buttons = scene.getComponentsInChildren(Button).filter(({ node }) => node.activeInHierarchy);
  const captionOf = ({ node }: Button) =>
    (node.getChildByName('Label')?.getComponent('Label') as { text?: string } | null)?.text;
  const button = buttons.find(one => one.node.name === name || captionOf(one) === name);
  if (!button) throw new Error(`nothing to tap is called "${name}"`);
  button.click();
  await pass(100);
}

export async function tick(): Promise<void> {
  const toggle = loginView().checkToggle as Toggle;
  toggle.isChecked = true;
  await pass(20);
}

/** The gateway's answer to the latest login. */
export async function answer(...reply: Parameters<LoginCallback>): Promise<void> {
  around.logins.at(-1)![2]!(...reply);
  await pass(100);
}
