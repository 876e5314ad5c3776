import { host } from '#engine';
import { isWhole } from '#engine/update/manifest';
import { setSearchPaths } from '#engine/update/searchPaths';
import { GameConfig } from '#framework/config/gameConfig';
import { uniqueArray } from '#framework/util/values';
import { FETCHED_GAME, manifestName, NetMode, PlatFormDir, updateFolder } from './places';
import { SEARCH_PATHS, storedPaths } from './storedPaths';

/**
 * Puts the finished updates of earlier runs to use, to be called before the first bundle loads. A run may have ended
 * between finishing the lobby and noting its folder, so that folder counts in any case. One that has come to harm goes:
 * then the package serves, and the next update fetches it anew.
 */
export function useStoredUpdates(): void {
  const folders = uniqueArray([...storedPaths(SEARCH_PATHS), `${updateFolder(GameConfig.gameid)}/`]);
  const usable = folders.filter(isWhole);
  for (const folder of folders)
    if (!usable.includes(folder) && /\/\d+\/?$/.test(folder)) host.files?.remove(folder);
  setSearchPaths(usable);
}

/** Does the same for a page that plays a phone app, which first needs the files of one. */
export async function launchOnPage(): Promise<void> {
  const { openPageFiles } = await import('#engine/update/openPageFiles');
  const manifests = [GameConfig.gameid, FETCHED_GAME].flatMap(id =>
    Object.values(PlatFormDir).map(platform => manifestName(NetMode.normal, id, platform)),
  );
  await openPageFiles(manifests);
  if (host.files) useStoredUpdates();
}
