import { randomBytes, scryptSync } from 'node:crypto';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';

const passwordOf = stateOf('password', (_: Player) => ({ salt: '', hash: '' }));

const hashOf = (password: string, salt: string): string => scryptSync(password, salt, 32).toString('hex');

export function setPassword(player: Player, password: string): void {
  const salt = randomBytes(16).toString('hex');
  Object.assign(passwordOf(player), { salt, hash: hashOf(password, salt) });
}

/** Never for a player who has none, such as a guest. */
export function isPasswordOf(player: Player, password: string): boolean {
  const { hash, salt } = passwordOf(player);
  return hash === hashOf(password, salt);
}

/** Whether the password is the player's. The first that he gives becomes his. */
export function acceptsPassword(player: Player, password: string): boolean {
  if (passwordOf(player).hash) return isPasswordOf(player, password);
  setPassword(player, password);
  return true;
}
