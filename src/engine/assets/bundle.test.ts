import { describe, expect, it, vi } from 'vitest';
import { pass, testBundle, useHeadlessEngine } from '../testing';
import type { Asset, AssetKind } from './asset';
import { getBundle, getBundles, loadBundle, removeBundle, setBundleSource } from './bundles';
import { missingPictures } from './missing';
import type { Frame, Picture } from './picture';

const drawn = (path: string) => ({
  path,
  kind: 'picture' as const,
  picture: { width: 40, height: 30, source: { svg: '' } },
});
const text = (path: string) => ({ path, kind: 'text' as const, content: `text of ${path}` });

const files = [drawn('icon/coin'), drawn('icon/small/gem'), drawn('iconic'), text('icon/coin'), text('note')];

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
    expect(paths('', null)).toHaveLength(8);
  });

  it('tells files of one path apart by their kind, and hands out the same asset until it is given back', async () => {
    const frame = await load<Frame>('icon/coin/spriteFrame', null);
    const picture = await load<Picture>('icon/coin', 'picture');
    expect(await load('icon/coin', 'text')).toMatchObject({ data: 'text of icon/coin' });
    expect([frame.picture, await load('icon/coin', 'frame')]).toEqual([picture, frame]);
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
    expect(progress.mock.calls.map(([finished, total]) => `${finished}/${total}`)).toEqual([
      ...['1/5', '2/5', '3/5', '4/5', '5/5'],
    ]);
    expect(done.mock.calls[0][1]).toHaveLength(5);
  });

  it('is fetched once for all who ask, and again after it was removed', async () => {
    const source = vi.fn(async () => files);
    setBundleSource(source);
    const answers: unknown[] = [];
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
