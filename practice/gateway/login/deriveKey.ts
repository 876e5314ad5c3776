import { scrypt, scryptSync } from 'node:crypto';
import { promisify } from 'node:util';

/** What is kept of a password. */
export type DeriveKey = (password: string, salt: string) => Promise<Buffer> | Buffer;

const LENGTH = 32;
const COST = 2 ** 14;

const inThread = promisify<string, string, number, object, Buffer>(scrypt);

/** Much work, so that nobody can try many passwords. */
export const deriveSlowly: DeriveKey = (password, salt) => inThread(password, salt, LENGTH, { N: COST });

/** For a clock that is not the machine's, of which a thread would know nothing. */
export const deriveAtOnce: DeriveKey = (password, salt) => scryptSync(password, salt, LENGTH, { N: 2 });
