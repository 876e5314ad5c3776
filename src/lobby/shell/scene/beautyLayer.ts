import { Component, component, fields, Node } from '#engine';
import { Anim } from '#framework/anim/anim';
import { playClick } from '#lobby/base/data/soundConfig';

/** How each of the ladies greets the player, before she goes on with the first of these for ever. */
const GREETING = ['animation1', 'animation2', 'animation1', 'animation1', 'animation3'];

@component('BeautyLayer')
export class BeautyLayer extends fields(Component, { NodeMeiNv: [Node] }) {
  start(): void {
    for (const lady of this.NodeMeiNv) greet(new Anim(lady), GREETING);
  }

  onBtnClose(): void {
    this.node.active = false;
    playClick();
  }
}

function greet(lady: Anim, [next, ...rest]: string[]): void {
  if (next) lady.play(next, 1, () => greet(lady, rest));
  else lady.play(GREETING[0], 0);
}
