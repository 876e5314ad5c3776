/*
 * Checks how bundles list, load, share and free their assets, and when code and art that come
 * later are really fetched. The first group works on a small set of entries that are there from
 * the start; the second uses mocked loaders for a screen's code and a picture's art and counts
 * their calls. Answers come through callbacks after a moment, so the tests let time pass before
 * they look. Both groups share the `load` helper, which works on the bundle named `hall`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Prefab } from '../prefab';
import { pass, testBundle, useHeadlessEngine } from '../testing';
import type { Asset, AssetKind, PrefabAsset } from './asset';
import { Bundle } from './bundle';
import { setBundleSource } from './bundleSource';
import { addBundle, getBundle, getBundles, loadBundle, removeBundle } from './bundles';
import { type Entry, tabled } from './entries';
import { fetchQuietly } from './fetchQuietly';
import { missingPictures } from './missing';
import type { Frame, Picture } from './picture';

const drawn = (path: string) => ({
  path,
  kind: 'picture' as const,
  picture: { width: 40, height: 30, source: { svg: '' } },
});
const text = (path: string) => ({ path, kind: 'text' as const, content: `text of ${path}` });

/**
 * `iconic` begins like the folder `icon` but does not lie in it, and `icon/coin` is both a picture
 * and a text.
 */
const files = [drawn('icon/coin'), drawn('icon/small/gem'), drawn('iconic'), text('icon/coin'), text('note')];

/**
 * Takes the `hall` that a test has already set up and makes one of `files` only when there is
 * none. The callback must not run before `load` returns; an error given to it is thrown, so that
 * tests can expect a rejection.
 */
async function load<T extends Asset>(path: string, kind: AssetKind | null): Promise<T> {
  const bundle = getBundle('hall') ?? testBundle('hall', files);
  const done = vi.fn();
  bundle.load(path, kind, null, done);
  expect(done).not.toHaveBeenCalled();
  await pass(1);
  const [error, asset] = done.mock.calls[0];
  if (error) throw error;
  return asset;
}

describe('a bundle', () => {
  useHeadlessEngine();

  it('lists what lies below a folder, by kind; a picture holds its frame', () => {
    const paths = (folder: string, kind: AssetKind | null) =>
      testBundle('hall', files)
        .list(folder, kind)
        .map(({ path }) => path);
    expect(paths('icon/', 'frame')).toEqual(['icon/coin/spriteFrame', 'icon/small/gem/spriteFrame']);
    expect(paths('icon', 'text')).toEqual(['icon/coin']);
    // Three pictures count twice, as picture and as frame, and two texts once: 3 * 2 + 2 = 8.
    expect(paths('', null)).toHaveLength(8);
  });

  it('tells files of one path apart by their kind, and hands out the same asset until it is given back', async () => {
    const frame = await load<Frame>('icon/coin/spriteFrame', null);
    const picture = await load<Picture>('icon/coin', 'picture');
    expect(await load('icon/coin', 'text')).toMatchObject({ data: 'text of icon/coin' });
    expect([frame.picture, await load('icon/coin', 'frame')]).toEqual([picture, frame]);
    // Leaves one reference, so the frame stays. Giving back that last one frees the picture as
    // well, and the bundle forgets the frame.
    frame.addRef().addRef().decRef();
    expect(frame.isValid).toBe(true);
    frame.decRef();
    expect([frame.isValid, picture.isValid, getBundle('hall')?.get('icon/coin', 'frame')]).toEqual([
      false,
      false,
      null,
    ]);
    expect(await load('icon/coin', 'frame')).not.toBe(frame);
  });

  it('draws a placeholder for a picture that nobody knows, and reports any other file that is missing', async () => {
    // The set is shared beyond this test, so names left from before would spoil the comparison
    // below.
    missingPictures.clear();
    expect(await load<Frame>('icon/none', 'frame')).toMatchObject({ width: 96, isValid: true });
    expect([...missingPictures]).toEqual(['hall:icon/none']);
    await expect(load('icon/none', 'text')).rejects.toThrow('icon/none');
  });

  it('loads a folder with its progress', async () => {
    const progress = vi.fn();
    const done = vi.fn();
    testBundle('hall', files).loadDir('icon', null, progress, done);
    await pass(1);
    // Coin and gem with a picture and a frame each, and the text of coin, make five; `iconic` and
    // `note` stay out.
    expect(progress.mock.calls.map(([finished, total]) => `${finished}/${total}`)).toEqual([
      '1/5',
      '2/5',
      '3/5',
      '4/5',
      '5/5',
    ]);
    expect(done.mock.calls[0][1]).toHaveLength(5);
  });

  it('is fetched once for all who ask, and again after it was removed', async () => {
    const source = vi.fn(async () => files);
    setBundleSource(source);
    const answers: unknown[] = [];
    // The second request is made before the source has answered the first, and has to join it
    // instead of asking again.
    for (let i = 0; i < 2; i++) loadBundle('shop', null, (_, bundle) => answers.push(bundle));
    await pass(1);
    const shop = getBundle('shop')!;
    expect([answers, source.mock.calls.length]).toEqual([[shop, shop], 1]);
    const frame = shop.frameNow('iconic');
    removeBundle(shop);
    expect([getBundles(), frame.isValid]).toEqual([[], false]);
    loadBundle('shop', null, () => {});
    await pass(1);
    expect(source).toHaveBeenCalledTimes(2);
  });
});

describe('what comes when it is wanted', () => {
  useHeadlessEngine();

  // The screen shows the very picture that `coming` describes for `shop/coin`, so loading the
  // screen has to bring that picture's art, too.
  const layout = new Prefab('node', { src: 'res/texture/shop/coin' }, []);
  const art = vi.fn(async () => ({ svg: 'drawn' }));
  const coming = (path: string): Entry => ({
    path: `res/texture/${path}`,
    kind: 'picture',
    picture: { width: 40, height: 30, source: { later: art } },
  });
  const code = vi.fn(async () => ({ default: layout }));
  const table = tabled({
    screens: { 'store/shop': code },
    scenes: { hall: async () => new Prefab('node', {}, []) },
  });

  // Forgets the counted calls but keeps what the mocks answer, since all tests of this group share
  // them.
  beforeEach(() => void vi.clearAllMocks());

  it.each([
    ['code', code],
    ['art', art],
  ])('fails a screen whose %s does not come, and tries again the next time', async (_, part) => {
    const frame = testBundle('hall', [...table, coming('shop/coin')]).frameNow('res/texture/shop/coin');
    // The size is known from the entry, so a frame can be had at once without fetching any art.
    expect([frame.width, part.mock.calls]).toEqual([40, []]);
    part.mockRejectedValueOnce(new Error('offline'));
    await expect(load('res/ui/store/shop', 'prefab')).rejects.toThrow('offline');
    await load('res/ui/store/shop', 'prefab');
    // The frame taken before the failure shows the art as well, because the source is replaced
    // within its picture.
    expect(frame.picture.source).toEqual({ svg: 'drawn' });
  });

  it('hands out a screen in the order in which it was asked for', async () => {
    // Only the first call takes 5 ms; a further one would answer at once and could let the second
    // caller overtake the first.
    code.mockImplementationOnce(() => new Promise(done => setTimeout(done, 5, { default: layout })));
    const hall = testBundle('hall', [...table, coming('shop/coin')]);
    const answered: string[] = [];
    for (const who of ['first', 'second'])
      hall.load('res/ui/store/shop', 'prefab', null, () => answered.push(who));
    await pass(10);
    expect(answered).toEqual(['first', 'second']);
  });

  it('gives each bundle that names a layout its own', async () => {
    testBundle('hall', table);
    const { prefab } = await load<PrefabAsset>('res/ui/store/shop', 'prefab');
    testBundle('skin', table).preload('res/ui/store/shop', 'prefab');
    await pass(1);
    // `code` hands the same layout object to both bundles. If they wrote their names on that one
    // object, the later `skin` would replace `hall` in the prefab loaded above.
    const other = getBundle('skin')?.get<PrefabAsset>('res/ui/store/shop', 'prefab');
    expect([prefab.bundleName, other?.prefab.bundleName]).toEqual(['hall', 'skin']);
  });

  // The last value of a row tells whether the rest and its art are expected to come. A scene
  // counts even when another bundle is asked for it.
  it.each([
    ['a first folder', (hall: Bundle) => hall.preloadDir('res/texture/public/', 'frame'), false],
    ['a folder without pictures', (hall: Bundle) => hall.preloadDir('res/spine', null), false],
    ['another folder', (hall: Bundle) => hall.preloadDir('res/texture/shop', 'frame'), true],
    ['another picture', (hall: Bundle) => hall.preload('res/texture/shop/coin', 'frame'), true],
    ['a screen of its own', (hall: Bundle) => hall.preload('res/ui/store/shop', 'prefab'), true],
    ['any scene', () => testBundle('game', table).preload('scene/hall', 'scene'), true],
  ])('fetches the rest of a bundle and its art for %s: $2', async (_, ask, isFetched) => {
    const rest = { without: ['res/texture/public'], fetch: async () => [coming('shop/coin')] };
    const hall = addBundle(new Bundle('hall', [...table, coming('public/head')], rest));
    // Taking a frame from the first part fetches nothing by itself, or the rows with `false` could
    // not hold.
    hall.frameNow('res/texture/public/head');
    ask(hall);
    await pass(1);
    // `shop/coin` is known only through `rest.fetch`, so finding it proves that the rest has
    // arrived.
    expect([hall.has('res/texture/shop/coin'), art.mock.calls.length > 0]).toEqual([isFetched, isFetched]);
  });

  it('fetches all code and art quietly, and makes no asset of it', async () => {
    const hall = testBundle('hall', [...table, coming('shop/coin')]);
    fetchQuietly();
    expect(code).not.toHaveBeenCalled();
    await pass(1000);
    // Art is fetched once although the picture is both an entry of the bundle and part of the
    // screen's layout.
    expect([code.mock.calls.length, art.mock.calls.length]).toEqual([1, 1]);
    expect(hall.get('res/ui/store/shop', 'prefab')).toBeNull();
  });
});
