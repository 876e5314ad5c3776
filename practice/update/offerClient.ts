import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { GameConfig } from '#framework/config/gameConfig';
import { FETCHED_GAME } from '#platform/update/places';
import { NO_VERSION } from '#platform/update/versions';
import { folderRelease, packManifest, release } from './release';
import type { UpdateServer } from './server';

/**
 * Treats a built client as the package of a phone app: its manifest goes into it, and the server offers that version.
 * One game is only announced there, so that a phone has to fetch it.
 */
export function offerClient(server: UpdateServer, folder: string): void {
  if (!existsSync(folder)) return;
  const client = folderRelease(GameConfig.lobbyid, GameConfig.resversion, folder);
  packManifest(client, folder, server.url);
  server.publish(client);

  const files = Object.entries(client.files).filter(([name]) => name.startsWith(`assets/${FETCHED_GAME}/`));
  if (!files.length) return;
  // Every build is another version, for a phone may still have the files of an earlier one.
  const built = Math.max(...files.map(([name]) => Math.floor(statSync(join(folder, name)).mtimeMs / 1000)));
  packManifest(release(FETCHED_GAME, NO_VERSION, {}), folder, server.url);
  server.publish({ id: FETCHED_GAME, version: `1.0.0.${built}`, files: Object.fromEntries(files) });
}
