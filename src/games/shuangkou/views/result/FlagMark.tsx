import { Component, component, fields, frameAt, Label, type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import { resultArt } from '../tableArt';
import { FLAG_WORDS, type ResultFlagKind } from './flags';

@component('Flag_42038')
export class Flag extends fields(Component, { cloth: Sprite, word: Label }) {
  show(kind?: ResultFlagKind): void {
    this.node.active = !!kind;
    if (!kind) return;
    this.cloth.frame = frameAt(resultArt(`flag-${kind}`));
    this.word.text = FLAG_WORDS[kind];
  }
}

/** Bind it as `Flag`. */
export const FlagMark = (props: NodeProps) => (
  <node size={[92, 44]} active={false} {...props} component={Flag}>
    <Sprite name="cloth" src={resultArt('flag-cap')} />
    <Text name="word" style="lightStrong" fontSize={22} at={[8, 1]} />
  </node>
);
