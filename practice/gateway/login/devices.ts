import { sha256 } from '../../digests';
import type { Player } from '../Player';
import { deviceWith, endSessions, handOverOf } from '../sessions';
import { stateOf } from '../stateOf';

const MOST_PROVEN = 20;

/** All as digests: the id of a device is enough to log in as its guest. */
const devicesOf = stateOf('devices', (_: Player) => ({
  /** The one on which he has entered the lobby last. */
  last: '',
  /** Those on which he has given his password. */
  proven: [] as string[],
  /** Since he has changed his password, an older session is good for nothing elsewhere. */
  othersAreOut: false,
}));

export const isProven = (player: Player, device: string): boolean =>
  !!device && devicesOf(player).proven.includes(sha256(device));

export function prove(player: Player, device: string): void {
  if (!device) return;
  const [devices, digest] = [devicesOf(player), sha256(device)];
  devices.proven = [...devices.proven.filter(other => other !== digest), digest].slice(-MOST_PROVEN);
}

/** Leaves him logged in on the device that has brought this session, and nobody anywhere else. */
export function shutOthersOut(player: Player, session: Uint8Array): void {
  const here = deviceWith(player, handOverOf(session)) ?? '';
  endSessions(player, here);
  for (const link of player.allLinks) if (sha256(link.device) !== here) link.close();
  Object.assign(devicesOf(player), { last: here, proven: [here], othersAreOut: true });
}

export const mayResume = (player: Player, device: string): boolean =>
  !devicesOf(player).othersAreOut || isProven(player, device);

/** He has entered the lobby on this one. */
export function settleOn(player: Player, device: string): void {
  devicesOf(player).last = sha256(device);
}

/** Whether he has logged in on another device since he was on this one. */
export function hasMovedFrom(player: Player, device: string): boolean {
  const { last } = devicesOf(player);
  return last !== '' && last !== sha256(device);
}

/** Whether this is the device that he plays on now, also while its link is lost. Its id is known to nobody else. */
export const isLoggedInOn = (player: Player, device: string): boolean =>
  !!device && devicesOf(player).last === sha256(device);
