import { AssetManager, UpdateCode, type UpdateEvent } from '#engine/update/assetManager';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { MEvents } from '#framework/events/moduleEvent';
import { uniqueArray } from '#framework/util/values';
import { type CheckCallback, CheckCode } from './checkCode';
import { eventTexts } from './eventTexts';
import type { Versions } from './findVersions';
import { updateFolder } from './places';
import { DownloadProgress } from './progress';
import type { UpdateRun } from './updateRun';
import type { UpdateStorage } from './updateStorage';
import { restartWithUpdate, tryoGameStart } from './useUpdate';

/** The first download pass and its repetitions. */
const MOST_PASSES = 5;

const loginEvents = MEvents.Module<{ RE_CONNECT_UI: [{ success: boolean; isLast: boolean }] }>('loginModule');

/** The second half of a run: compares the versions and fetches what differs, in passes until all of it is there. */
export class Download {
  /** A pass has failed and may be repeated. */
  private _canRetry = false;
  /** A file has failed in the running pass. */
  private isDownErr = false;
  private downLoadFailCount = 0;
  private readonly _am: AssetManager;
  private readonly progress: DownloadProgress;

  constructor(
    private readonly storage: UpdateStorage,
    private readonly run: UpdateRun,
    { local, remote }: Versions,
  ) {
    const compare = (a: string, b: string) => storage.versionCompareHandle(a, b);
    this._am = new AssetManager(updateFolder(run.id)!, compare, local, remote);
    this.progress = new DownloadProgress(remote);
  }

  checkUpdate(): void {
    const { _am, run } = this;
    run.tip('25', '26', '27', '28');
    if (!run.wishes.isRestart) {
      run.tip('29');
      setSearchPaths(uniqueArray(getSearchPaths(), 1));
    }
    loginEvents.bindLastByKey('RE_CONNECT_UI', this.reConnect, this, 'RE_CONNECT_UI_UpdateComp');
    _am.onEvent = event => this.checkCb(event);
    _am.checkUpdate();
  }

  /** Fetches what has failed once more. */
  retry(): void {
    if (!this._canRetry) return;
    this._canRetry = false;
    this.isDownErr = false;
    this.run._updating = true;
    console.log('Retry failed Assets...');
    this._am.downloadMissing();
  }

  /** What has been fetched is of no more use. */
  giveUp(): void {
    this._canRetry = false;
    if (!this.run._updating) return;
    this._am.cancel();
    this.end(CheckCode.downloadFail);
  }

  private checkCb(event: UpdateEvent): void {
    console.log('checkCb info: Code:', event.code);
    if (event.code === UpdateCode.newVersion) {
      this.run.report(CheckCode.needUpdate, ...this.detailsOf(event));
      this.update();
    } else {
      const code = event.code === UpdateCode.upToDate ? CheckCode.success : CheckCode.fail;
      this.end(code, ...this.detailsOf(event));
    }
  }

  private update(): void {
    const { _am, progress } = this;
    _am.onEvent = event => this.updateCb(event);
    _am.update();
    if (_am.isResuming) progress.downFinishFiles = progress.startTotalFiles - _am.missing.length;
  }

  private updateCb(event: UpdateEvent): void {
    const { code } = event;
    if (code === UpdateCode.finished) {
      this.finish(event);
      return;
    }
    const hasFailed = code === UpdateCode.failed;
    if (hasFailed || code === UpdateCode.assetFailed || code === UpdateCode.notUnpacked)
      this.isDownErr = true;
    this.tellProgress(event);
    if (hasFailed && !this._am.isCancelled) this.repeat(event);
  }

  private repeat(event: UpdateEvent): void {
    this._canRetry = true;
    if (++this.downLoadFailCount < MOST_PASSES) {
      console.log('准备重新下载');
      this.retry();
      return;
    }
    console.log('超出重新下载次数，下载失败');
    this.downLoadFailCount = 0;
    this.end(CheckCode.downloadFail, ...this.detailsOf(event));
  }

  private finish(event: UpdateEvent): void {
    const { _am, run, storage } = this;
    this.forgetLink();
    if (run.wishes.isRestart) {
      this.tellProgress(event);
      if (!_am.isCancelled) void restartWithUpdate(storage, run, _am.searchPaths, event);
      return;
    }
    const isInUse = tryoGameStart(run.id, _am.searchPaths);
    // Whoever hears of the end may open the game at once, or fetch the next one.
    run._updating = false;
    this.tellProgress(event);
    if (isInUse) run.report(CheckCode.updateFinish);
  }

  private tellProgress(event: UpdateEvent): void {
    this.run.reportProgress(event.code, eventTexts[event.code], event, ...this.progress.of(event));
  }

  /** The login link tells of every attempt to come back. */
  private reConnect({ success, isLast }: { success: boolean; isLast: boolean }): void {
    console.log('热更中，开始重连');
    if (!this.isDownErr || !(success || isLast)) return;
    console.log('网络断开，下载失败------1');
    this.giveUp();
  }

  private forgetLink(): void {
    loginEvents.off('RE_CONNECT_UI', this.reConnect, this);
  }

  private end(...lastReport: Parameters<CheckCallback>): void {
    this.forgetLink();
    this.run.end(...lastReport);
  }

  private getLocalVersion(): string {
    return this._am.local.version;
  }

  /** For a manifest that can't be used, that of the latest comparison. */
  private getRemoteVersion(): string {
    return this._am.remote?.version ?? this.storage.remoteVer;
  }

  private detailsOf(event: UpdateEvent): [string, string, string, UpdateEvent] {
    return [eventTexts[event.code], this.getLocalVersion(), this.getRemoteVersion(), event];
  }
}
