import { withoutQuery } from '#framework/http/urls';

export { withoutQuery };

/** Names of fields that may hold a credential, a key, a login's own data, a gift card or a phone number. */
const SECRET = /passw|pwd|psw|session|aeskey|identify|userid|hardware$|^(ssid|data|ext|szData|szPhone)$/i;

const LONGEST_TEXT = 200;

function harmless(key: string, value: unknown): unknown {
  if (SECRET.test(key) && value) return '***';
  if (value instanceof Uint8Array) return `${value.length} bytes`;
  if (typeof value !== 'string') return value;
  return withoutQuery(value.length > LONGEST_TEXT ? `${value.slice(0, LONGEST_TEXT)}…` : value);
}

/**
 * A message as the logs may show it: its class name and its fields, secrets masked. Console errors survive release
 * builds and get stored, so no message goes to the console in any other form.
 */
export function describeMessage(message: object): string {
  return `${message.constructor.name} ${JSON.stringify(message, harmless)}`;
}
