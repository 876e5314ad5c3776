/*
 * The folders under "res/texture/" that the login view asks the lobby's bundles for. The build lists only these in
 * what comes before the login buttons, which is why this file imports nothing.
 */

export const hallPictures = ['hall', 'userrecord', 'public', 'store', 'Set/Img', 'gameIcon'];

export const collectionPictures = ['public', 'matchLayer', 'store', 'roleLayer', 'gameIcon'];
