import { Component, component, fields, RichText, Skeleton, Sprite } from '#engine';
import { Anim } from '#framework/anim/anim';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { getSpine } from '#framework/bundles/spines';
import type { AwardFace } from './awardFaces';

/** The longer side of a picture. */
const LONGEST = 100;
/** What an animation leaves free of the item. */
const MARGIN = 40;

/** One thing that the player has received. */
@component('AwardItem')
export class AwardItem extends fields(Component, {
  Pic_award: Sprite,
  Label_award: RichText,
  Act_Icon: Skeleton,
}) {
  setFace({ picture, spine, aniName, name, amount = '' }: AwardFace): void {
    this.Label_award.text = `${name}<br/><color=#B52E25><size=28><b>${amount.trim()}</b></size></color>`;
    this.Pic_award.node.active = !spine;
    if (spine) this.showAnimation(spine, aniName);
    else this.showPicture(picture);
  }

  reveal(): void {
    this.node.active = true;
    this.Act_Icon.setAnimation(0, 'animation');
  }

  private showAnimation(path: string, name = ''): void {
    const { width, height } = this.node;
    const anim = new Anim(getSpine(path, 'hall'), '', { parent: this.node });
    anim.setSize({ width: width - MARGIN, height: height - MARGIN });
    anim.play(name || 'animation1');
  }

  private showPicture(path?: string): void {
    const { node } = this.Pic_award;
    node.on('size-changed', () => {
      node.scale = LONGEST / Math.max(node.width, node.height);
    });
    loadSmallBg(this.Pic_award, path, 'hall', true);
  }
}
