import { Component, component, fields, Label, Node, Skeleton, Sprite, stopTweens, tween } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { Hall } from '#framework/hall';
import type { Emotion } from '#games/common/model/talk/talkSets';
import { emotionPuppet } from './puppets';
import './voices';

/** Where the bubble's tail is. With "up" the bubble hangs below the head. */
export type Tail = 'left' | 'right' | 'up';

export const DEFAULT_BUBBLE = 21;
export const BUBBLE_SCALE = 0.8;

const PICTURES = { left: 'picLeft', right: 'picRight', up: 'picUp' } as const;
const PADDING = 70;
const TAIL_INSET = 14;
const SHOWN_SECONDS = 3;

/** What a seat says: a phrase in a bubble beside the head, or an emotion on it. One takes the other's place. */
@component('SeatSpeech')
export class SeatSpeech extends fields(Component, {
  talkBg: Node,
  talkTextBg: Sprite,
  talkText: Label,
  emotion: Skeleton,
}) {
  private get tail(): Tail {
    return this.node.tags.tail;
  }

  say(text: string): void {
    if (!text) return;
    this.hush();
    const { talkBg } = this;
    this.talkText.text = text;
    this.fitBubble();
    Object.assign(talkBg, { active: true, opacity: 255, scale: 0.6 });
    tween(talkBg)
      .to(0.2, { scale: 1 }, 'backOut')
      .delay(SHOWN_SECONDS - 0.2)
      .to(0.15, { opacity: 0 })
      .call(() => this.hush())
      .start();
  }

  emote(emotion: Emotion | undefined): void {
    if (!emotion) return;
    this.hush();
    this.emotion.node.active = true;
    this.emotion.puppet = emotionPuppet(emotion);
    this.emotion.setAnimation(0, 'once');
    this.emotion.setCompleteListener(() => this.hush());
  }

  hush(): void {
    stopTweens(this.talkBg);
    this.talkBg.active = this.emotion.node.active = false;
  }

  /** Takes the look of the bubble prop that the seat wears. */
  dress(propId?: number | null): void {
    const picture = Hall.PropConfig.getPropInfo(propId || DEFAULT_BUBBLE)?.[PICTURES[this.tail]];
    if (picture) loadRemoteImage(this.talkTextBg, picture, 'hall');
  }

  private fitBubble(): void {
    const width = this.talkText.node.width + PADDING;
    const background = this.talkTextBg.node;
    background.width = width / BUBBLE_SCALE;
    background.x = this.talkText.node.x = (this.tail === 'right' ? -1 : 1) * (width / 2 - TAIL_INSET);
  }
}
