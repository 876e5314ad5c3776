import { Component, component, fields, Skeleton } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { type At, LAYOUT } from '../tiles/layout';
import { playOnce } from '../tiles/playOnce';

/** Lights up the felt under a new meld. */
@activeUIEmit
@component('CardAniBaseLayer_42092')
export class CardAniBaseLayer extends fields(Component, { playerTanAni: [Skeleton] }) {
  override hears() {
    return {
      showTanAni: (view: number, middle: At): void => {
        const light = this.playerTanAni[view];
        light.node.setPosition(...middle);
        light.node.scale = LAYOUT.melds[view].scale;
        playOnce(light, 'animation');
      },
      clear: (): void => {
        for (const { node } of this.playerTanAni) node.active = false;
      },
    };
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    cardAniBaseLayer_42092: CardAniBaseLayer;
  }
}
