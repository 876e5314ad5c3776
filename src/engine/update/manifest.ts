import { digestOf, readText } from './fileTexts';

/** The file that makes a folder of downloads a finished version. */
export const MANIFEST = 'project.manifest';

export interface AssetRecord {
  /** The file's name on the mirrors. */
  name: string;
  md5: string;
  size: number;
  /** The file is an archive, to be unpacked in the storage folder. */
  compressed?: boolean;
  /** 2: the file lies in the storage folder. Without it the package's file is the right one. */
  downloadState?: number;
}

export interface AssetManifest {
  /** Numbers joined by ".". */
  version: string;
  /** The address before every file's name. */
  packageUrl: string;
  assets: Record<string, AssetRecord>;
  [other: string]: unknown;
}

/** True for the folder of a finished version whose files still are as its manifest describes them. */
export function isWhole(folder: string): boolean {
  const path = folder.replace(/\/*$/, '/');
  try {
    const { assets } = JSON.parse(readText(path + MANIFEST)!) as AssetManifest;
    return Object.entries(assets).every(
      ([name, { md5, downloadState }]) => downloadState === undefined || digestOf(path + name) === md5,
    );
  } catch {
    return false;
  }
}
