import { GameConfig } from '#framework/config/gameConfig';
import type { CheckCallback, UpdateCallback } from './checkCode';
import type { GameId } from './places';
import { UpdateComp, type UpdateOptions } from './updateComp';
import type { VersionCallback } from './updateStorage';
import { NO_VERSION } from './versions';

/** The front of the hot update. It has one updater for every id. */
export class UpdateManager {
  static _instanceMap = new Map<string, UpdateManager>();

  static getInstance(name = 'def'): UpdateManager {
    let manager = UpdateManager._instanceMap.get(name);
    if (!manager) UpdateManager._instanceMap.set(name, (manager = new UpdateManager(name)));
    return manager;
  }

  readonly ModuleName = '';
  readonly updateComps = new Map<string, UpdateComp>();
  /** The updater that was chosen last. */
  curUpdateComp: UpdateComp | null = null;
  /** A plug-in app is being downloaded. */
  updatePlugin = false;

  constructor(readonly name: string) {}

  /** Chooses the updater of an id. */
  new(id: GameId): UpdateComp {
    let updater = this.updateComps.get(String(id));
    if (!updater) this.updateComps.set(String(id), (updater = new UpdateComp(id)));
    this.curUpdateComp = updater;
    return updater;
  }

  isSupportUpdate(id: GameId): boolean {
    return this.new(id).isSupportUpdate(id);
  }

  isLocalUpdate(id: GameId): boolean {
    return this.new(id).isLocalUpdate(id);
  }

  checkDelUpdatePack(id: GameId, mode?: number): boolean {
    return this.new(id).checkDelUpdatePack(id, mode);
  }

  start(
    id: GameId,
    options: UpdateOptions,
    checkCb?: CheckCallback,
    updateCb?: UpdateCallback,
    target?: unknown,
  ): void {
    this.new(id).start(id, options, checkCb, updateCb, target);
  }

  /** Without an id: what the updater chosen last answers. */
  getVer(id?: GameId | null, mode?: number, cb?: VersionCallback): string {
    if (id != null) return this.new(id).getVer(id, mode, cb);
    if (this.curUpdateComp) return this.curUpdateComp.getVer(this.curUpdateComp.gameId, mode, cb);
    cb?.(NO_VERSION, '');
    return NO_VERSION;
  }

  /** Tells the versions in the order of the ids, however late each becomes known. */
  getVers(
    ids: GameId[],
    modes: number | number[],
    eachCb: (version: string, id: GameId, index: number) => void,
    allCb: (versions: { gameId: GameId; ver: string }[]) => void,
  ): void {
    const versions: { gameId: GameId; ver: string }[] = [];
    let answered = 0;
    let told = 0;
    ids.forEach((id, i) => {
      this.getVer(id, Array.isArray(modes) ? modes[i] : modes, ver => {
        versions[i] = { gameId: id, ver };
        answered++;
        for (; versions[told]; told++) eachCb(versions[told].ver, versions[told].gameId, told);
        if (answered === ids.length) allCb(versions);
      });
    });
  }

  /** True while something is being downloaded. */
  isUpdating(): boolean {
    const running = [...this.updateComps].filter(([, updater]) => updater.isUpdating());
    for (const [id] of running) console.log('正在更新中', id);
    if (this.updatePlugin) console.log('插件正在更新中');
    return running.length > 0 || this.updatePlugin;
  }

  setUpdatePlugin(isRunning: boolean): void {
    this.updatePlugin = isRunning;
  }

  /** Deletes the updates of every id, whichever is named. */
  clearAllLocalFile(id: GameId | null = GameConfig.gameid, restart = false): void {
    this.clear(id === null ? this.curUpdateComp : this.new(id), restart);
  }

  /** Does the same without a restart, and with an id only when that has been asked for before. */
  clearLocalFile(id?: GameId): void {
    this.clear(this.known(id));
  }

  /** Starts the client anew; with an id its failed downloads are fetched again. */
  restart(id?: GameId): void {
    if (id === undefined) this.curUpdateComp?.restart();
    else this.new(id).retry();
  }

  retry(id?: GameId): void {
    this.known(id)?.retry();
  }

  /** A download that went on would put its files among those of the package, as if they were one version. */
  private clear(updater?: UpdateComp | null, restart = false): void {
    if (!updater) return;
    for (const each of this.updateComps.values()) each.giveUp();
    updater.clearLocalFile(restart);
  }

  private known(id?: GameId): UpdateComp | null | undefined {
    return id === undefined ? this.curUpdateComp : this.updateComps.get(String(id));
  }
}
