import { Node } from './node';

/** The root of one scene. Its child "Canvas" fills the visible part of the screen. */
export class Scene extends Node {
  /** The id of the scene asset it was made from. */
  assetId = '';
}
