import { getBundle, host, localStore, restartClient } from '#engine';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { Platform } from '#framework/config/platform';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { readManifest } from './manifests';
import { chosenMode, packageSettings, readPackageSettings } from './packageSettings';
import {
  type GameId,
  leadsThrough,
  manifestName,
  NetMode,
  packagedManifest,
  storedManifest,
  updateFolder,
  updateRoot,
} from './places';
import { SEARCH_PATH_NAMES, SEARCH_PATHS, storedPaths, storePaths } from './storedPaths';
import { compareVersions, NO_VERSION } from './versions';

export type VersionCallback = (version: string, id: GameId) => void;

/** What an updater knows of the files on the phone: which version is there, and whether it still serves. */
export class UpdateStorage {
  /** The environment that the package settings named last, or the one chosen in its place. */
  mode = 0;
  localVer = '';
  remoteVer = '';

  /** The mini-game host loads each game when it is first needed; elsewhere a manifest makes a game updatable. */
  isSupportUpdate(id: GameId): boolean {
    if (pcFrame.PLATFORM === Platform.WECHAT) return !getBundle(String(id));
    if (!host.files) return false;
    const isStored = !!storedManifest(id);
    const isFound = isStored || !!packagedManifest(NetMode.normal, id);
    console.log(isStored ? '找到了旧的文件' : isFound ? '找到了新的文件' : '未找到文件');
    return isFound;
  }

  /** Also makes sure that the update is in use. */
  isLocalUpdate(id: GameId): boolean {
    if (!storedManifest(id)) return false;
    console.log('isLocalUpdate find');
    const paths = getSearchPaths();
    if (!paths.some(path => leadsThrough(path, id))) setSearchPaths([updateFolder(id)!, ...paths]);
    return true;
  }

  /** The installed version of an id. Without native files only the callback tells it, later. */
  getVer(id: GameId, mode?: number, cb?: VersionCallback): string {
    if (!host.files) {
      const told = (error: unknown, manifest: unknown) =>
        cb?.((!error && read.record({ version: read.text })(manifest).version) || NO_VERSION, id);
      Net.ajax.get(manifestName(mode ?? this.mode, id), null, told, { unUseWV: true });
      return NO_VERSION;
    }
    const path = storedManifest(id) ?? packagedManifest(mode ?? this.mode, id);
    const version = (path && readManifest(path).version) || NO_VERSION;
    console.log('getVer:', path, version);
    cb?.(version, id);
    return version;
  }

  /** Deletes the stored update of an id once the package has caught up with it. */
  checkDelUpdatePack(id: GameId, mode?: number): boolean {
    if (!host.files) return false;
    console.log('检测是否删除本地文件:');
    const known = mode ?? this.getModelSync();
    const packaged = typeof known === 'number' && packagedManifest(known, id);
    const stored = storedManifest(id);
    if (!packaged || !stored) return false;
    const { version: base = NO_VERSION } = readManifest(packaged);
    const { version: update = NO_VERSION, local } = readManifest(stored);
    console.log('检测是否删除本地文件 baseVer:', base, 'updateVer:', update);
    if (local || this.versionCompareHandle(base, update, true) < 0) return false;
    console.log('需要删除本地更新文件');
    this.clearLocalFileByGameid(id);
    return true;
  }

  /** The asset manager asks with the local and the remote version. */
  versionCompareHandle(a: string, b: string, noRecord = false): number {
    console.log('版本比较: version A is ', a, ', version B is ', b);
    if (!noRecord) Object.assign(this, { localVer: a, remoteVer: b });
    return compareVersions(a, b);
  }

  /** Calls back with the environment of the package, even where another one was chosen. */
  getModel(cb: (error: unknown, mode?: number) => void): void {
    readPackageSettings(settings => {
      if (settings) this.mode = chosenMode() ?? settings.mode;
      cb(settings ? null : new Error('the package settings can not be read'), settings?.mode);
    });
  }

  /** The chosen environment, else that of the package, else null. False without native files. */
  getModelSync(): number | null | false {
    if (!host.files) return false;
    const settings = packageSettings();
    const mode = settings && (chosenMode() ?? settings.mode);
    console.log('getModelSync', mode);
    return mode;
  }

  /** Deletes the updates of all ids. */
  clearLocalFile(restart = false): void {
    if (!host.files) return;
    host.files.remove(updateRoot());
    if (restart) this.restart();
  }

  clearLocalFileByGameid(id: GameId): void {
    const folder = updateFolder(id);
    if (folder) host.files?.remove(folder);
  }

  clearLocalSearchPaths(id?: GameId): void {
    for (const key of [SEARCH_PATHS, SEARCH_PATH_NAMES]) {
      if (id === undefined) localStore.removeItem(key);
      else
        storePaths(
          key,
          storedPaths(key).filter(path => !leadsThrough(path, id)),
        );
    }
  }

  restart(): void {
    void restartClient();
  }
}
