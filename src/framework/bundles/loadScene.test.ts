/*
 * Switches scenes in a headless engine with small made-up bundles and checks what is still in
 * memory afterwards. `enter` supplies the running scene that `loadScene` needs, and `pass` lets
 * the begun switch finish. Things are freed at three moments: prefabs when the switch begins, the
 * old scene's resources before `onLaunched`, and the bundle that was left after it. Several checks
 * therefore depend on where they stand around `pass`. The skin, the remembered scene names, the
 * frame cache and the UI manager are shared between tests and reset after each one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Entry, getBundle, getScene, instantiate, Prefab, runScene, SceneAsset } from '#engine';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID } from '../config/edition';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { pfbm } from '../ui/pfbm';
import { BundleUtil } from './bundleUtil';
import { loadBundleScene, loadScene } from './loadScene';
import { getPreSceneName, isAlreadyEnterGame, isGameScene, sceneMemory } from './sceneMemory';

const canvas = () => new Prefab('node', { name: 'Canvas' }, []);
const scene = (path: string): Entry => ({ path, kind: 'scene', content: canvas() });
const prefab = (path: string): Entry => ({ path, kind: 'prefab', content: canvas() });
const picture = (path: string): Entry => ({
  path,
  kind: 'picture',
  picture: { width: 10, height: 10, source: { svg: '' } },
});

/**
 * Runs a scene that belongs to no bundle and goes past `loadScene`, so the remembered scene names
 * stay untouched.
 */
const enter = (name: string) => runScene(new SceneAsset(name, name, name, canvas()));

describe('switching scenes', () => {
  useHeadlessEngine();
  const { skinId } = GameConfig;
  beforeEach(() => {
    // The web-view host keeps the bundles of scenes that were left, so the removals below need
    // another platform.
    pcFrame.PLATFORM = Platform.WEB;
    testBundle('hall', [scene('scene/hall')]);
    testBundle('42038', [scene('scene/42038'), prefab('res/ui/Table')]);
    pfbm.findPrefabName();
  });
  afterEach(() => {
    GameConfig.skinId = skinId;
    // With no name remembered, `getPreSceneName` answers an empty string, which the tests below
    // rely on.
    Object.assign(sceneMemory, { preSceneName: undefined, alreadyEnterSceneName: {} });
    BundleUtil.spriteFrameMaps.clear();
    pfbm.releaseAll();
  });

  it('removes the bundle of the game that was left, and never that of the lobby', async () => {
    enter('hall');
    const order: string[] = [];
    expect(
      loadScene(
        '42038',
        () => order.push('launched'),
        () => order.push('before'),
      ),
    ).toBe(true);
    // Asked before any time has passed: the scene being switched to counts already, although the
    // lobby is still the one that was entered.
    expect(isGameScene()).toBe(true);
    await pass(10);
    expect(order).toEqual(['before', 'launched']);
    expect([getScene()?.name, getPreSceneName(), isAlreadyEnterGame('42038')]).toEqual([
      '42038',
      'hall',
      true,
    ]);
    // The bundle goes only after `onLaunched` has returned, so the callback still finds it.
    loadScene('hall', () => order.push(getBundle('42038') ? 'still there' : 'gone'));
    await pass(10);
    expect(order.at(-1)).toBe('still there');
    expect(['hall', '42038'].filter(getBundle)).toEqual(['hall']);
    expect(isGameScene()).toBe(false);
  });

  it('refuses only the lobby while the lobby runs', async () => {
    enter('hall');
    expect(loadScene('hall')).toBeUndefined();
    // A refused switch returns before the running scene is remembered as the previous one.
    expect(getPreSceneName()).toBe('');
    enter('42038');
    const launched = vi.fn();
    // A game may start its own scene anew. The old and the new scene have the same name, so the
    // bundle is kept.
    loadScene('42038', launched);
    await pass(10);
    expect(launched).toHaveBeenCalledWith(null, getScene());
    expect(getBundle('42038')).toBeTruthy();
  });

  it.each(['nowhere', 'hall'])(
    'leaves everything in place when the scene "%s" can not be had',
    async name => {
      enter('42038');
      // "nowhere" fails because no bundle has such a scene, "hall" because its scene is found but
      // its loading breaks.
      vi.spyOn(getBundle('hall')!, 'load').mockImplementation((_path, _kind, _progress, done) =>
        done(new Error('broken')),
      );
      const launched = vi.fn();
      loadScene(name, launched);
      await pass(10);
      expect(launched.mock.calls.map(([error]) => error)).toEqual([expect.any(Error)]);
      // The previous name was set to "42038" when the switch began and has to be put back after
      // the error.
      expect([getPreSceneName(), isAlreadyEnterGame(name)]).toEqual(['', false]);
      expect(getBundle('42038')).toBeTruthy();
      // The index of prefabs is dropped at the start of a switch, so a failed one has to build it
      // again for the scene that stays.
      expect(pfbm.findPrefabPath('Table', '42038')).toBe('res/ui/Table');
    },
  );

  it("finds the skin's variant of a scene, and still knows which game it is", async () => {
    GameConfig.skinId = BaoTiLeiXingID.DVSK;
    // The variant's bundle is the scene name plus the skin name, while the scene inside keeps the
    // plain name "42038".
    testBundle('42038_DVSK', [scene('scene/42038')]);
    testBundle('main', [scene('loading/scene/loading'), scene('skin/dvsk/loading/scene/loading')]);
    enter('hall');
    loadScene('42038');
    await pass(10);
    expect(getScene()?.assetId).toBe('42038_DVSK/scene/42038');
    // The running scene comes from the variant's bundle but is still called "42038", so this
    // counts as a restart and removes nothing.
    loadScene('42038');
    await pass(10);
    expect(getBundle('42038')).toBeTruthy();
    // Two scenes in the main bundle are called "loading". The skin's one is chosen by its full
    // path, built from the skin name in lower case.
    loadScene('loading');
    await pass(10);
    expect(getScene()?.assetId).toBe('main/skin/dvsk/loading/scene/loading');
    expect(getBundle('42038')).toBeNull();
  });

  it('runs a scene of a loaded bundle without a switch', async () => {
    // Set by hand, because `loadBundleScene` does not record the scene it leaves but removes the
    // bundle of the one named here.
    sceneMemory.preSceneName = '42038';
    const done = vi.fn();
    loadBundleScene('hall', getBundle('hall')!, done);
    await pass(10);
    expect(done).toHaveBeenCalledWith(null, expect.objectContaining({ path: 'scene/hall' }));
    expect([getScene()?.name, getBundle('42038')]).toEqual(['hall', null]);
    // No scene has this name, so the name itself is tried as a path, and the error reaches `done`.
    loadBundleScene('none', getBundle('hall')!, done);
    await pass(10);
    expect(done).toHaveBeenLastCalledWith(expect.any(Error));
  });

  it('frees what the lobby leaves behind, but no dialog that is on the screen', async () => {
    const hall = testBundle('hall', [
      scene('scene/hall'),
      prefab('res/ui/Mail'),
      prefab('res/ui/Bag'),
      prefab('res/ui/Task'),
      prefab('res/ui/rivEvivEdav/a'),
      picture('res/texture/rivEvivEdav/1'),
      picture('res/texture/daJiangSai/held'),
      picture('res/texture/daJiangSai/idle'),
      picture('res/texture/publicDyna/LobbyBg/sky'),
    ]);
    enter('hall');
    for (const entry of hall.entries) hall.load(entry.path, null, null, () => {});
    BundleUtil.loadDir('hall', 'res/texture/rivEvivEdav', 'frame');
    BundleUtil.loadDir('hall', 'res/texture/publicDyna', 'frame');
    // The reference stands for a user of this frame. The idle one beside it has none and may be
    // freed.
    hall.frameNow('res/texture/daJiangSai/held').addRef();
    hall.frameNow('res/texture/daJiangSai/idle');
    await pass(10);
    // Mail is on the screen, Bag exists but is hidden, and Task is loaded without a node.
    for (const [name, active] of Object.entries({ Mail: true, Bag: false })) {
      const node = instantiate(canvas());
      node.active = active;
      pfbm.pfbMap.set(name, node);
    }
    // The frames that are in memory now, out of those the bundle could give.
    const frames = () => hall.list('', 'frame').filter(({ path }) => hall.get(path, 'frame'));

    // Runs during the `pass` further down, after the checks that follow here. The old scene's
    // resources are freed just before it, so only the referenced frame is left.
    loadScene('42038', () =>
      expect(frames().map(f => f.path)).toEqual(['res/texture/daJiangSai/held/spriteFrame']),
    );
    // From here to the next `pass` the switch has only begun: hidden and unused dialogs are gone,
    // the visible one keeps its node and prefab.
    expect([...pfbm.pfbMap.keys()]).toEqual(['Mail']);
    expect(
      ['Mail', 'Bag', 'Task', 'rivEvivEdav/a'].filter(name => hall.get(`res/ui/${name}`, 'prefab')),
    ).toEqual(['Mail']);
    // One frame more than after the launch, since frames are freed in two steps.
    expect(frames()).toHaveLength(2);
    await pass(10);
    expect(frames()).toHaveLength(1);
  });

  it('leaves an open dialog its pictures', async () => {
    const [dialog, art] = ['res/ui/rivEvivEdav/track', 'res/texture/rivEvivEdav/snow'];
    const hall = testBundle('hall', [scene('scene/hall'), prefab(dialog), picture(art)]);
    enter('hall');
    hall.load(dialog, 'prefab', null, () => {});
    await pass(10);
    // The key is the last part of the prefab's path, which marks the dialog from that folder as
    // open.
    pfbm.pfbMap.set('track', instantiate(canvas()));
    const frame = hall.frameNow(art);

    loadScene('42038');
    // No reference was added to the frame, so only the open dialog can have kept it. The check
    // covers what is freed when the switch begins.
    expect(frame.isValid).toBe(true);
  });
});
