/**
 * Folders match by whole names: `res/texture2` is outside `res/texture`; an empty folder holds
 * everything.
 */
export const TEXTURES = 'res/texture';

export const liesIn = (path: string, folder: string): boolean =>
  !folder || path === folder || path.startsWith(`${folder}/`);
