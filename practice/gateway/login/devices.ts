import { sha256 } from '../../digests';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';

const MOST_PROVEN = 20;

const devicesOf = stateOf('devices', (_: Player) => ({
  /** Those on which he has given his password, as digests: the id of one is enough to log in as its guest. */
  proven: [] as string[],
  /** Since he has changed his password, an older session is good for nothing elsewhere. */
  othersAreOut: false,
}));

export const isProven = (player: Player, device: string): boolean =>
  devicesOf(player).proven.includes(sha256(device));

export function prove(player: Player, device: string): void {
  if (!device) return;
  const [devices, digest] = [devicesOf(player), sha256(device)];
  devices.proven = [...devices.proven.filter(other => other !== digest), digest].slice(-MOST_PROVEN);
}

/** Leaves him logged in where he plays, and nobody anywhere else. */
export function shutOthersOut(player: Player): void {
  const { device: here, links, sessions } = player;
  for (const device of sessions.keys()) if (device !== here) sessions.delete(device);
  for (const link of Object.values(links)) if (link.device !== here) link.close();
  Object.assign(devicesOf(player), { proven: [], othersAreOut: true });
  prove(player, here);
}

export const mayResume = (player: Player, device: string): boolean =>
  !devicesOf(player).othersAreOut || isProven(player, device);

/** Whether this is the device that he plays on now. Its id is known to nobody else. */
export const isLoggedInOn = (player: Player, device: string): boolean =>
  !!device && Object.values(player.links).some(link => link.device === device);
