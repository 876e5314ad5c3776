import { Node, Sprite } from '#engine';
import { Anim } from '#framework/anim/anim';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { getSpine } from '#framework/bundles/spines';
import { FitInside } from '#kit/fitInside';
import type { AwardFace } from './awardFaces';

export type Look = Pick<AwardFace, 'picture' | 'spine' | 'aniName'>;

/** Fills an empty node with the picture of a prop, or else its animation, as large as the node has room for. */
export function showFace(box: Node, { picture, spine, aniName }: Look): void {
  if (picture) {
    const sprite = spriteIn(box);
    sprite.frame = null;
    loadSmallBg(sprite, picture, 'hall', true);
    return;
  }
  const face = newFace(box);
  if (!spine) return;
  const anim = new Anim(getSpine(spine, 'hall'), '', { parent: face });
  anim.setSize(box);
  anim.play(aniName || 'animation');
}

function newFace(box: Node): Node {
  const face = new Node('face');
  box.destroyAllChildren();
  box.addChild(face);
  return face;
}

/** The cells of a list are filled again and again, and keep their sprite. */
function spriteIn(box: Node): Sprite {
  const shown = box.children.find(child => child.isValid && child.name === 'face');
  const kept = shown?.getComponent(Sprite);
  if (kept) return kept;
  const face = newFace(box);
  const sprite = face.addComponent(Sprite);
  face.addComponent(FitInside);
  return sprite;
}
