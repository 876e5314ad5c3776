import { randomBytes } from 'node:crypto';

const BYTES = 16;

/** It begins with its player's number, so that nobody has to search for him. The rest is secret. */
export function newSession(numid: number): Uint8Array {
  const session = randomBytes(BYTES);
  session.writeUInt32BE(numid);
  return session;
}

/** Whose session it claims to be. */
export const numberIn = (session: Uint8Array): number =>
  session.length === BYTES ? Buffer.from(session).readUInt32BE() : 0;
