import { isSecret } from '#framework/format/withoutSecrets';
import { withoutQuery } from '#framework/http/urls';

export { withoutQuery };

/** Names under which messages alone carry a login's own data. */
const LOGIN_DATA = /userid|hardware$|^data$/i;

const LONGEST_TEXT = 200;

function harmless(key: string, value: unknown): unknown {
  if (value && (isSecret(key) || LOGIN_DATA.test(key))) return '***';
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
