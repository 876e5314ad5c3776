import { host } from '#engine/host/host';
import { MANIFEST } from '#engine/update/manifest';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';

export type GameId = number | string;

/** The game that the package of a practice phone leaves to be fetched. */
export const FETCHED_GAME = 42092;

/** The server environment of a build. */
export const NetMode = { test: 0, graytest: 1, normal: 2 } as const;
/** The folder names of the packaged manifests. */
const NetModeDir = ['test', 'graytest', 'normal'] as const;
export const PlatFormDir = { ios: 'ios', android: 'android' } as const;

const getPlatFormDir = (): string =>
  pcFrame.PLATFORM === Platform.IOS_MOBILE ? PlatFormDir.ios : PlatFormDir.android;

/** The folder of all updates, under the writable path. */
export const PackName = 'trovGame';

export const updateRoot = (): string => (host.files?.writablePath ?? '/') + PackName;

/** The folder of an id's updates. Nothing but digits names one, so that no other folder can be meant. */
export const updateFolder = (id: GameId): string | null =>
  /^\d+$/.test(String(id)) ? `${updateRoot()}/${id}` : null;

/** The manifest that the last finished update of an id has left. */
export function storedManifest(id: GameId): string | null {
  const path = `${updateFolder(id)}/${MANIFEST}`;
  return updateFolder(id) && host.files?.exists(path) ? path : null;
}

/** Where the package has an id's manifest for an environment, below the package's folder. */
export const manifestName = (mode: number, id: GameId, platform = getPlatFormDir()): string =>
  `assets/resources/manifest/${NetModeDir[mode]}/${id}/${platform}/${MANIFEST}`;

export function packagedManifest(mode: number, id: GameId): string | null {
  const path = host.files && host.files.packagePath + manifestName(mode, id);
  return path && host.files?.exists(path) ? path : null;
}

/** True when one of the folders on the path is the id's. */
export const leadsThrough = (path: string, id: GameId): boolean => path.split('/').includes(String(id));
