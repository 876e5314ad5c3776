import { existsSync } from 'node:fs';
import { GameConfig } from '#framework/config/gameConfig';
import { folderRelease, packManifest } from './release';
import type { UpdateServer } from './server';

/** Treats a built client as the package of a phone app: its manifest goes into it, and the server offers that version. */
export function offerClient(server: UpdateServer, folder: string): void {
  if (!existsSync(folder)) return;
  const client = folderRelease(GameConfig.lobbyid, GameConfig.resversion, folder);
  packManifest(client, folder, server.url);
  server.publish(client);
}
