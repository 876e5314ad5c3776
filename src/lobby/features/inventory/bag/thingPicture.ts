/*
 * Draws a prop either as a still picture or as a moving head frame, and scales it to this node.
 * The two child nodes take turns: one is active while the other is hidden.
 */
import { Component, component, fields, frameAt, puppetFor, Skeleton, Sprite } from '#engine';
import { HallData } from '#lobby/base/data/hallData';
import { FRAME_WIDTH, frameAnimation, type Prop, PropConfig } from '#lobby/base/props/index';

/** A thing as large as this node has room for: its picture, or a head frame in motion. */
@component('ThingPicture')
export class ThingPicture extends fields(Component, { still: Sprite, animation: Skeleton }) {
  /**
   * The path last drawn. Showing the same one again changes nothing, so a redrawn shelf does not
   * restart its animations.
   */
  private shown?: string;

  show(prop: Prop, picture: string): void {
    const spine = prop.type === PropConfig.headKuangType && prop.spine;
    if ((spine || picture) === this.shown) return;
    this.shown = spine || picture;
    this.still.node.active = !spine;
    this.animation.node.active = !!spine;
    if (spine) this.showFrame(prop, spine);
    else this.showStill(picture);
  }

  private showFrame(prop: Prop, spine: string): void {
    this.animation.puppet = puppetFor('hall', spine);
    this.animation.node.scale = this.node.height / FRAME_WIDTH;
    this.animation.setAnimation(0, frameAnimation(prop, HallData.getLobbyVipLv()), true);
  }

  private showStill(picture: string): void {
    const frame = frameAt(`hall:${picture}`);
    this.still.frame = frame;
    // Without a frame there is no size to divide by.
    if (!frame) return;
    this.still.node.setSize(frame.width, frame.height);
    // The smaller ratio keeps the whole picture inside: 200 by 100 in a node of 100 by 100 gives
    // 0.5, so 100 by 50.
    this.still.node.scale = Math.min(this.node.width / frame.width, this.node.height / frame.height);
  }
}
