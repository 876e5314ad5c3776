import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { addBundle, Bundle, getBundle, localStore, removeBundle, setHost } from '#engine';
import { writeText } from '#engine/update/fileTexts';
import { MemoryFiles } from '#engine/update/memoryFiles';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { Platform } from '#framework/config/platform';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { manifestName, NetMode, updateFolder, updateRoot } from './places';
import { UpdateManager } from './updateManager';
import { compareVersions } from './versions';

const LOBBY = 42108;
const GAME = 42038;
let files: MemoryFiles;
let manager: UpdateManager;

const pack = (id: number, manifest: object | string, mode: number = NetMode.normal) =>
  writeText(files.packagePath + manifestName(mode, id), textOf(manifest));
const store = (id: number, manifest: object | string) =>
  writeText(`${updateFolder(id)}/project.manifest`, textOf(manifest));
const textOf = (manifest: object | string) =>
  typeof manifest === 'string' ? manifest : JSON.stringify(manifest);

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  files = new MemoryFiles();
  manager = new UpdateManager('test');
  setHost({ files });
  setSearchPaths([]);
  localStore.clear();
  pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
  addBundle(
    new Bundle('resources', [
      { path: 'config/package', kind: 'json', content: { mode: 2, channelid: 10035001 } },
    ]),
  );
});
afterEach(() => {
  vi.restoreAllMocks();
  setHost({ files: undefined });
});

it.each([
  ['1.0.0', '1.0.0.0', -1],
  ['1.0.0.0', '1.0.0', 0],
  ['1.2', '1.10', -8],
  ['1.42108.221120.0', '1.42108.221024.0', 96],
  ['2', '1.9', 1],
])('compares %s with %s', (a, b, answer) => {
  expect(compareVersions(a, b)).toBe(answer);
});

describe('an update that the package has caught up with', () => {
  it.each([
    ['the same version', { version: '1.1' }, true],
    ['a newer one', { version: '1.2' }, false],
    ['one written by hand', { version: '1.0', local: '1' }, false],
    ['one that was cut off', '{"version":"1.', true],
  ])('%s', (_, stored, isGone) => {
    pack(LOBBY, { version: '1.1' });
    store(LOBBY, stored);
    store(GAME, { version: '1.0' });
    expect(manager.checkDelUpdatePack(LOBBY)).toBe(isGone);
    expect(files.exists(updateFolder(LOBBY)!)).toBe(!isGone);
    expect(files.exists(updateFolder(GAME)!)).toBe(true);
  });
});

describe('versions', () => {
  it('come from the update, then from the package of the environment', () => {
    pack(LOBBY, { version: '1.1' }, NetMode.test);
    expect(manager.getVer(LOBBY, NetMode.test)).toBe('1.1');
    expect(manager.getVer(LOBBY, NetMode.normal)).toBe('1.0.0.0');
    store(LOBBY, { version: '1.2' });
    expect(manager.getVer(LOBBY, NetMode.test)).toBe('1.2');
    store(LOBBY, '{"version":');
    expect(manager.getVer(LOBBY, NetMode.test)).toBe('1.0.0.0');
  });

  it('are told in the order of the ids, also on a web page where they come as they like', () => {
    setHost({ files: undefined });
    const answers: Record<string, (error: unknown, manifest: unknown) => void> = {};
    vi.spyOn(Net.ajax, 'get').mockImplementation((url, _params, cb) => {
      answers[url.split('/')[4]] = (error, manifest) => cb?.(error, manifest, {});
    });
    const [each, all] = [vi.fn(), vi.fn()];
    manager.getVers([1, 2, 3], 2, each, all);
    answers[3](null, { version: '1.3' });
    answers[1](null, { version: '1.1' });
    expect(each.mock.calls).toEqual([['1.1', 1, 0]]);
    answers[2]('error', {});
    expect(each.mock.calls.slice(1)).toEqual([
      ['1.0.0.0', 2, 1],
      ['1.3', 3, 2],
    ]);
    expect(all.mock.calls).toEqual([
      [
        [
          { gameId: 1, ver: '1.1' },
          { gameId: 2, ver: '1.0.0.0' },
          { gameId: 3, ver: '1.3' },
        ],
      ],
    ]);
  });
});

it('supports the update of what has a manifest, and in the mini-game host of what is not loaded', () => {
  expect(manager.isSupportUpdate(GAME)).toBe(false);
  pack(GAME, {});
  expect(manager.isSupportUpdate(GAME)).toBe(true);
  pcFrame.PLATFORM = Platform.WECHAT;
  expect(manager.isSupportUpdate(GAME)).toBe(true);
  const game = addBundle(new Bundle(String(GAME), []));
  expect(manager.isSupportUpdate(GAME)).toBe(false);
  removeBundle(game);
});

it('uses the stored update of an id once, and does not take another id for it', () => {
  setSearchPaths([updateFolder(LOBBY)!]);
  expect(manager.isLocalUpdate(4210)).toBe(false);
  store(4210, {});
  for (const _ of [1, 2]) expect(manager.isLocalUpdate(4210)).toBe(true);
  expect(getSearchPaths()).toEqual([updateFolder(4210), updateFolder(LOBBY)]);
});

it('drops the noted folders of one id, or of all', () => {
  const updater = manager.new(4210);
  localStore.setItem('UpdateSearchPaths', JSON.stringify(['/s/trovGame/42108/', '/s/trovGame/4210/']));
  localStore.setItem('UpdateSearchPathsName', '["trovGame/4');
  updater.clearLocalSearchPaths(4210);
  expect(localStore.getItem('UpdateSearchPaths')).toBe('["/s/trovGame/42108/"]');
  expect(localStore.getItem('UpdateSearchPathsName')).toBe('[]');
  updater.clearLocalSearchPaths();
  expect(localStore.getItem('UpdateSearchPaths')).toBeNull();
});

it('clears the updates of all ids, but nothing for an id that is none', () => {
  store(LOBBY, {});
  for (const id of ['', '..', '../..', '42108/..']) manager.new(id).clearLocalFileByGameid(id);
  expect(files.exists(updateFolder(LOBBY)!)).toBe(true);
  manager.clearAllLocalFile(GAME);
  expect(files.exists(updateRoot())).toBe(false);
});

it('reports the environment of the package and remembers the one that was chosen', async () => {
  const updater = manager.new(LOBBY);
  localStore.setItem('hotChooseLayer_Mode', '0');
  expect(await new Promise(done => updater.getModel((...answer) => done(answer)))).toEqual([null, 2]);
  expect([updater.mode, updater.getModelSync()]).toEqual([0, 0]);
  removeBundle(getBundle('resources')!);
  expect(updater.getModelSync()).toBeNull();
  expect(await new Promise(done => updater.getModel(done))).toBeInstanceOf(Error);
});
