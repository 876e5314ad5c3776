import { readText } from '#engine/update/fileTexts';
import type { AssetManifest, AssetRecord } from '#engine/update/manifest';
import { staysInside } from '#engine/update/safeName';
import { NO_VERSION } from './versions';

/** A manifest as the server or the package has it, or, with `assets`, as the last update has left it. */
export interface ServerManifest {
  version: string;
  /** Where to ask for updates. "%s%s" stands for "hotfix". */
  update_url: string[];
  /** The mirrors. A file's name follows directly. */
  file_url: string[];
  file_list?: Record<string, AssetRecord>;
  assets?: Record<string, AssetRecord>;
  /** Written on the phone by hand. */
  local?: unknown;
}

/** The form that is in use on the phone, and that an update leaves there. */
export type LocalManifest = AssetManifest & Pick<ServerManifest, 'update_url' | 'file_url'>;

/** What an update address answers. */
export interface UpdateAnswer {
  manifest_url: string[];
  /** The whole game as one archive. */
  zip_url?: { url: string[]; size: number };
  project_md5?: string;
}

/** A file that was cut off or is no manifest counts as an empty one. */
export function readManifest(path: string): Partial<ServerManifest> {
  try {
    const manifest = JSON.parse(readText(path) ?? '{}');
    return manifest !== null && typeof manifest === 'object' ? manifest : {};
  } catch {
    return {};
  }
}

/** The form that the asset manager takes. Null for no manifest, and for one with a file outside the storage folder. */
export function setManifestData({ file_list, ...manifest }: Partial<ServerManifest>): LocalManifest | null {
  const { version = NO_VERSION, update_url, file_url = [], assets = {} } = manifest;
  const files = file_list ?? assets;
  if (!Array.isArray(update_url) || !Object.keys(files).every(staysInside)) return null;
  return { ...manifest, version, update_url, file_url, assets: files, packageUrl: file_url[0] ?? '' };
}

/** The same for a game that arrives whole. Null unless the server offers that and tells how to check it. */
export function setManifestDataFullZip(
  manifest: ServerManifest,
  { zip_url, project_md5 }: UpdateAnswer,
): LocalManifest | null {
  if (!zip_url?.url?.length || !project_md5) return null;
  const whole = { name: '', md5: project_md5, size: zip_url.size, compressed: true };
  return setManifestData({ ...manifest, file_url: zip_url.url, file_list: { 'full.zip': whole } });
}
