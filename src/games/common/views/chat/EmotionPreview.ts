import {
  Component,
  component,
  fields,
  type Node,
  Skeleton,
  stopTweens,
  toLocal,
  toScene,
  tween,
  visible,
} from '#engine';
import type { Emotion } from '#games/common/model/talk/talkSets';
import { emotionPuppet } from './puppets';

/** A bubble in which an emotion moves while its cell is held. */
@component('EmotionPreview')
export class EmotionPreview extends fields(Component, { Sprite_Emo: Skeleton }) {
  showAbove(cell: Node, emotion: Emotion): void {
    const { node } = this;
    const tip = toScene(cell, { x: 0, y: cell.height / 3 });
    const highest = visible.height / 2 - node.height;
    const { x, y } = toLocal(node.parent as Node, { x: tip.x, y: Math.min(tip.y, highest) });
    Object.assign(node, { x, y, active: true, scale: 0.44 });
    this.Sprite_Emo.puppet = emotionPuppet(emotion);
    this.Sprite_Emo.setAnimation(0, 'held', true);
    stopTweens(node);
    tween(node).to(0.14, { scale: 1.12 }).to(0.2, { scale: 0.95 }).to(0.26, { scale: 1 }).start();
  }

  hide(): void {
    this.node.active = false;
  }
}
