import { Component, component, fields, Node, Sprite } from '#engine';
import { Anim } from '#framework/anim/anim';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { getSpine } from '#framework/bundles/spines';
import { Hall } from '#framework/hall';
import { dressOf, type HeadInfo, headPath } from './headLooks';

/** A player's portrait with what he wears around it. */
@component('HeadView')
export class HeadView extends fields(Component, {
  portrait: Sprite,
  plainFrame: Node,
  spineVip: Node,
  sprTitle: Sprite,
}) {
  /** `address` is the picture of his record at the mahjong table; see `headPath`. */
  show(head: HeadInfo, address?: string): void {
    loadRemoteImage(this.portrait, headPath(head, address), 'hall');
  }

  /** Puts on the frame and the title among his head props, and takes off all else. */
  wear(propIds: readonly number[], vipLevel = 0): void {
    const { frame, title } = dressOf(propIds, vipLevel);
    const spine = frame && Hall.PropConfig.getPropInfo(frame.id)?.spine;
    this.spineVip.destroyAllChildren();
    this.plainFrame.active = !spine;
    if (frame && spine)
      new Anim(getSpine(spine, 'hall'), '', { parent: this.spineVip }).play(frame.animation);
    const picture = title && Hall.PropConfig.getPropInfo(title)?.pic;
    this.sprTitle.node.active = !!picture;
    if (picture) loadRemoteImage(this.sprTitle, picture, 'hall');
  }

  get wearsTitle(): boolean {
    return this.sprTitle.node.active;
  }
}
