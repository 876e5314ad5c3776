import { host } from '../host/host';
import { later } from '../later';
import { Downloader } from './downloader';
import { digestOf, writeText } from './fileTexts';
import { type AssetManifest, type AssetRecord, MANIFEST } from './manifest';
import { unpack } from './unpack';

export const UpdateCode = {
  noLocalManifest: 0,
  manifestNotLoaded: 1,
  manifestNotRead: 2,
  newVersion: 3,
  upToDate: 4,
  progress: 5,
  assetUpdated: 6,
  assetFailed: 7,
  finished: 8,
  failed: 9,
  notUnpacked: 10,
} as const;
export type UpdateCode = (typeof UpdateCode)[keyof typeof UpdateCode];

/** The counters tell of the running pass: what earlier ones have fetched is in none of them. */
export interface UpdateEvent {
  code: UpdateCode;
  /** The file's name in the manifest, where the event is about one. */
  assetId: string;
  message: string;
  downloadedBytes: number;
  totalBytes: number;
  downloadedFiles: number;
  totalFiles: number;
}

/**
 * Brings a storage folder to a new version. The version is put together in a second folder beside it, file by file and
 * over several runs if need be, and takes the first one's place in one step when all of it is there. Until then the
 * version in use stays as it is.
 */
export class AssetManager {
  onEvent: ((event: UpdateEvent) => void) | null = null;
  /** True when an earlier run has left files of this version. */
  isResuming = false;
  isCancelled = false;
  /** The files that are still to be fetched. */
  missing: string[] = [];

  private readonly live: string;
  private readonly next: string;
  private downloader = new Downloader();
  private open = 0;
  private received = new Map<string, number>();
  private counters = { downloadedBytes: 0, totalBytes: 0, downloadedFiles: 0, totalFiles: 0 };

  /** `compare` answers a negative number when the second version is the newer one. */
  constructor(
    storagePath: string,
    private readonly compare: (local: string, remote: string) => number,
    readonly local: AssetManifest,
    /** Null for one that can't be used. */
    readonly remote: AssetManifest | null,
  ) {
    this.live = `${storagePath}/`;
    this.next = `${storagePath}.next/`;
  }

  /** The folders that hold the updated files. */
  get searchPaths(): string[] {
    return [this.live];
  }

  /** Reports a new version or that there is none, or why that can't be told. */
  checkUpdate(): void {
    const { local, remote } = this;
    const code = !remote
      ? UpdateCode.manifestNotRead
      : this.compare(local.version, remote.version) < 0
        ? UpdateCode.newVersion
        : UpdateCode.upToDate;
    later(() => this.emit(code));
  }

  /** Fetches what differs between the versions. */
  update(): void {
    const changed = Object.keys(this.assets).filter(
      id => this.local.assets[id]?.md5 !== this.assets[id].md5 && !this.isKept(id),
    );
    for (const name of namesIn(this.next)) if (!changed.includes(name)) host.files!.remove(this.next + name);
    this.missing = changed.filter(id => this.faultOf(id) !== null);
    this.isResuming = this.missing.length < changed.length;
    this.downloadMissing();
  }

  /** One pass over the files that are still missing. */
  downloadMissing(): void {
    const { missing, assets } = this;
    this.open = missing.length;
    this.received.clear();
    this.counters = {
      downloadedBytes: 0,
      totalBytes: missing.reduce((sum, id) => sum + assets[id].size, 0),
      downloadedFiles: 0,
      totalFiles: missing.length,
    };
    if (!missing.length) later(() => this.endPass());
    this.downloader = new Downloader();
    this.downloader.onProgress = ({ identifier }, _received, total) => {
      this.count(identifier, total);
      this.emit(UpdateCode.progress, identifier);
    };
    this.downloader.onSuccess = ({ identifier }) => this.arrived(identifier);
    this.downloader.onError = ({ identifier }, _code, _inner, text) =>
      this.failed(identifier, UpdateCode.assetFailed, text);
    for (const id of missing)
      this.downloader.createTask(this.remote!.packageUrl + assets[id].name, this.next + id, id);
  }

  /** Ends the work without a report. What has arrived stays for the next run. */
  cancel(): void {
    this.isCancelled = true;
    this.downloader.cancel();
  }

  private get assets(): Record<string, AssetRecord> {
    return this.remote!.assets;
  }

  /** True for a file of the version in use that the new one goes on using. */
  private isKept(id: string): boolean {
    return host.files!.exists(this.live + MANIFEST) && digestOf(this.live + id) === this.assets[id].md5;
  }

  private count(id: string, bytes: number): void {
    this.received.set(id, Math.min(bytes, this.assets[id].size));
    this.counters.downloadedBytes = [...this.received.values()].reduce((sum, n) => sum + n, 0);
  }

  private arrived(id: string): void {
    const fault = this.faultOf(id);
    if (fault !== null) {
      host.files!.remove(this.next + id);
      this.failed(id, fault, 'the file is damaged');
      return;
    }
    this.missing = this.missing.filter(other => other !== id);
    this.count(id, this.assets[id].size);
    this.counters.downloadedFiles++;
    this.emit(UpdateCode.assetUpdated, id);
    this.closeOne();
  }

  private failed(id: string, code: UpdateCode, message: string): void {
    this.count(id, 0);
    this.emit(code, id, message);
    this.closeOne();
  }

  private closeOne(): void {
    if (--this.open === 0) this.endPass();
  }

  private endPass(): void {
    if (this.isCancelled) return;
    const isDone = !this.missing.length && this.install();
    this.emit(isDone ? UpdateCode.finished : UpdateCode.failed);
  }

  /** Null for a file that is as the manifest wants it. The content of an archive then lies beside it. */
  private faultOf(id: string): UpdateCode | null {
    const path = this.next + id;
    if (digestOf(path) !== this.assets[id].md5) return UpdateCode.assetFailed;
    return this.assets[id].compressed && !this.unpackHere(path) ? UpdateCode.notUnpacked : null;
  }

  /** What the manifest lists by itself does not come from an archive. */
  private unpackHere(archive: string): boolean {
    try {
      return Object.entries(unpack(host.files!.read(archive)!))
        .filter(([name]) => !Object.hasOwn(this.assets, name))
        .every(([name, data]) => host.files!.write(this.next + name, data));
    } catch (error) {
      console.warn((error as Error).message);
      return false;
    }
  }

  /** Completes the new version with the files that it keeps, and puts it in the place of the old one. */
  private install(): boolean {
    const files = host.files!;
    const isGone = (name: string) =>
      Object.hasOwn(this.local.assets, name) && !Object.hasOwn(this.assets, name);
    const kept = files.exists(this.live + MANIFEST) ? namesIn(this.live) : [];
    for (const name of kept) {
      if (isGone(name) || files.exists(this.next + name)) continue;
      if (!files.write(this.next + name, files.read(this.live + name)!)) return false;
    }
    const assets = Object.entries(this.assets).map(([id, asset]) => [
      id,
      files.exists(this.next + id) ? { ...asset, downloadState: 2 } : asset,
    ]);
    const manifest = { ...this.remote, assets: Object.fromEntries(assets) };
    return writeText(this.next + MANIFEST, JSON.stringify(manifest)) && files.rename(this.next, this.live);
  }

  private emit(code: UpdateCode, assetId = '', message = ''): void {
    if (!this.isCancelled) this.onEvent?.({ code, assetId, message, ...this.counters });
  }
}

/** The files in a folder, by their names below it. */
const namesIn = (folder: string): string[] =>
  host
    .files!.list(folder)
    .filter(path => !path.endsWith('/'))
    .map(path => path.slice(folder.length));
