import type { World } from '../practice/gateway/World';
import { Player } from './browser';

/** A new guest in the lobby, which takes no touches while it sets up. */
export async function enterLobby(address = ''): Promise<Player> {
  const player = await Player.open(address);
  await player.taps('checkToggle');
  await player.sees('checkmark');
  await player.taps('游客登录');
  await player.isInScene('hall');
  await player.sees('gameBtn0');
  await player.page.waitForFunction(() => performance.getEntriesByName('lobby-filled').length);
  await player.seesNo('forbidLayer');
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
