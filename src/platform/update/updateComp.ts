import { getBundle, host } from '#engine';
import { guarded } from '#engine/guard';
import { AssetManager, UpdateCode, type UpdateEvent } from '#engine/update/assetManager';
import { getSearchPaths, setSearchPaths } from '#engine/update/searchPaths';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { MEvents } from '#framework/events/moduleEvent';
import { pcFrame } from '#framework/pcFrame';
import { uniqueArray } from '#framework/util/values';
import { getFanHuiYuanChengUrl, getRemoteManifestByUrl } from './addresses';
import { type CheckCallback, CheckCode, type UpdateCallback } from './checkCode';
import { checkRes } from './checkRes';
import { eventTexts } from './eventTexts';
import { findLocalManifest } from './localManifest';
import {
  type LocalManifest,
  type ServerManifest,
  setManifestData,
  setManifestDataFullZip,
  type UpdateAnswer,
} from './manifests';
import { updateWechat } from './miniGame';
import { type GameId, PackName, updateFolder } from './places';
import { DownloadProgress } from './progress';
import { SEARCH_PATH_NAMES, SEARCH_PATHS, storedPaths, storePaths } from './storedPaths';
import { UpdateStorage } from './updateStorage';

/** True or 1 asks for the restart alone. */
export type UpdateOptions = boolean | number | { isRestart?: boolean; isClearLocalFile?: boolean };

/** The first download pass and its repetitions. */
const MOST_PASSES = 5;

const loginEvents = MEvents.Module<{ RE_CONNECT_UI: [{ success: boolean; isLast: boolean }] }>('loginModule');

/** Brings one id, the lobby or a game, up to the server's version. */
export class UpdateComp extends UpdateStorage {
  /** A check or a first download pass is on its way. */
  _updating = false;
  /** A pass has failed and may be repeated. */
  _canRetry = false;
  /** A file has failed in the running pass. */
  isDownErr = false;
  downLoadFailCount = 0;
  isRestart = false;

  /** From the start to its last report, whatever the run is doing; each has a mark of its own. */
  private run?: object;
  private _am: AssetManager | null = null;
  private progress!: DownloadProgress;
  private listenCheckCB: CheckCallback = () => {};
  private listenUpdateCB: UpdateCallback = () => {};

  constructor(public gameId: GameId) {
    super();
  }

  start(
    id: GameId,
    options: UpdateOptions,
    checkCb?: CheckCallback,
    updateCb?: UpdateCallback,
    target?: unknown,
  ): void {
    const check: CheckCallback = (...report) => checkCb && guarded(target, checkCb, ...report);
    const update: UpdateCallback = (...report) => updateCb && guarded(target, updateCb, ...report);
    const isLobby = Number(id) === GameConfig.gameid;
    if (pcFrame.PLATFORM === Platform.WECHAT) {
      check(isLobby || getBundle(String(id)) ? CheckCode.success : CheckCode.startToUpdata);
      if (!isLobby) updateWechat(id, update, check);
    } else if (!host.files) check(isLobby ? CheckCode.success : CheckCode.startToUpdata);
    else if (this.isUpdating()) {
      console.log('更新中1');
      check(CheckCode.updating);
    } else {
      const wishes = typeof options === 'object' ? options : { isRestart: !!options };
      this.run = {};
      this.isRestart = !!wishes.isRestart;
      this.gameId = id;
      this.listenCheckCB = check;
      this.listenUpdateCB = update;
      this.begin(!!wishes.isClearLocalFile);
    }
  }

  /** Fetches what has failed once more. */
  retry(): void {
    if (this._updating || !this._canRetry) return;
    this._canRetry = false;
    this.isDownErr = false;
    this.run ??= {};
    console.log('Retry failed Assets...');
    this._am?.downloadMissing();
  }

  /** Also between two passes: nobody may enter a game that is half there. */
  isUpdating(): boolean {
    return !!this.run;
  }

  /** Ends the run, if there is one, with its last report. What it has fetched is of no more use. */
  giveUp(): void {
    this._canRetry = false;
    if (!this.run) return;
    this._am?.cancel();
    this.end(CheckCode.downloadFail);
  }

  getLocalVersion(): string {
    return host.files ? (this._am?.local.version ?? this.localVer) : '1.0.0';
  }

  getRemoteVersion(): string {
    return this._am?.remote?.version ?? this.remoteVer;
  }

  private begin(isClearLocalFile: boolean): void {
    this._canRetry = false;
    const goOn = this.whileRunning((error: unknown, mode?: number) => {
      if (error) {
        console.log('更新中2', error);
        this.end(CheckCode.fail);
      } else if (isClearLocalFile && this.checkDelUpdatePack(this.gameId, mode)) {
        setTimeout(() => this.restart(), 500);
      } else this.openLocalManifest(mode!, isClearLocalFile);
    });
    this.getModel(goOn);
  }

  private openLocalManifest(mode: number, isClearLocalFile: boolean): void {
    this.tip('1', '2');
    const found = findLocalManifest(this.gameId, mode, this.tip);
    if (found === 'outdated') {
      console.log('update_url is 342 覆盖高版本：', this.gameId);
      this.clearLocalFileByGameid(this.gameId);
      setTimeout(() => this.begin(isClearLocalFile), 0);
    } else if ('failure' in found) {
      console.log('更新中3', found.failure);
      this.end(found.failure);
      this.tip(...found.steps);
    } else this.askServer(found.local, found.fromStorage);
  }

  private askServer(local: LocalManifest, fromStorage: boolean): void {
    this.tip('12');
    const takeAnswer = this.whileRunning((_error: unknown, answer?: UpdateAnswer) => {
      if (!answer) {
        this.tip('15');
        this.end(CheckCode.noHaveRemoteManifestFile);
        return;
      }
      this.tip('13', '.');
      getRemoteManifestByUrl(
        [...answer.manifest_url],
        this.whileRunning((_error, remote) => {
          if (!remote) {
            this.tip('18');
            this.end(CheckCode.noHaveRemoteManifestFile);
            return;
          }
          this.tip('16', '17');
          this.listenCheckCB(CheckCode.startToUpdata);
          const startToUpdata = () => {
            this.tip('19');
            this.startToUpdata(local, remote, answer, fromStorage);
          };
          setTimeout(this.whileRunning(startToUpdata), 0);
        }),
      );
    });
    getFanHuiYuanChengUrl([...local.update_url], takeAnswer);
  }

  private startToUpdata(
    local: LocalManifest,
    remote: ServerManifest,
    answer: UpdateAnswer,
    fromStorage: boolean,
  ): void {
    this.tip('20', '21', '22');
    this.isDownErr = false;
    this.downLoadFailCount = 0;
    loginEvents.bindLastByKey('RE_CONNECT_UI', this.reConnect, this, 'RE_CONNECT_UI_UpdateComp');
    console.log('=====localManifestData:', local.version, remote.version);
    const isNewGame = !fromStorage && Number(this.gameId) !== GameConfig.gameid;
    const whole = isNewGame ? setManifestDataFullZip(remote, answer) : null;
    const wanted = whole ?? setManifestData(remote);
    this.tip(whole ? '23' : '24', '25', '26', '27');
    this.progress = new DownloadProgress(remote.version, Object.keys(wanted?.assets ?? {}).length);
    const compare = (a: string, b: string) => this.versionCompareHandle(a, b);
    this._am = new AssetManager(updateFolder(this.gameId)!, compare, local, wanted);
    this.tip('28');
    if (!this.isRestart) {
      this.tip('29');
      setSearchPaths(uniqueArray(getSearchPaths(), 1));
    }
    this._updating = true;
    this._am.onEvent = event => this.checkCb(event);
    this._am.checkUpdate();
  }

  private checkCb(event: UpdateEvent): void {
    console.log('checkCb info: Code:', event.code);
    this._updating = false;
    if (event.code === UpdateCode.newVersion) {
      this.listenCheckCB(CheckCode.needUpdate, ...this.detailsOf(event));
      this.update();
    } else {
      const code = event.code === UpdateCode.upToDate ? CheckCode.success : CheckCode.fail;
      this.end(code, ...this.detailsOf(event));
    }
  }

  private update(): void {
    const am = this._am!;
    this._updating = true;
    am.onEvent = event => this.updateCb(event);
    am.update();
    if (am.isResuming) this.progress.downFinishFiles = this.progress.startTotalFiles - am.missing.length;
  }

  private updateCb(event: UpdateEvent): void {
    const am = this._am!;
    const { code } = event;
    const hasFailed = code === UpdateCode.failed;
    const isFinished = code === UpdateCode.finished;
    if (hasFailed || isFinished) this._updating = false;
    if (hasFailed || code === UpdateCode.assetFailed || code === UpdateCode.notUnpacked)
      this.isDownErr = true;
    const progress = this.progress.of(event);
    const isInUse = isFinished && !this.isRestart && this.tryoGameStart();
    // Whoever hears of the end may open the game at once, or fetch the next one.
    const { listenCheckCB } = this;
    if (isFinished && !this.isRestart) this.run = undefined;
    this.listenUpdateCB(code, eventTexts[code], event, ...progress);
    if (am.isCancelled) return;
    if (hasFailed) this.repeat(event);
    else if (isFinished && this.isRestart) this.verify(event);
    else if (isInUse) listenCheckCB(CheckCode.updateFinish);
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

  private verify(event: UpdateEvent): void {
    const tell = (text: string) => this.listenCheckCB(...labelled(CheckCode.checkTip, text));
    tell('准备资源校验');
    checkRes(
      updateFolder(this.gameId)!,
      (done, total) => tell(`资源校验中(${done}/${total})`),
      this.whileRunning(isComplete => {
        if (!isComplete) {
          this.clearLocalFileByGameid(this.gameId);
          this.end(...labelled(CheckCode.downloadFail, '资源校验失败'));
          return;
        }
        tell('资源校验完毕');
        console.log('更新完成,资源校验完成  33');
        this.listenUpdateCB(event.code, '资源检测中', event, 1, 100, false);
        this.tryoGameStart();
        setTimeout(() => this.restart(), 1000);
      }),
    );
  }

  /** Puts the updated files before those of the package, in this run and in the next ones. */
  private tryoGameStart(): boolean {
    try {
      loginEvents.off('RE_CONNECT_UI', this.reConnect, this);
      DownloadProgress.forget();
      const paths = uniqueArray([...this._am!.searchPaths, ...getSearchPaths()], 1);
      storePaths(SEARCH_PATHS, paths);
      const names = [`${PackName}/${this.gameId}`, ...storedPaths(SEARCH_PATH_NAMES)];
      storePaths(SEARCH_PATH_NAMES, uniqueArray(names, 1));
      setSearchPaths(paths);
      return true;
    } catch (error) {
      console.error(error);
      return false;
    }
  }

  /** The login link tells of every attempt to come back. */
  private reConnect({ success, isLast }: { success: boolean; isLast: boolean }): void {
    console.log('热更中，开始重连');
    if (!this.isDownErr || !(success || isLast)) return;
    console.log('网络断开，下载失败------1');
    this.giveUp();
  }

  /** The last report of a run. Its receiver may start the next one. */
  private end(...report: Parameters<CheckCallback>): void {
    loginEvents.off('RE_CONNECT_UI', this.reConnect, this);
    this._updating = false;
    this.run = undefined;
    this.listenCheckCB(...report);
  }

  /** For what a run waits for: once it has ended, nobody does. */
  private whileRunning<Args extends unknown[]>(then: (...args: Args) => void): typeof then {
    const { run } = this;
    return (...args) => {
      if (run && run === this.run) then(...args);
    };
  }

  /** The steps of a run have numbers, which the login view shows while it waits. */
  private tip = (...steps: string[]): void => {
    for (const step of steps) this.listenCheckCB(...labelled(CheckCode.testTip, step));
  };

  private detailsOf(event: UpdateEvent): [string, string, string, UpdateEvent] {
    return [eventTexts[event.code], this.getLocalVersion(), this.getRemoteVersion(), event];
  }
}

const labelled = (code: CheckCode, text: string): Parameters<CheckCallback> => [
  code,
  undefined,
  undefined,
  undefined,
  undefined,
  text,
];
