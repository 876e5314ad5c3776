import { guarded } from '../guard';
import { host } from '../host/host';

export interface DownloadTask {
  readonly url: string;
  /** Where the file goes. */
  readonly path: string;
  /** The caller's own mark. */
  readonly identifier: string;
}

const DownloadError = { network: 1, refused: 2, notWritten: 3 } as const;

class Failure extends Error {
  constructor(
    readonly code: number,
    readonly inner: number,
    text: string,
  ) {
    super(text);
  }
}

/** Downloads that run side by side. The others wait their turn. */
const AT_ONCE = 6;
/** Milliseconds without a byte until a download counts as lost. */
const PATIENCE = 30_000;

/** Fetches files into the host's storage. Every task ends in one success or one error, unless all are cancelled. */
export class Downloader {
  onSuccess: (task: DownloadTask) => void = () => {};
  onProgress: (task: DownloadTask, received: number, total: number, expected: number) => void = () => {};
  /** `inner` is the HTTP status of a refusal. */
  onError: (task: DownloadTask, code: number, inner: number, text: string) => void = () => {};

  private waiting: DownloadTask[] = [];
  private running = new Set<AbortController>();

  createTask(url: string, path: string, identifier: string): DownloadTask {
    const task = { url, path, identifier };
    this.waiting.push(task);
    this.startNext();
    return task;
  }

  /** From here on nothing is written or reported. */
  cancel(): void {
    this.waiting = [];
    for (const download of this.running) download.abort();
    this.running.clear();
  }

  private startNext(): void {
    while (this.running.size < AT_ONCE && this.waiting.length) void this.run(this.waiting.shift()!);
  }

  private async run(task: DownloadTask): Promise<void> {
    const download = new AbortController();
    this.running.add(download);
    const outcome = await this.receive(task, download).catch((error: Error) => error);
    // One that is no longer listed was cancelled.
    if (!this.running.delete(download)) return;
    if (outcome instanceof Error) {
      const { code, inner } =
        outcome instanceof Failure ? outcome : { code: DownloadError.network, inner: 0 };
      guarded(this, this.onError, task, code, inner, outcome.message);
    } else if (host.files?.write(task.path, outcome)) guarded(this, this.onSuccess, task);
    else guarded(this, this.onError, task, DownloadError.notWritten, 0, 'the file could not be written');
    this.startNext();
  }

  private async receive(task: DownloadTask, download: AbortController): Promise<Uint8Array> {
    let alarm = setTimeout(() => download.abort(), PATIENCE);
    try {
      // A damaged answer must not come back from the browser's cache.
      const answer = await fetch(task.url, { signal: download.signal, cache: 'no-store' });
      if (!answer.ok) throw new Failure(DownloadError.refused, answer.status, `HTTP ${answer.status}`);
      const expected = Number(answer.headers.get('content-length'));
      const parts: Uint8Array<ArrayBuffer>[] = [];
      let total = 0;
      const body = answer.body!.getReader();
      for (let part = await body.read(); !part.done; part = await body.read()) {
        clearTimeout(alarm);
        alarm = setTimeout(() => download.abort(), PATIENCE);
        parts.push(part.value);
        total += part.value.length;
        guarded(this, this.onProgress, task, part.value.length, total, expected);
      }
      return new Uint8Array(await new Blob(parts).arrayBuffer());
    } finally {
      clearTimeout(alarm);
    }
  }
}
