import { BundleUtil } from '#framework/bundles/bundleUtil';
import type { LoadItem } from '#framework/bundles/loadLists';
import { preloadScene } from '#framework/bundles/loadScene';
import { SceneName } from '#framework/config/sceneName';
import { Util } from '#framework/util';

/**
 * Loads bundles and then folders, one after another. Each is an equal step of the way, which `progress` hears as a
 * fraction; one that fails counts as its step.
 */
export function loadLobby(
  { bundleNames, dirNames }: { bundleNames: string[]; dirNames: LoadItem[] },
  progress: (part: number) => void,
  done: () => void,
): void {
  const steps = bundleNames.length + dirNames.length;
  const loadFolders = () =>
    BundleUtil.loadDirs(
      dirNames,
      (finished, _total, _item, expected, index) => {
        if (expected) progress((bundleNames.length + index! - 1 + finished / expected) / steps);
      },
      (_error, _assets, _cached, index) => progress((bundleNames.length + index!) / steps),
      () => {
        done();
        // The lobby is made ready while the player logs in; its scene asks again for what fails here.
        preloadScene(SceneName.hall);
      },
    );
  Util.loadBundles(bundleNames, (_error, _bundle, _name, index) => progress(index / steps), loadFolders);
}
