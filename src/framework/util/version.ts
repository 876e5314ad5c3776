import { GameConfig } from '../config/gameConfig';

/** A version as one number: two decimal places a part, into which parts of 100 and more carry over. */
export function modifyVersion(version: string | number): number {
  if (typeof version === 'number') return version;
  return version.split('.').reduce((sum, part) => sum * 100 + Number(part), 0);
}

/** Whether the installed package is newer than a version. */
export function checkVersion(version: string | number): boolean {
  const own = GameConfig.version;
  return !!own && !!version && modifyVersion(own) > modifyVersion(version);
}
