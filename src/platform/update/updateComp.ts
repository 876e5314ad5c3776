import { getBundle, host } from '#engine';
import { guarded } from '#engine/guard';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { type CheckCallback, CheckCode, type UpdateCallback } from './checkCode';
import { Download } from './download';
import { findVersions } from './findVersions';
import { updateWechat } from './miniGame';
import type { GameId } from './places';
import { UpdateRun, type UpdateWishes } from './updateRun';
import { UpdateStorage } from './updateStorage';

/** True or 1 asks for the restart alone. */
export type UpdateOptions = boolean | number | UpdateWishes;

/** Brings one id, the lobby or a game, up to the server's version. */
export class UpdateComp extends UpdateStorage {
  /** The latest one. */
  private run?: UpdateRun;
  /** What it has come to. Until the next run it can be repeated. */
  private download?: Download;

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
      if (isLobby) return;
      const run = new UpdateRun(id, {}, check, update);
      this.run = run;
      updateWechat(id, update, outcome => run._updating && run.end(outcome));
    } else if (!host.files) check(isLobby ? CheckCode.success : CheckCode.startToUpdata);
    else if (this.isUpdating()) {
      console.log('更新中1');
      check(CheckCode.updating);
    } else {
      this.gameId = id;
      const wishes = typeof options === 'object' ? options : { isRestart: !!options };
      void this.startToUpdata(new UpdateRun(id, wishes, check, update));
    }
  }

  /** Fetches what has failed once more. */
  retry(): void {
    this.download?.retry();
  }

  isUpdating(): boolean {
    return !!this.run?._updating;
  }

  /** Ends the run, if there is one, with its last report. What it has fetched is of no more use. */
  giveUp(): void {
    if (this.download) this.download.giveUp();
    else if (this.isUpdating()) this.run?.end(CheckCode.downloadFail);
  }

  private async startToUpdata(run: UpdateRun): Promise<void> {
    this.run = run;
    this.download = undefined;
    const versions = await findVersions(this, run);
    if (!versions) return;
    this.download = new Download(this, run, versions);
    this.download.checkUpdate();
  }
}
