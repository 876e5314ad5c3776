import { getScene } from '#engine';
import { GameConfig, SkinCommonName } from '../config';

/** The variant of a class that answers to its plain name: the running scene's before the others, the skin's first. */
export function variantName(name: string, isKnown: (name: string) => boolean): string {
  const { skinName } = GameConfig;
  const scene = getScene()?.name;
  const ofScene = scene && `${name}_${scene}`;
  const skinned = skinName
    ? [
        ofScene && ofScene + skinName,
        ofScene && ofScene + SkinCommonName,
        name + skinName,
        name + SkinCommonName,
      ]
    : [];
  return [...skinned, ofScene].find(one => one && isKnown(one)) || name;
}
