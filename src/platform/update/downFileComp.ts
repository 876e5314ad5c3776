import { host } from '#engine';
import { Downloader, type DownloadTask } from '#engine/update/downloader';
import { digestOf } from '#engine/update/fileTexts';

/** One file to fetch again. */
export interface DownFile {
  /** The file's name on the mirrors. */
  name: string;
  md5: string;
  fileStoragePath: string;
  /** 0 not started, 1 on its way, 2 there, 3 failed. */
  downState: 0 | 1 | 2 | 3;
  /** Tries made on the current mirror. */
  fileDwonCount: number;
  /** The current mirror in `fileUrlArr`. */
  curNetCount: number;
  fileUrlArr: string[];
}

type Progress = Downloader['onProgress'];
type FileFinished = (task: DownloadTask, code?: number, inner?: number, text?: string) => void;

const TRIES = 3;
const WRONG_DIGEST = 4;

/** Fetches files again, each from one mirror after the other until it has the right content. */
export class DownFileComp {
  reDown = new Downloader();

  downFiles(
    files: DownFile[],
    progressCb: Progress,
    fileDoneCb: (done: number, total: number, file: DownFile) => void,
    doneCb: (error?: string | null, failed?: DownloadTask[]) => void,
  ): void {
    if (!files.length) {
      console.log('无需校验');
      doneCb();
      return;
    }
    const failed: DownloadTask[] = [];
    let error: string | null = null;
    let done = 0;
    this.addDownFileCb(files, progressCb, (task, code, _inner, text) => {
      if (code) {
        error = `err:{${code}:${text}}`;
        failed.push(task);
      }
      fileDoneCb(++done, files.length, files[Number(task.identifier)]);
      if (done === files.length) doneCb(error, failed);
    });
    files.forEach((file, i) => {
      file.downState = 1;
      this.downFile(file, String(i));
    });
  }

  addDownFileCb(files: DownFile[], progressCb: Progress, fileFinished: FileFinished): void {
    const failed = (task: DownloadTask, code: number, inner: number, text: string) => {
      console.log('下载失败 失败资源', task.url, code, inner, text);
      const file = files[Number(task.identifier)];
      if (file.fileDwonCount >= TRIES) {
        file.curNetCount++;
        file.fileDwonCount = 0;
      }
      if (file.curNetCount < file.fileUrlArr.length) {
        this.downFile(file, task.identifier);
        return;
      }
      file.downState = 3;
      fileFinished(task, code, inner, text);
    };
    this.reDown = new Downloader();
    this.reDown.onProgress = progressCb;
    this.reDown.onError = failed;
    this.reDown.onSuccess = task => {
      const file = files[Number(task.identifier)];
      if (digestOf(task.path) !== file.md5) {
        host.files?.remove(task.path);
        failed(task, WRONG_DIGEST, 0, 'the file is damaged');
        return;
      }
      host.files?.rename(task.path, file.fileStoragePath);
      console.log('下载成功 失败资源', file.name);
      file.downState = 2;
      fileFinished(task);
    };
  }

  /** The file takes its place only when its content has been checked. */
  downFile(file: DownFile, identifier: string): void {
    file.fileDwonCount++;
    console.log('准备下载失败资源：', file.name);
    const address = file.fileUrlArr[file.curNetCount] + file.name;
    this.reDown.createTask(address, `${file.fileStoragePath}.part`, identifier);
  }
}
