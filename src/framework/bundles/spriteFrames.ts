import { type Asset, type Frame, getBundle, host } from '#engine';
import { type AssetCache, defaultBundle, store } from './assetCache';

export const spriteFrameMaps: AssetCache<Frame> = new Map();

export const getSpriteFrame = (path: string, bundleName = defaultBundle): Frame | undefined =>
  spriteFrameMaps.get(bundleName)?.get(path);

/** A frame of the caller's own on the cached picture; the mini-game host shares the cached frame to save memory. */
export function getSpriteFrameClone(path: string, bundleName = defaultBundle): Frame | undefined {
  const frame = getSpriteFrame(path, bundleName);
  if (!frame) console.log(`资源${path}为空，在${bundleName}包中`);
  return host.isMiniGame ? frame : frame?.clone();
}

export const pushSpriteFrames = (assets: Asset[], bundleName = defaultBundle): Record<string, Frame> =>
  store(
    spriteFrameMaps,
    bundleName,
    assets.filter((a): a is Frame => a.kind === 'frame'),
  );

/** Forgets a frame and gives the cache's reference back, which frees the frame unless somebody else holds it. */
export function removeSpriteFrame(path: string, bundleName: string): void {
  const frame = getSpriteFrame(path, bundleName);
  if (!frame) return;
  // A bundle that was removed has freed its frames, and the one that was loaded after it has others.
  if (getBundle(bundleName)?.get(frame.path, 'frame') === frame) frame.decRef();
  spriteFrameMaps.get(bundleName)?.delete(path);
}

/** Removes every frame whose path contains the text, wherever it stands. */
export function removeDirSpriteFrame(dir: string, bundleName: string): void {
  const paths = [...(spriteFrameMaps.get(bundleName)?.keys() ?? [])].filter(path => path.includes(dir));
  for (const path of paths) removeSpriteFrame(path, bundleName);
  console.log(`removeDirSF path = ${dir}, len = ${paths.length}, list = ${paths}`);
}

export function removeSpriteFrames(bundleName: string): void {
  for (const path of [...(spriteFrameMaps.get(bundleName)?.keys() ?? [])])
    removeSpriteFrame(path, bundleName);
  spriteFrameMaps.delete(bundleName);
}

/** Forgets a bundle's frames and keeps the references, for a bundle that is about to be removed. */
export function deleteSpriteFrames(bundleName = defaultBundle): void {
  spriteFrameMaps.delete(bundleName);
}
