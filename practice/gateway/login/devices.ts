import type { Player } from '../Player';
import { passingStateOf } from '../stateOf';

const devicesOf = passingStateOf((_: Player) => ({
  /** Those on which he has given his password. */
  proven: new Set<string>(),
  /** Since he has changed his password, an older session is good for nothing elsewhere. */
  othersAreOut: false,
}));

export const isProven = (player: Player, device: string): boolean => devicesOf(player).proven.has(device);

export function prove(player: Player, device: string): void {
  if (device) devicesOf(player).proven.add(device);
}

/** Leaves him logged in where he plays, and nobody anywhere else. */
export function shutOthersOut(player: Player): void {
  const { device: here, links, sessions } = player;
  for (const device of sessions.keys()) if (device !== here) sessions.delete(device);
  for (const link of Object.values(links)) if (link.device !== here) link.close();
  Object.assign(devicesOf(player), { proven: new Set([here].filter(Boolean)), othersAreOut: true });
}

export const mayResume = (player: Player, device: string): boolean =>
  !devicesOf(player).othersAreOut || isProven(player, device);

/** Whether this is the device that he plays on now. Its id is known to nobody else. */
export const isLoggedInOn = (player: Player, device: string): boolean =>
  !!device && Object.values(player.links).some(link => link.device === device);
