import { getAssetPath } from './assetCache';
import { getSpriteFrameCloneAsync } from './frameOnDemand';
import * as loading from './loading';
import * as loadLists from './loadLists';
import * as remoteBundles from './remoteBundles';
import * as spines from './spines';
import * as spriteFrames from './spriteFrames';

/** Loads the files of the asset bundles and keeps their sprite frames and skeletal data at hand. */
export const BundleUtil = {
  ...loading,
  ...loadLists,
  ...spriteFrames,
  ...spines,
  ...remoteBundles,
  getAssetPath,
  getSpriteFrameCloneAsync,
};
