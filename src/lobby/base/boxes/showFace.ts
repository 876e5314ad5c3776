import { Node, Sprite } from '#engine';
import { Anim } from '#framework/anim/anim';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { getSpine } from '#framework/bundles/spines';
import { FitInside } from '#kit/fitInside';
import type { AwardFace } from './awardFaces';

export type Look = Pick<AwardFace, 'picture' | 'spine' | 'aniName'>;

/** Fills an empty node with the picture of a prop, or else its animation, as large as the node has room for. */
export function showFace(box: Node, { picture, spine, aniName }: Look): void {
  box.destroyAllChildren();
  const face = new Node('face');
  box.addChild(face);
  if (picture) {
    const sprite = face.addComponent(Sprite);
    face.addComponent(FitInside);
    loadSmallBg(sprite, picture, 'hall', true);
  } else if (spine) {
    const anim = new Anim(getSpine(spine, 'hall'), '', { parent: face });
    anim.setSize(box);
    anim.play(aniName || 'animation');
  }
}
