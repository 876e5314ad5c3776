import { type Frame, getBundle } from '#engine';
import { defaultBundle } from './assetCache';
import { load, loadDir } from './loading';
import { getSpriteFrame, getSpriteFrameClone, removeSpriteFrame } from './spriteFrames';

/**
 * Hands out a copy of a cached frame, at once or after a load: of the image's whole folder, whose other images are
 * wanted next as a rule, or with `single` of the image alone.
 */
export function getSpriteFrameCloneAsync(
  path: string,
  bundleName = defaultBundle,
  cb?: (frame?: Frame) => void,
  single = false,
): void {
  const cached = getSpriteFrame(path, bundleName);
  if (cached?.isValid) {
    cb?.(getSpriteFrameClone(path, bundleName));
    return;
  }
  // Its picture was freed behind the cache's back.
  if (cached) removeSpriteFrame(path, bundleName);
  const done = () => cb?.(getSpriteFrameClone(path, bundleName));
  // A picture that has no file is in no folder's list either.
  if (single || !getBundle(bundleName)?.has(path, 'picture'))
    load(bundleName, path, 'spriteFrame', 'frame', done);
  else loadDir(bundleName, path.slice(0, path.lastIndexOf('/')), 'frame', done);
}
