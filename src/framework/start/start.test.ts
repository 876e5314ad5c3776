import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import * as engine from '#engine';
import { CefUtil } from '../bridges/cefUtil';
import { shellPage } from '../bridges/shell';
import { GameConfig } from '../config/gameConfig';
import { Srs } from '../config/servers';
import { pcFrame } from '../pcFrame';
import { buildGlobals } from './buildParams';
import { Index } from './index';
import { ProjectConfig } from './projectConfig';

const { localStore, safeArea } = engine;
const kept = {
  console: { ...console },
  store: { ...localStore },
  area: safeArea.get,
  skinId: GameConfig.skinId,
};
let logged: string[];

beforeEach(() => {
  logged = [];
  console.log = (...line: unknown[]) => logged.push(line.join(' '));
  localStore.clear();
});
afterEach(() => {
  Object.assign(console, kept.console);
  Object.assign(localStore, kept.store);
  Object.assign(GameConfig, { skinId: kept.skinId });
  ProjectConfig.mode = ProjectConfig.MODE.DEBUG;
  safeArea.get = kept.area;
  engine.setFrameRate(60);
  delete shellPage.app;
  delete shellPage.localData;
});

/** Goes through the steps of a start again, as a build with these parameters. */
function start(selectPlatform?: string, selectBuildType?: string): void {
  buildGlobals.div_build_params = { selectPlatform, selectBuildType };
  Index.initConfig();
  Index.initData();
}

it.each([
  ['RELEASE', 'IOS_MOBILE', 1, 4],
  ['DEBUG', 'WECHAT', 0, 6],
  [undefined, undefined, 0, 2],
  ['constructor', 'toString', 0, 2],
])('takes a %s build for %s', (type, platform, mode, PLATFORM) => {
  start(platform, type);
  expect(pcFrame).toMatchObject({ buildMode: mode, PLATFORM, gameVer: '1.0.35', areaid: 10, md5Obj: {} });
  expect(globalThis).toMatchObject({
    gt: globalThis,
    lumo: { GameConfig: { BaoTiLeiXingID: { DVSK: 1 }, Srs } },
  });
  const before = logged.length;
  console.log('late');
  expect(logged.length - before).toBe(mode === ProjectConfig.MODE.RELEASE ? 0 : 1);
});

it('goes on when the record of a host page can not be written', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  Object.defineProperty(pcFrame, 'gameVer', { value: 'own', writable: false });
  expect(() => start()).not.toThrow();
  expect(complain.mock.calls).toEqual([["not fond game ver in 'GameConfig'", expect.any(TypeError)]]);
  Object.defineProperty(pcFrame, 'gameVer', { writable: true });
});

it('starts by itself, and once', () => {
  expect(pcFrame.des).toBe('PC-H5 Frame Ver: v1.0.0  d.210708');
  Index.init();
  expect(logged).toEqual([]);
});

describe('the skin', () => {
  afterEach(() => {
    for (const bundle of engine.getBundles()) engine.removeBundle(bundle);
    delete buildGlobals.div_build_startSceneUuid;
  });
  const scenes = (...paths: string[]) =>
    engine.addBundle(
      new engine.Bundle(
        'main',
        paths.map(path => ({ path, kind: 'scene' as const })),
      ),
    );

  it.each([
    ['the default scene', undefined, 'skin/dvsk/loading/scene/loading', 1],
    [
      'a named one',
      'db://assets/skin/TpMj/loading/scene/loading.scene',
      'skin/TpMj/loading/scene/loading',
      3,
    ],
    ['one outside the skins', 'db://assets/loading/scene/loading.scene', 'loading/scene/loading', 2],
    ['one that is not there', 'db://assets/skin/vqsk/loading/scene/loading.scene', 'other', 2],
  ])('follows from the folder of the start scene: %s', (_, address, path, skin) => {
    buildGlobals.div_build_startSceneUuid = address;
    scenes(path);
    engine.announceGameInited();
    expect(GameConfig.skinId).toBe(skin);
  });

  it('is looked up again at every login scene', () => {
    scenes('skin/vqsk/loading/scene/loading', 'skin/tpmj/loading/other');
    const launch = (name: string, path: string) => {
      const scene = Object.assign(new engine.Scene(name), { assetId: `main/${path}` });
      engine.engineEvents.emit('before-scene-launch', scene);
      return GameConfig.skinId;
    };
    expect(launch('loading', 'skin/vqsk/loading/scene/loading')).toBe(4);
    expect(launch('other', 'skin/tpmj/loading/other')).toBe(4);
  });
});

it('lives on the data and at the pace of the desktop shell', () => {
  const sent: string[] = [];
  shellPage.app = { JS2CppMessage: (channel, text) => sent.push(channel + text) };
  shellPage.localData = '{"sound":"{}","empty":""}';
  start('CEF');
  expect(sent).toEqual(['OnMessage{"method":"GetVersion"}']);
  shellPage.getVersion?.('3.2');
  expect(pcFrame).toMatchObject({ cefVer: '3.2', cefDes: 'PC-H5 CEF Ver: 3.2' });
  expect(engine.getFrameRate()).toBe(30);
  expect(['sound', 'empty'].map(localStore.getItem)).toEqual(['{}', null]);
  expect(localStore.key(0)).toBe('');
  localStore.setItem('a', '1');
  CefUtil.closeCef();
  const saved = JSON.parse(JSON.parse(sent[1].slice('OnMessage'.length)).data);
  expect(saved).toMatchObject({ sound: '{}', a: '1' });
});

it('counts the open pages', () => {
  const page = new EventTarget();
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  start();
  vi.unstubAllGlobals();
  const steps = [localStore.getItem('PAGES_COUNT')];
  const pass = (event: string, persisted: boolean) => {
    page.dispatchEvent(Object.assign(new Event(event), { persisted }));
    steps.push(localStore.getItem('PAGES_COUNT'));
  };
  pass('pagehide', true);
  pass('pagehide', false);
  pass('pageshow', false);
  pass('pageshow', true);
  expect(steps).toEqual(['1', '0', '0', '0', '1']);
});

it('leaves out of the count what the browser has killed', async () => {
  localStore.setItem('PAGES_COUNT', '3');
  const held: { name: string }[] = [{ name: 'open-page' }, { name: 'other' }];
  const locks = {
    request: async (name: string, _options: object, hold: () => Promise<void>) => {
      held.push({ name });
      await hold();
    },
    query: async () => ({ held }),
  };
  vi.stubGlobal('navigator', { locks });
  start();
  await vi.waitFor(() => expect(localStore.getItem('PAGES_COUNT')).toBe('2'));
  vi.unstubAllGlobals();
});

it.each([
  ['IOS_MOBILE', { x: 40, y: 0, width: 1200, height: 750 }],
  ['ANDROID_MOBILE', { x: 40, y: 20, width: 1200, height: 700 }],
])('on %s the safe area is %o', (platform, area) => {
  safeArea.get = () => ({ x: 40, y: 20, width: 1200, height: 700 });
  start(platform);
  expect(safeArea.get()).toEqual(area);
});

it('replaces every occurrence of a text where the runtime cannot', () => {
  const own = String.prototype.replaceAll;
  Reflect.deleteProperty(String.prototype, 'replaceAll');
  try {
    Index.initSysProto();
    expect(['a.b.c'.replaceAll('.', '-'), 'a1b22'.replaceAll(/\d+/, '#')]).toEqual(['a-b-c', 'a#b#']);
  } finally {
    Object.defineProperty(String.prototype, 'replaceAll', { value: own, writable: true, configurable: true });
  }
});
