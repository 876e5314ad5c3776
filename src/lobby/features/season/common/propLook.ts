import type { Look } from '#lobby/base/boxes/showFace';
import { PropConfig } from '#lobby/base/props/propConfig';

/** What stands for a prop in a small cell, for `showFace`. One that the catalogue lacks has no look. */
export function propLook(id: number): Look {
  const { picIcon, pic = '', spine, aniName } = PropConfig.getPropInfo(id) ?? {};
  if (spine) return { spine, aniName };
  return { picture: picIcon || pic };
}
