/*
 * Checks how bundles are loaded singly, in lists, with a skin variant and with a mini-game
 * companion. Two fakes decide the outcome: the web request answers whether a bundle's file list
 * exists, and the bundle source either throws or delivers one prefab. The edition, the platform
 * and the list of failed names are shared state that steers the code, so the tests set them and
 * the hooks bring them back to a known start.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { getBundle, Prefab, setBundleSource } from '#engine';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID } from '../config/edition';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { Net } from '../http/net';
import { pcFrame } from '../pcFrame';
import { pfbm } from '../ui/pfbm';
import { checkBundle, loadBundle, loadBundles, loadResources } from './loadBundles';
import { failBundleNames } from './loading';

describe('loading bundles', () => {
  useHeadlessEngine();
  const { skinId } = GameConfig;
  /** Bundles that the web server lacks, and those that it has but whose load fails. */
  let missing: string[] = [];
  // A name here passes the check for its file list and fails only when the bundle is opened.
  let broken: string[] = [];

  beforeEach(() => {
    pcFrame.PLATFORM = Platform.WEB;
    vi.spyOn(Net.ajax, 'get').mockImplementation((url, _params, cb) =>
      cb?.(missing.includes(url) ? 'error' : null, {}, {}),
    );
    setBundleSource(async (name, progress) => {
      if (broken.includes(name)) throw new Error(name);
      progress(1);
      return [{ path: `res/ui/${name}UI`, kind: 'prefab', content: new Prefab('node', {}, []) }];
    });
  });
  afterEach(() => {
    vi.restoreAllMocks();
    failBundleNames.length = 0;
    GameConfig.skinId = skinId;
    missing = [];
    broken = [];
    delete pcFrame.wechatData;
  });

  it('goes through a list past a missing bundle, marked until it loads, and a broken one', async () => {
    missing = ['assets/b/config.json'];
    broken = ['c'];
    const told: unknown[] = [];
    loadBundles(
      ['a', 'b', 'c', 'd'],
      (part, total, index, count) => told.push([part, total, index, count]),
      (error, bundle, name, index, count) => told.push([error, bundle?.name, name, index, count]),
      (results, ...rest) => told.push(Object.keys(results as object), ...rest),
    );
    await pass(10);
    // For b the check fails: error 1, no progress, and no entry in the results. For c the load
    // itself fails: a real Error, and a key in the results with an undefined value. That is why
    // the final names are a, c and d.
    expect(told).toEqual([
      [1, 1, 1, 4],
      [null, 'a', 'a', 1, 4],
      [1, undefined, 'b', 2, 4],
      [expect.any(Error), undefined, 'c', 3, 4],
      [1, 1, 4, 4],
      [null, 'd', 'd', 4, 4],
      ['a', 'c', 'd'],
      4,
      4,
    ]);
    expect(failBundleNames).toEqual(['b']);
    missing = [];
    loadBundles(['b']);
    await pass(10);
    // A successful load takes the name off the list again.
    expect(failBundleNames).toEqual([]);
  });

  it('loads a single one without asking for it first', async () => {
    // The file list counts as missing, but only a list of names is checked first; a single name
    // goes straight to loading.
    missing = ['assets/a/config.json'];
    const [each, all] = [vi.fn(), vi.fn()];
    loadBundles('a', each, all);
    await pass(10);
    expect(each.mock.calls).toEqual([[null, getBundle('a'), 'a', 1]]);
    expect(all.mock.calls).toEqual([[null, getBundle('a'), 1, 1]]);
  });

  it('indexes the screens of all bundles once in a game, then those of each new one', async () => {
    // With the flag down, the first bundle to finish makes the index cover everything loaded so
    // far, early included. Bundle b then adds only its own screens.
    pfbm.isLaunchGame = false;
    testBundle('early', [{ path: 'res/ui/Early', kind: 'prefab' }]);
    loadBundles(['a', 'b']);
    await pass(10);
    expect(['early', 'a', 'b'].map(key => pfbm.prefabNams[key]?.size)).toEqual([1, 1, 1]);
    expect(pfbm.isLaunchGame).toBe(true);
  });

  // The suffix is compared whole, with its underscore: hall_DVSK ends with it and loads alone,
  // while DVSK does not and gets a variant of its own.
  it.each([
    ['a bundle with its variant', 'hall', ['hall', 'hall_DVSK']],
    ['a variant by itself', 'hall_DVSK', ['hall_DVSK']],
    ['a name as short as a part of the suffix', 'DVSK', ['DVSK', 'DVSK_DVSK']],
    ['only the variant of the resources', 'resources', ['resources_DVSK']],
  ])('takes, in a skinned edition, %s', async (_, name, loaded) => {
    GameConfig.skinId = BaoTiLeiXingID.DVSK;
    const done = vi.fn();
    loadBundle(name, undefined, done);
    await pass(10);
    expect(loaded.filter(getBundle)).toEqual(loaded);
    const [first, second] = done.mock.lastCall!;
    // Two bundles go through the list and end with a record by name; one alone ends with an error
    // and the bundle.
    expect(loaded.length > 1 ? Object.keys(first) : [second.name]).toEqual(loaded);
  });

  it('has the resources at once in the edition without a skin', () => {
    const resources = testBundle('resources', []);
    const done = vi.fn();
    loadResources(done);
    // Nothing is awaited: without a skin the bundle is looked up, not opened.
    expect(done.mock.lastCall?.slice(0, 2)).toEqual([null, resources]);
  });

  it.each([
    ['loads the companion, whose result stands for both', [], [null, 'a_sp']],
    ["reports the bundle's own failure", ['a'], [expect.any(Error), undefined]],
  ])('on the mini-game host %s', async (_, fails, result) => {
    pcFrame.PLATFORM = Platform.WECHAT;
    // The companion is the name plus the suffix, a_sp, and is opened only if it is listed and a
    // itself has loaded.
    pcFrame.wechatData = { suffix: '_sp', spSubpackages: ['a_sp'] };
    broken = fails;
    const done = vi.fn();
    loadBundle('a', done);
    await pass(10);
    const [error, bundle] = done.mock.lastCall!;
    expect([error, bundle?.name]).toEqual(result);
  });

  it('asks the web server for the file list of the version, and nobody in an app', () => {
    const cb = vi.fn();
    pcFrame.md5Obj = { a: { version: '1f3' } };
    checkBundle('a', cb);
    expect(vi.mocked(Net.ajax.get).mock.lastCall?.[0]).toBe('assets/a/config.1f3.json');
    pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
    checkBundle('a', cb);
    // The count is still 1 from the web call above; in the app the callback runs with no arguments
    // and no request is made.
    expect(Net.ajax.get).toHaveBeenCalledTimes(1);
    expect(cb.mock.lastCall).toEqual([]);
  });
});
