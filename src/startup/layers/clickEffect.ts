import { Component, component, fields, Node, toLocal } from '#engine';
import { Anim } from '#framework/anim/anim';
import { pfbm } from '#framework/ui/pfbm';

interface Place {
  x: number;
  y: number;
  /** The number of the touch, which is the suffix of this instance as well. */
  idx: number;
}

/** A ripple where a finger has come down. */
@component('clickEffect')
export class clickEffect extends fields(Component, { clickEffectAniNode: Node }) {
  initData({ x, y, idx }: Place): void {
    const { clickEffectAniNode: ripple, node } = this;
    const { x: left, y: up } = toLocal(node, { x, y });
    ripple.setPosition(left, up);
    const animation = `animation${1 + Math.floor(Math.random() * 3)}`;
    new Anim(ripple).play(animation, 1, () => pfbm.async().ui('clickEffect', idx).destroy());
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    clickEffect: clickEffect;
  }
}
