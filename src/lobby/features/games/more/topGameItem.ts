import { component, fields, Node } from '#engine';
import { Anim } from '#framework/anim/anim';
import { getSpine } from '#framework/bundles/spines';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { StripEntry } from './stripEntry';

/** A game that is recommended above the others, with an animation in place of a picture. */
@activeUIEmit(true)
@component('TopGameItem')
export class TopGameItem extends fields(StripEntry, { spine: Node }) {
  protected showGame(): void {
    const { topSpinePath } = GameInfoList[this.gameid] ?? {};
    if (!topSpinePath) return console.log('没有找到对应gameid的icon');
    const figure = new Anim(getSpine(topSpinePath, 'hall'), 'topGame', { parent: this.spine });
    figure.setSize(this.spine);
    figure.plays(['animation1', 'animation2']);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    topGameItem: TopGameItem;
  }
}
