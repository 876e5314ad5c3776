/*
 * Checks BundleUtil as a whole, on the headless engine and a small made-up bundle of pictures, one
 * skeleton and one prefab. A typical test starts a load, lets it finish through pass, then
 * compares callback arguments, cache contents and reference counts. What is checked without a pass
 * has to happen within the call itself. The caches, the list of failed bundles, the host setting
 * and the download cache outlive a test, so they are reset after each one.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { type Entry, getBundle, Prefab, removeBundle, setBundleSource, setHost } from '#engine';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { BundleUtil } from './bundleUtil';
import { setDownloadCache } from './downloadCache';
import type { SpineHolder } from './spines';

const picture = (path: string): Entry => ({
  path,
  kind: 'picture',
  picture: { width: 10, height: 20, source: { svg: '' } },
});
const spine = (path: string): Entry => ({ path, kind: 'skeleton', content: { path } });
const prefab = (path: string): Entry => ({ path, kind: 'prefab', content: new Prefab('node', {}, []) });

const hall = () =>
  testBundle('hall', [
    picture('res/texture/store/coin'),
    picture('res/texture/store/gem'),
    picture('res/texture/big/store/sky'),
    spine('res/animation/box'),
    prefab('res/ui/Mail'),
  ]);

/**
 * A frame lies one level below its picture, while the caches know it by the picture's path.
 * Undefined means that the bundle no longer holds the frame, or that there is no such bundle.
 */
const frameRefs = (path: string) => getBundle('hall')?.get(`${path}/spriteFrame`, 'frame')?.refCount;

describe('BundleUtil', () => {
  useHeadlessEngine();
  afterEach(() => {
    BundleUtil.spriteFrameMaps.clear();
    BundleUtil.spineMaps.clear();
    // The list is emptied in place because BundleUtil shares the array with the loading module; a
    // new array assigned here would leave that module with the old names.
    BundleUtil.failBundleNames.length = 0;
    setHost({ isMiniGame: false });
    setDownloadCache(null);
  });

  it('holds one reference on each cached frame, however often its folder is loaded', async () => {
    hall();
    const done = vi.fn();
    BundleUtil.loadDir('hall', 'res/texture/store', 'frame', done);
    // The second load meets frames that the cache already holds. store skips them, so the count
    // stays at 1 instead of rising to 2.
    BundleUtil.loadDir('hall', 'res/texture/store', 'frame', done);
    await pass(10);
    const [error, assets, cached] = done.mock.lastCall as any[];
    expect([error, assets.length, Object.keys(cached)]).toEqual([
      null,
      2,
      ['res/texture/store/coin', 'res/texture/store/gem'],
    ]);
    expect(frameRefs('res/texture/store/coin')).toBe(1);

    // The test's own reference makes the count 2. The first removal takes the cache's share,
    // leaving 1; the second finds no entry and must not count down again, or the frame would be
    // freed while still in use.
    const coin = BundleUtil.getSpriteFrame('res/texture/store/coin', 'hall')!.addRef();
    BundleUtil.removeSpriteFrame('res/texture/store/coin', 'hall');
    BundleUtil.removeSpriteFrame('res/texture/store/coin', 'hall');
    expect([coin.refCount, coin.isValid]).toEqual([1, true]);
    BundleUtil.removeSpriteFrames('hall');
    expect(frameRefs('res/texture/store/gem')).toBeUndefined();
  });

  it('removes every frame whose path contains the text', async () => {
    hall();
    BundleUtil.loadDir('hall', 'res/texture', 'frame');
    await pass(10);
    // The text may stand anywhere in the path, so this matches res/texture/big/store/sky as well
    // as the two images directly under res/texture/store, and none of the three stays.
    BundleUtil.removeDirSpriteFrame('/store/', 'hall');
    expect(BundleUtil.spriteFrameMaps.get('hall')?.size).toBe(0);
  });

  it('takes the newer of two assets of one path and gives the old one back', async () => {
    hall();
    BundleUtil.load('hall', 'res/animation', 'box', 'skeleton');
    await pass(10);
    const old = BundleUtil.getSpine('res/animation/box', 'hall');
    // With the skeleton released from the bundle, the next load brings a different object for the
    // same path. store then adds a reference to the new one and drops the one it held on the old,
    // which ends at 0.
    getBundle('hall')?.release('res/animation/box', 'skeleton');
    BundleUtil.load('hall', 'res/animation', 'box', 'skeleton');
    await pass(10);
    expect(BundleUtil.getSpine('res/animation/box', 'hall')).toMatchObject({ refCount: 1, isValid: true });
    expect(old).toMatchObject({ refCount: 0 });
  });

  // The callback is found by its position among the arguments given, so a lone function must not
  // be taken for the type. A prefab has no cache record to report, and the third argument is the
  // plain list again.
  it.each([
    ['a function alone is told of the end', (done: unknown) => [done]],
    ['a type and a function', (done: unknown) => [null, done]],
    ['all three', (done: unknown) => [null, undefined, done]],
  ])('load: %s', async (_, form) => {
    hall();
    const done = vi.fn();
    BundleUtil.load('hall', 'res/ui', 'Mail', ...(form(done) as []));
    await pass(10);
    const asset = getBundle('hall')?.get('res/ui/Mail', 'prefab');
    expect(done.mock.calls).toEqual([[null, [asset], [asset]]]);
  });

  it('fails at once for a bundle that has failed before, even if it is loaded now', () => {
    hall();
    BundleUtil.failBundleNames.push('hall');
    const [progress, done] = [vi.fn(), vi.fn()];
    BundleUtil.loadDir('hall', 'res/ui', null, progress, done);
    // This bundle is not in the list of failed names, yet it gets the same answer: full progress
    // and an error with two empty lists, both before the call returns.
    BundleUtil.load('42038', 'res/ui', 'Mail', null, progress, done);
    expect(progress.mock.calls).toEqual([
      [1, 1],
      [1, 1],
    ]);
    expect(done.mock.calls).toEqual([
      ['err', [], []],
      ['err', [], []],
    ]);
  });

  it('preloads without filling the caches', async () => {
    hall();
    const done = vi.fn();
    BundleUtil.preload('hall', 'res/texture/store', 'coin', 'frame', done);
    await pass(10);
    // The third argument is what the cache holds for the bundle; it stays an empty record although
    // one asset was preloaded.
    expect(done.mock.lastCall).toEqual([null, [expect.anything()], {}]);
    expect(BundleUtil.getSpriteFrame('res/texture/store/coin', 'hall')).toBeUndefined();
  });

  it('loads a list in order, past an item that fails, and reports the last one to the end only', async () => {
    hall();
    const told: unknown[] = [];
    const items = [
      { bundleName: 'hall', path: 'res/texture/store', type: 'frame' as const },
      { bundleName: 'hall', path: 'res/ui', fileName: 'Missing' },
      { bundleName: 'hall', path: 'res/ui', fileName: 'Mail' },
    ];
    BundleUtil.loadDirs(
      items,
      (finished, total, _item, estimate, index, count) =>
        told.push([finished, total, estimate, index, count]),
      (error, assets, _cached, index, count) => told.push(['each', !!error, assets.length, index, count]),
      (error, assets, _cached, count) => told.push(['all', error, assets?.length, count]),
    );
    await pass(10);
    // The folder gives two progress steps and an each report. The missing file gives an error with
    // no assets, and the walk goes on. The last item, index 3 of 3, skips the each callback, and
    // its result goes to the final one, with the count in place of an index.
    expect(told).toEqual([
      [1, 2, 4, 1, 3],
      [2, 2, 4, 1, 3],
      ['each', false, 2, 1, 3],
      ['each', true, 0, 2, 3],
      [1, 1, undefined, 3, 3],
      ['all', null, 1, 3],
    ]);
    // Walking the list must not use up the caller's own array.
    expect(items).toHaveLength(3);
  });

  it('ends an empty list at once, and takes a single item for its folder', async () => {
    hall();
    const [all, each] = [vi.fn(), vi.fn()];
    BundleUtil.loadDirs([], all);
    expect(all.mock.calls).toEqual([[]]);
    BundleUtil.loadDirs({ bundleName: 'hall', path: 'res/texture/store', fileName: 'coin' }, each, all);
    await pass(10);
    // The file name is ignored for a single item: four assets arrive for the folder's two images,
    // though only coin was named.
    expect(each.mock.lastCall?.[1]).toHaveLength(4);
    // The first of these two calls came from the empty list above, without arguments.
    expect(all).toHaveBeenCalledTimes(2);
  });

  describe('a copy of a frame', () => {
    it('is a frame of its own, except in the mini-game host', async () => {
      hall();
      BundleUtil.loadDir('hall', 'res/texture/store', 'frame');
      await pass(10);
      const cached = BundleUtil.getSpriteFrame('res/texture/store/coin', 'hall');
      const copy = BundleUtil.getSpriteFrameClone('res/texture/store/coin', 'hall');
      expect(copy).not.toBe(cached);
      expect([copy?.name, copy?.path]).toEqual([cached?.name, cached?.path]);
      // On this host the caller gets the cached frame itself, so a change made to it shows
      // wherever that frame is used.
      setHost({ isMiniGame: true });
      expect(BundleUtil.getSpriteFrameClone('res/texture/store/coin', 'hall')).toBe(cached);
    });

    // The bundle lists the picture, so without single the folder res/texture/store is loaded and
    // coin and gem are cached: 2. With single only coin's frame is fetched: 1. The sky image lies
    // in another folder and stays out either way.
    it.each([
      ['its whole folder', false, 2],
      ['nothing else', true, 1],
    ])('is loaded when it is missing, with %s', async (_, single, count) => {
      hall();
      const cb = vi.fn();
      BundleUtil.getSpriteFrameCloneAsync('res/texture/store/coin', 'hall', cb, single);
      expect(cb).not.toHaveBeenCalled();
      await pass(10);
      expect(cb.mock.lastCall?.[0].path).toBe('res/texture/store/coin/spriteFrame');
      expect(BundleUtil.spriteFrameMaps.get('hall')?.size).toBe(count);
    });

    it('is loaded again after its picture was freed behind the cache', async () => {
      const bundle = hall();
      BundleUtil.loadDir('hall', 'res/texture/store', 'frame');
      await pass(10);
      // Freeing the picture makes its frame invalid, but the cache entry stays. The lookup
      // therefore has to test isValid, drop the dead entry and load again, instead of copying what
      // it finds.
      bundle.release('res/texture/store/coin', 'picture');
      const cb = vi.fn();
      BundleUtil.getSpriteFrameCloneAsync('res/texture/store/coin', 'hall', cb);
      await pass(10);
      expect(cb.mock.lastCall?.[0].isValid).toBe(true);
    });

    it('is nothing when the bundle is not loaded', () => {
      const cb = vi.fn();
      BundleUtil.getSpriteFrameCloneAsync('res/texture/store/coin', 'hall', cb);
      // No hall was set up here, so the load ends within the call and there is still nothing in
      // the cache to copy. The callback is told so once, rather than never.
      expect(cb.mock.calls).toEqual([[undefined]]);
    });
  });

  it('gives back no frame of a bundle that was loaded anew', async () => {
    hall();
    BundleUtil.load('hall', 'res/texture/store/coin', 'spriteFrame', 'frame');
    await pass(10);
    // The cache still holds the frame of the removed bundle, while the new hall has another frame
    // under the same path. Removing by path must leave the new one with the single reference taken
    // here.
    removeBundle(getBundle('hall')!);
    const frame = hall().frameNow('res/texture/store/coin').addRef();
    BundleUtil.removeSpriteFrame('res/texture/store/coin', 'hall');
    expect([frame.refCount, frame.isValid]).toEqual([1, true]);
  });

  describe('skeletal data', () => {
    it('are there, or arrive through the holder', async () => {
      hall();
      const holder = BundleUtil.getSpine('res/animation/box', 'hall') as SpineHolder;
      // Asking for missing data starts a load and answers a holder. The callback can still be set
      // after the call, because the data arrive later.
      holder.asyncCb = vi.fn();
      await pass(10);
      const data = BundleUtil.getSpine('res/animation/box', 'hall');
      expect(data).toMatchObject({ kind: 'skeleton', refCount: 1 });
      expect(holder.asyncCb).toHaveBeenCalledWith(null, data, { 'res/animation/box': data });
    });

    it('are looked for only in bundles with such a cache; a failure is told', async () => {
      hall();
      const back = vi.fn();
      BundleUtil.getSpineAsync('res/animation/box', 'hall', back);
      await pass(10);
      // No skeleton of hall has been cached yet, so the request is dropped without any answer. The
      // folder load below creates that cache, and only then does a failed request reach the
      // callback.
      expect(back).not.toHaveBeenCalled();
      BundleUtil.loadDir('hall', 'res/animation', 'skeleton');
      await pass(10);
      removeBundle(getBundle('hall')!);
      BundleUtil.getSpineAsync('res/animation/other', 'hall', back);
      await pass(10);
      expect(back.mock.calls).toEqual([[expect.any(Error)]]);
    });
  });

  describe('a remote bundle', () => {
    const keep = (...paths: string[]) =>
      setDownloadCache({ hasAny: () => paths.length > 0, has: (_, path) => paths.includes(path) });

    it('needs a download only where a download cache lacks it', async () => {
      setBundleSource(async () => [prefab('res/ui/Mail')]);
      const answer = vi.fn();
      keep();
      BundleUtil.isNeedDownBundle('voice', answer);
      // An empty store answers 1 at once. Without a store the question is settled by loading the
      // bundle, hence 0 with the bundle after a pass.
      expect(answer.mock.lastCall).toEqual([1]);
      setDownloadCache(null);
      BundleUtil.isNeedDownBundle('voice', answer);
      await pass(10);
      expect(answer.mock.lastCall).toEqual([0, null, getBundle('voice')]);
    });

    it('is loaded whole, and its missing files are fetched', async () => {
      setBundleSource(async () => [prefab('a'), prefab('b')]);
      keep('a');
      BundleUtil.checkPackList('voice');
      await pass(10);
      // The fake store never learns of fetched files, so b is still named as lacking afterwards.
      expect(BundleUtil.checkCatch('voice')).toEqual(['b']);
      expect(getBundle('voice')?.get('a', 'prefab')).toBeTruthy();
    });

    it('reports a failure of any of its files, once', async () => {
      hall();
      const cb = vi.fn();
      BundleUtil.preloadBundleRes('hall', ['res/none', 'res/ui/Mail'], cb);
      await pass(10);
      // One path fails and the other loads, but the callback runs a single time for both.
      expect(cb.mock.calls).toEqual([[expect.any(Error), expect.anything()]]);
    });
  });
});
