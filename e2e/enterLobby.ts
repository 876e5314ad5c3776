import type { World } from '../practice/gateway/World';
import { Player } from './browser';
import { startLogin } from './loggingIn';

/** A new guest in the lobby. */
export async function enterLobby(address = ''): Promise<Player> {
  const player = await Player.open(address);
  await startLogin(player, '游客登录');
  await player.page.waitForFunction(() => performance.getEntriesByName('lobby-filled').length);
  await player.isInLobby();
  return player;
}

/** A player's number, which stands below his name. */
export async function numberOf({ page }: Player): Promise<number> {
  const texts = await page.evaluate(() => window.inspector.texts());
  return Number(/编号 (\d+)/.exec(texts.join())?.[1]);
}

/** The player as the servers know him. */
export const accountOf = async (player: Player, { players }: World) =>
  players.numbered(await numberOf(player))!;
