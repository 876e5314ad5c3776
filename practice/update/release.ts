import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { zipSync } from 'fflate';
import { MANIFEST } from '#engine/update/manifest';
import { manifestName, NetMode, PlatFormDir } from '#platform/update/places';
import { md5 } from '../digests';

/** One published version of the lobby or of a game. */
export interface Release {
  id: number;
  version: string;
  files: Record<string, Uint8Array>;
}

/** Every manifest has to name the engine, else the phone takes its own update for a stranger's and starts over. */
const ENGINE = 'engine_ver=3.7.4';

/** Texts are what most files hold, in tests at least. */
export const release = (
  id: number,
  version: string,
  files: Record<string, string | Uint8Array>,
): Release => ({
  id,
  version,
  files: Object.fromEntries(
    Object.entries(files).map(([name, data]) => [name, typeof data === 'string' ? Buffer.from(data) : data]),
  ),
});

/** All files of a folder, such as a built client, but for what tells of the package itself. */
export function folderRelease(id: number, version: string, folder: string): Release {
  const found = readdirSync(folder, { recursive: true, withFileTypes: true });
  const files = found
    .filter(entry => entry.isFile() && entry.name !== MANIFEST)
    .map(({ parentPath, name }) => join(parentPath, name));
  return release(
    id,
    version,
    Object.fromEntries(files.map(file => [relative(folder, file), readFileSync(file)])),
  );
}

/** The archive in which a game arrives when nothing of it is on the phone. */
export const wholeGame = ({ files }: Release): Uint8Array => zipSync(files, { mtime: new Date(2024, 0, 1) });

/** The manifest as the server answers it and as the package of that version has it. */
export const manifestOf = ({ id, version, files }: Release, server: string) => ({
  version,
  update_url: [`${server}/${id}/%s%s_update?${ENGINE}`],
  file_url: [`${server}/a/`, `${server}/b/`],
  file_list: Object.fromEntries(
    Object.entries(files).map(([path, data]) => [
      path,
      {
        name: `${id}/${version}/${path}`,
        md5: md5(data),
        size: data.length,
        ...(path.endsWith('.zip') ? { compressed: true } : {}),
      },
    ]),
  ),
});

/** Puts the manifest of a release into the package that holds its files. */
export function packManifest(packed: Release, folder: string, server: string): void {
  for (const platform of Object.values(PlatFormDir)) {
    const path = join(folder, manifestName(NetMode.normal, packed.id, platform));
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, JSON.stringify(manifestOf(packed, server)));
  }
}
