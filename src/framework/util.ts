/*
 * Merges the exports of the helper modules into one object, where a later spread replaces an
 * earlier export of the same name.
 */
import './start/index';
import { getComponentSp } from './bundles/componentSp';
import * as bundles from './bundles/loadBundles';
import * as images from './bundles/loadImages';
import * as scenes from './bundles/loadScene';
import * as remoteFrames from './bundles/remoteFrames';
import * as sceneMemory from './bundles/sceneMemory';
import * as sceneRelease from './bundles/sceneRelease';
import * as tools from './util/index';

/** The small services that every layer above reaches in one place. */
export const Util = {
  ...tools,
  ...bundles,
  ...scenes,
  ...sceneMemory,
  ...sceneRelease,
  ...images,
  ...remoteFrames,
  getComponentSp,
};

// Code that does not import this module can reach the same object as `_Util`.
Object.assign(globalThis, { _Util: Util });
