import { randomBytes } from 'node:crypto';
import { SESSION } from '#framework/util/session';
import { md5, sha256 } from '../digests';
import { DAY } from './clock';
import type { Player } from './Player';
import { stateOf } from './stateOf';

const BYTES = 16;
/** A player's oldest session ends when he has more. */
const MOST = 20;
/** In seconds, from the last login with it. */
const LIFE = 90 * DAY;

/** Whoever has the bytes of a session is the player, on every gateway and web page. So nothing but digests is kept. */
const sessionsOf = stateOf('sessions', (_: Player) => ({
  kept: [] as { digest: string; device: string; endsAt: number }[],
}));

/** What an older package of the app hands over in a session's place. */
export const handOverOf = (session: Uint8Array): string => md5(SESSION.sessionEncode(session));

/** It begins with its player's number, so that nobody has to search for him. The rest is secret. */
function newSession(numid: number): Uint8Array {
  const session = randomBytes(BYTES);
  session.writeUInt32BE(numid);
  return session;
}

/** Whose session it claims to be. */
export const numberIn = (session: Uint8Array): number =>
  session.length === BYTES ? Buffer.from(session).readUInt32BE() : 0;

/** The digest of the device whose session this stands for; nothing when it has ended. */
export function deviceWith(player: Player, handOver: string): string | undefined {
  const [digest, now] = [sha256(handOver), player.world.clock.now()];
  return sessionsOf(player).kept.find(one => one.digest === digest && one.endsAt > now)?.device;
}

/** What a device gets when it logs in: the session that it has `shown`, if that is its own, or else a new one. */
export function openSession(player: Player, device: string, shown?: Uint8Array): Uint8Array {
  const owner = sha256(device);
  const isOwn = shown && numberIn(shown) && deviceWith(player, handOverOf(shown)) === owner;
  const session = isOwn ? shown : newSession(player.numid);
  const digest = sha256(handOverOf(session));
  const state = sessionsOf(player);
  const others = state.kept.filter(other => other.digest !== digest);
  const endsAt = player.world.clock.now() + LIFE;
  state.kept = [...others, { digest, device: owner, endsAt }].slice(-MOST);
  return session;
}

/** Ends all of the player's sessions but those of one device. */
export function endSessions(player: Player, stays?: string): void {
  const state = sessionsOf(player);
  state.kept = state.kept.filter(({ device }) => device === stays);
}
