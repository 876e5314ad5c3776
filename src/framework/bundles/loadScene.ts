import {
  type Asset,
  type Bundle,
  loadScene as engineLoadScene,
  findScene,
  getBundle,
  getScene,
  type Launched,
  removeBundle,
  runScene,
  type SceneAsset,
  scenesOf,
} from '#engine';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { SceneName } from '../config/sceneName';
import { pcFrame } from '../pcFrame';
import { pfbm } from '../ui/pfbm';
import { companionOf } from './loadBundles';
import { getSceneName, sceneMemory } from './sceneMemory';
import { _releaseScenePrefab, _releaseSceneRes } from './sceneRelease';

/**
 * Switches to a scene, in the edition's variant when there is one. `beforeLaunch` runs between the two scenes.
 * Answers whether the switch has begun, and nothing when it was refused.
 */
export function loadScene(
  name: string,
  onLaunched?: Launched,
  beforeLaunch?: () => void,
  noSkin = false,
): boolean | undefined {
  const running = getScene();
  if (!running || (name === SceneName.hall && running.name === name)) {
    console.log(`loadScene ${running ? 'same' : 'no'} scene = ${name}`);
    return undefined;
  }
  console.log(`start loadScene scene = ${name}`);
  const before = sceneMemory.preSceneName;
  sceneMemory.preSceneName = running.name;
  const launched: Launched = (error, scene) => {
    if (error) sceneMemory.preSceneName = before;
    onLaunched?.(error, scene);
  };
  if (name === SceneName.loading) return _loadScene(loginScene(), launched, beforeLaunch);
  return launch(name, launched, beforeLaunch, noSkin);
}

function launch(name: string, onLaunched?: Launched, beforeLaunch?: () => void, noSkin = false): boolean {
  const skin = skinWith(name, noSkin);
  return skin
    ? loadSceneByBundleInfo(name, skin, onLaunched, beforeLaunch)
    : _loadScene(name, onLaunched, beforeLaunch);
}

/** Brings a scene's code and draws its pictures, so that the switch need not wait for them. */
export function preloadScene(name: string, done?: (error: Error | null) => void): void {
  const skin = skinWith(name);
  const found = skin ? sceneIn(skin, name) : findScene(name);
  if (found) found.bundle.preload(found.path, 'scene', done);
  else done?.(new Error(`no scene "${name}"`));
}

/** The edition's bundle, if it has a variant of the scene. */
function skinWith(name: string, noSkin = false): Bundle | null {
  const skin = GameConfig.isSkin() ? getBundle(noSkin ? name : name + GameConfig.skinName) : null;
  return skin && sceneIn(skin, name) ? skin : null;
}

/** The login scene lies in the main bundle, in the skin's own folder. */
function loginScene(): string {
  const skin = GameConfig.skinName.slice(1).toLowerCase();
  const path = `${skin ? `skin/${skin}/` : ''}loading/scene/loading`;
  return getBundle('main')?.has(path, 'scene') ? `assets/${path}` : SceneName.loading;
}

const sceneIn = (bundle: Bundle, name: string) => scenesOf(bundle).find(s => s.name === name);

/** Runs the scene of that very bundle, should others have one of the same name. */
export const loadSceneByBundleInfo = (
  name: string,
  bundle: Bundle,
  onLaunched?: Launched,
  beforeLaunch?: () => void,
): boolean => _loadScene(sceneIn(bundle, name)?.address ?? name, onLaunched, beforeLaunch);

/** Frees what the running scene leaves behind, before and after the switch. A switch that fails leaves no mark. */
export function _loadScene(target: string, onLaunched?: Launched, beforeLaunch?: () => void): boolean {
  pfbm.nextSceneName = findScene(target)?.name ?? target;
  const running = getSceneName();
  const began = Date.now();
  _releaseScenePrefab();
  console.log(`loadScene = ${target} beginChange`);
  const launched: Launched = (error, scene) => {
    console.log(`loadScene = ${target} time = ${Date.now() - began}`);
    if (error || !scene) {
      keepPrefabIndex();
      onLaunched?.(error);
      return;
    }
    const left = sceneMemory.preSceneName;
    sceneMemory.alreadyEnterSceneName[target] = true;
    _releaseSceneRes();
    onLaunched?.(null, scene);
    // The player may be about to go back there when his scene begins anew.
    if (running !== scene.name) removeSceneBundle(left, scene.name);
  };
  return engineLoadScene(target, launched, beforeLaunch);
}

/** The UI manager forgot where the scene's prefabs are when the switch began. */
function keepPrefabIndex(): void {
  const name = getScene()?.name;
  if (name && getBundle(name)) pfbm.findPrefabName(name);
}

const alwaysLoaded: string[] = [SceneName.loading, SceneName.hall, 'main'];

/** A game's bundle goes with its scene; the web-view host keeps all of them. */
function removeSceneBundle(left: string | undefined, running: string): void {
  if (!left || left === running || alwaysLoaded.includes(left) || pcFrame.PLATFORM === Platform.WEB_WV)
    return;
  for (const name of [left, companionOf(left)]) {
    const bundle = name && getBundle(name);
    if (bundle) removeBundle(bundle);
  }
}

/** Runs a scene of a loaded bundle at once, without freeing anything of the scene before it but its bundle. */
export function loadBundleScene(
  name: string,
  bundle: Bundle,
  done?: (error: Error | null, scene?: Asset) => void,
  beforeLaunch?: () => void,
): void {
  bundle.load(sceneIn(bundle, name)?.path ?? name, 'scene', null, (error, asset: SceneAsset) => {
    if (error) {
      done?.(error);
      return;
    }
    const launched: Launched = () => {
      sceneMemory.alreadyEnterSceneName[name] = true;
      done?.(null, asset);
      removeSceneBundle(sceneMemory.preSceneName, name);
    };
    runScene(asset, launched, beforeLaunch);
  });
}
