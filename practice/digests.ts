import { hash } from 'node:crypto';

type Data = string | Uint8Array;

/** For what the client signs and compares in this way. */
export const md5 = (data: Data): string => hash('md5', data);

/** For what is known again, and too secret to be kept. */
export const sha256 = (data: Data): string => hash('sha256', data);
