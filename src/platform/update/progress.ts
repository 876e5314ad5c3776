import type { UpdateEvent } from '#engine/update/assetManager';
import type { AssetManifest } from '#engine/update/manifest';
import { readLocalData, saveLocalData } from '#framework/util/playerRecords';

/** Byte totals by remote version. They keep the bar steady when a download goes on in a later run. */
const KEY = 'downloadTotalBytes';

/** Follows one download over its passes and runs: the asset manager counts only what the running pass fetches. */
export class DownloadProgress {
  readonly startTotalFiles: number;
  private readonly version: string;
  private startTotalBytes: number;
  private isDecompress = false;
  /** Files that earlier runs have fetched. */
  downFinishFiles = 0;

  constructor(wanted: AssetManifest | null) {
    this.version = wanted?.version ?? '';
    this.startTotalFiles = Object.keys(wanted?.assets ?? {}).length;
    this.startTotalBytes = readLocalData<Record<string, number>>(KEY, {})[this.version] ?? 0;
  }

  /** The fractions of bytes and of files, and whether all bytes are there and archives are being unpacked. */
  of({ totalBytes, downloadedBytes, downloadedFiles }: UpdateEvent): [number, number, boolean] {
    if (!this.startTotalBytes && totalBytes) {
      this.startTotalBytes = totalBytes;
      saveLocalData(KEY, { [this.version]: totalBytes });
    }
    const earlier = Math.abs(totalBytes - this.startTotalBytes);
    const bytes = totalBytes && (downloadedBytes + earlier) / Math.max(totalBytes, this.startTotalBytes);
    if (bytes >= 1) this.isDecompress = true;
    return [bytes, (this.downFinishFiles + downloadedFiles) / (this.startTotalFiles || 1), this.isDecompress];
  }

  /** Stored records take up the fields of a new one, so only a value that is none empties them. */
  static forget(): void {
    saveLocalData(KEY, null);
  }
}
