import { expect } from 'vitest';

interface Body {
  unpack(body: Uint8Array): void;
  bostream(): { getBuff(): Uint8Array };
}

/** Bytes from their hexadecimal digits, between which there may be space. */
export const unhex = (digits: string) => Uint8Array.from(Buffer.from(digits.replaceAll(/\s/g, ''), 'hex'));

export const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

export function read<T extends Pick<Body, 'unpack'>>(type: new () => T, body: string | Uint8Array): T {
  const message = new type();
  message.unpack(typeof body === 'string' ? unhex(body) : body);
  return message;
}

/** The fields give this body, and the body gives these fields. */
export function expectBothWays(type: new (fields?: any) => Body, fields: object, body: string): void {
  expect(hex(new type(fields).bostream().getBuff())).toBe(body.replaceAll(/\s/g, ''));
  expect(read(type, body)).toMatchObject(fields);
}
