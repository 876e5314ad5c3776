import { randomBytes } from 'node:crypto';
import type { Guesses } from '../Guesses';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';

export const TOO_MANY_GUESSES = '密码错误次数过多，请稍后再试！';

const passwordOf = stateOf('password', (_: Player) => ({ salt: '', hash: '' }));

async function hashOf(password: string, salt: string, { world }: Player): Promise<string> {
  const key = await world.deriveKey(password, salt);
  return key.toString('hex');
}

async function hashed(password: string, player: Player) {
  const salt = randomBytes(16).toString('hex');
  return { salt, hash: await hashOf(password, salt, player) };
}

/** False when somebody has been faster, who may know the old one, too. */
export async function setPassword(player: Player, password: string): Promise<boolean> {
  const { hash } = passwordOf(player);
  const next = await hashed(password, player);
  const isFirst = hash === passwordOf(player).hash;
  if (isFirst) Object.assign(passwordOf(player), next);
  return isFirst;
}

/** The first password that a player gives becomes his. */
export async function setFirstPassword(player: Player, password: string): Promise<void> {
  if (!passwordOf(player).hash) await setPassword(player, password);
}

/** Never for a player who has none, such as a guest. */
export async function isPasswordOf(player: Player, password: string): Promise<boolean> {
  const { salt } = passwordOf(player);
  const hash = await hashOf(password, salt, player);
  // A new password may have taken its place meanwhile.
  return hash === passwordOf(player).hash;
}

/** What is wrong with a password that somebody gives for the player's. Without `guesses` he may try for ever. */
export async function faultOf(
  password: string,
  player: Player,
  guesses?: Guesses<Player>,
): Promise<'wrong' | 'tooMany' | undefined> {
  if (guesses?.allows(player) === false) return 'tooMany';
  if (!(await isPasswordOf(player, password))) return 'wrong';
  guesses?.forget(player);
}
