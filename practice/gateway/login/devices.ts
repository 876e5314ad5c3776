import { sha256 } from '../../digests';
import type { Player } from '../Player';
import { deviceWith, endSessions, handOverOf, numberIn } from '../sessions';
import { stateOf } from '../stateOf';

const MOST_PROVEN = 20;

/** All as digests: the id of a device is enough to log in as its guest. */
const devicesOf = stateOf('devices', (_: Player) => ({
  /** The one on which he has entered the lobby last. */
  last: '',
  /** With which session: a tab that was opened anew has one of its own. */
  lastSession: '',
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
  const lastSession = sha256(handOverOf(session));
  Object.assign(devicesOf(player), { last: here, lastSession, proven: [here], othersAreOut: true });
}

export const mayResume = (player: Player, device: string): boolean =>
  !devicesOf(player).othersAreOut || isProven(player, device);

/** He has entered the lobby on this one. */
export function settleOn(player: Player, device: string, session: Uint8Array): void {
  const lastSession = sha256(handOverOf(session));
  Object.assign(devicesOf(player), { last: sha256(device), lastSession });
}

/** Whether he has logged in on another device, or in another tab of this one, since he had this session. */
export function hasMovedFrom(player: Player, device: string, session: Uint8Array): boolean {
  const { last, lastSession } = devicesOf(player);
  if (last !== sha256(device)) return last !== '';
  // A password is no session.
  if (!lastSession || !numberIn(session)) return false;
  const shown = handOverOf(session);
  return lastSession !== sha256(shown) && deviceWith(player, shown) === last;
}

/** Whether this is the device that he plays on now, also while its link is lost. Its id is known to nobody else. */
export const isLoggedInOn = (player: Player, device: string): boolean =>
  !!device && devicesOf(player).last === sha256(device);
