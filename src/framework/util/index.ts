/** Everything in this folder that `Util` offers, under its names. */

export { prefixInteger } from '../format/prefixInteger';
export { getBLen } from '../format/width';
export * from './actInfoCache';
export * from './awardText';
export * from './base64';
export * from './bigNumbers';
export * from './builds';
export * from './byteTexts';
export * from './foramt';
export * from './gameExit';
export * from './hostInfo';
export * from './menuButton';
export * from './nodes';
export { getPargamsFromUrl } from './pageAddress';
export * from './plainTexts';
export * from './playerRecords';
export { SESSION } from './session';
export * from './settingRecord';
export * from './tweenJump';
export { URL } from './urlGroup';
export * from './values';
export * from './version';
