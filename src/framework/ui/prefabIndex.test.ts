import { afterEach, describe, expect, it, vi } from 'vitest';
import { type Entry, Prefab } from '#engine';
import { enterScene, testBundle, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID, GameConfig } from '../config';
import { findPrefab } from './loadPrefab';
import { indexAll, indexBundle } from './prefabIndex';

const prefab = (path: string): Entry => ({ path, kind: 'prefab', content: new Prefab('node', {}, []) });
const bundle = (name: string, ...uis: string[]) =>
  testBundle(
    name,
    uis.map(ui => prefab(`res/ui/${ui}`)),
  );

describe('the way from a UI name to its prefab', () => {
  useHeadlessEngine();
  afterEach(() => {
    GameConfig.skinId = BaoTiLeiXingID.TROV;
    vi.restoreAllMocks();
  });
  const useSkin = () => {
    GameConfig.skinId = BaoTiLeiXingID.DVSK;
  };
  /** Where a UI would be loaded from, as "bundle/path [tag]". */
  const find = (name: string, scenePath?: string) => {
    const found = findPrefab(indexAll(), name, scenePath);
    return found && `${found.bundle?.name}/${found.path} [${found.bundleName}]`;
  };

  it.each([
    ['hall_DVSK', 'commonSkin', 'hall', '42038'],
    ['commonSkin', 'hall', '42038'],
    ['hall', '42038', 'other'],
    // Elsewhere the last match counts for a skin, in an order that puts whole numbers first.
    ['other', 'early', '42038'],
  ])('prefers "%s" under a skin', (...bundles) => {
    useSkin();
    enterScene('hall');
    for (const name of [...bundles].reverse()) bundle(name, 'mail/Mail');
    expect(find('Mail')).toBe(`${bundles[0]}/res/ui/mail/Mail [${bundles[0]}]`);
  });

  it('takes the first match elsewhere without a skin, and ignores the skins', () => {
    enterScene('42092');
    bundle('hall', 'Mail');
    bundle('42038', 'Mail');
    expect(find('Mail')).toBe('42038/res/ui/Mail [42038]');
  });

  it("finds the login scene's UIs in the resources while that scene runs, and before all others", () => {
    useSkin();
    enterScene('loading');
    testBundle('resources', [prefab('loading/res/ui/Tips'), prefab('res/ui/Tips')]);
    testBundle('resources_DVSK', [prefab('loading/res/ui/Tips')]);
    bundle('loadingUI', 'Tips', 'accountLayer');
    expect(Object.keys(indexAll())).toEqual(['loading', 'loading_DVSK', 'loadingUI']);
    expect(find('Tips')).toBe('resources_DVSK/loading/res/ui/Tips [resources_DVSK]');
    expect(find('accountLayer', 'loading')).toBe('loadingUI/res/ui/accountLayer []');
    expect(find('Unlisted')).toBe('loadingUI/res/ui/Unlisted [loading]');
    const index = indexAll();
    enterScene('hall');
    expect(findPrefab(index, 'Tips')?.bundleName).toBe('resources_DVSK');
  });

  it('looks in the scene that the caller names, and in its folder', () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    bundle('hall', 'mail/Mail', 'Shop');
    bundle('commonSkin', 'mail/Shop', 'Bag');
    bundle('42038', 'Mail');
    expect(find('Mail', 'hall')).toBe('hall/res/ui/mail/Mail []');
    expect(find('Mail', 'hall/res/ui/mail')).toBe('hall/res/ui/mail/Mail []');
    // Known only elsewhere, and not in the scene's own bundle.
    expect(find('Bag', 'hall')).toBe('commonSkin/res/ui/Bag [commonSkin]');
    expect(console.warn).not.toHaveBeenCalled();
    expect([find('Shop', 'hall/res/ui/mail'), find('Nothing', 'hall')]).toEqual([null, null]);
    expect(vi.mocked(console.warn).mock.calls).toEqual([
      ['场景"hall"中没用对应预制体,请在["hall"]场景中尝试寻找'],
      ['场景"hall"中没用对应预制体'],
    ]);
  });

  it('renews or clears the part of one bundle', () => {
    const index = indexAll();
    bundle('42038', 'talkLayer');
    indexBundle(index, '42038');
    expect([...index['42038'].keys()]).toEqual(['talkLayer']);
    indexBundle(index, 'gone');
    expect(Object.keys(index)).toEqual(['42038']);
  });
});
