import { localStore } from '#engine';
import { deployment } from '#framework/config/deployment';
import { Platform } from '#framework/config/platform';
import { withoutSecrets } from '#framework/format/withoutSecrets';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { nativePage } from '#platform/sdk/nativePage';
import { UserData } from '#session/userData';
import { changeObject, errorText, logText } from './entryText';
import { chosenEnvironment } from './environments';
import { archiveRun, keepRun, LAST_RUN, type LogEntry, type RunLog, readRun, slotKey } from './runLogs';

const OPENED = 'NeedOpenAllLog';

/** What is stored of a text. */
export const SHOWN_LENGTH = 500;
/** Seconds from one save to the next, and those that an entry stays in the saved log. */
const SAVE_PAUSE = 2;
const KEPT_TIME = 1800;
/** The most entries that go with one save. */
const DROPS = 5;

const seconds = (): number => Math.floor(Date.now() / 1000);

const lists = (text: string, id: unknown): boolean => !!id && text.split(',').includes(String(id));

/** Keeps what the client logs on test devices and for test accounts, for the log viewer. */
export class LogContentController {
  _isInit = false;
  /** Start of the run, in seconds. */
  openTime = 0;
  /** Time of the entry that was saved last. */
  lastSaveTime = 0;
  /** The whole run. */
  readonly objAllLog: LogEntry[] = [];
  /** What of it is saved: shorter texts, and no old ones. */
  readonly objSaveLog: LogEntry[] = [];
  objLastOpenAllLog: RunLog | null = null;
  historyLog: RunLog[] = [];
  logNumberID = deployment.logs.players;
  logDeviceID = deployment.logs.devices;
  private isCapturing = false;
  private isCopying = false;

  /** A gate that opens later in the run opens the capture from the next start on. */
  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    if (!this.checkIsShowLayer()) return;
    this.objLastOpenAllLog = readRun(LAST_RUN);
    this.historyLog = this.checkHistoryLog(this.objLastOpenAllLog);
    this.openTime = seconds();
    const { log, error } = console;
    console.log = (...values) => {
      log.apply(console, values);
      this.capture(() => logText(values), false);
    };
    console.error = (...values) => {
      error.apply(console, values.slice(0, 4));
      this.capture(() => errorText(values), true);
    };
  }

  /** Copies the log of a listed device to the phone's own. */
  initMobileLog(deviceId?: string): void {
    if (this.isCopying || !lists(this.logDeviceID, deviceId)) return;
    this.isCopying = true;
    const { log } = console;
    console.log = (...values) => {
      log.apply(console, values);
      if (pcFrame.PLATFORM === Platform.ANDROID_MOBILE)
        nativePage.VkrSupport?.vkrInvoke('Utils', 'logcat', withoutSecrets(changeObject(values[0])));
    };
  }

  showLogLayer(): void {
    if (this.checkIsShowLayer()) pfbm.async().ui('logLayer').show().callFun('updateUI').top(999997);
  }

  checkIsShowLayer(): boolean {
    if (localStore.getItem(OPENED) === 'true') return true;
    if (lists(this.logNumberID, UserData.numid)) {
      localStore.setItem(OPENED, 'true');
      return true;
    }
    return chosenEnvironment.mode().length === 1;
  }

  getNowLogInfo(): LogEntry[] {
    return this.objAllLog;
  }

  getHistoryLogInfo(): RunLog[] {
    return this.historyLog;
  }

  getLastLogInfo(): Partial<RunLog> {
    return this.objLastOpenAllLog ?? {};
  }

  saveNowLog({ 0: time, 1: text }: LogEntry, forced = false): void {
    const list = this.objSaveLog;
    list.push({ 0: time, 1: text.slice(0, SHOWN_LENGTH) });
    const end = seconds() - KEPT_TIME;
    for (let i = 0; i < DROPS && list[0]?.[0] <= end; i++) list.shift();
    if (!forced && time - this.lastSaveTime < SAVE_PAUSE) return;
    this.lastSaveTime = time;
    keepRun(LAST_RUN, { time: this.openTime, list });
  }

  readonly changeObject = changeObject;
  readonly checkHistoryLog = archiveRun;
  readonly getHistoryLogKey = slotKey;

  /** Whatever is logged on the way, by the store or by a value's own methods, is left out. */
  private capture(textOf: () => string, forced: boolean): void {
    if (this.isCapturing) return;
    this.isCapturing = true;
    try {
      const entry = { 0: seconds(), 1: textOf() };
      this.objAllLog.push(entry);
      this.saveNowLog(entry, forced);
    } catch {
      // The caller only wanted to log.
    } finally {
      this.isCapturing = false;
    }
  }
}

/** One for the whole process; it belongs to no scene. */
export const logContentController = new LogContentController();
