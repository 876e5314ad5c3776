import { Format } from '#framework/format/format';
import { isSecret, withoutSecrets } from '#framework/format/withoutSecrets';

/** A logged value as text: one that is no text as JSON, where that is possible, and nothing as nothing. */
export function changeObject(value: unknown): string {
  if (typeof value === 'string') return value;
  if (value === undefined || value === null) return '';
  try {
    return JSON.stringify(value, readable) ?? String(value);
  } catch {
    // It may contain itself, or a field that can't be read.
    return Object.prototype.toString.call(value);
  }
}

function readable(name: string, value: unknown): unknown {
  if (value && isSecret(name)) return '***';
  // It has no fields that JSON would show.
  return value instanceof Error ? String(value) : value;
}

const now = (): string => Format.date(Date.now(), 'YYYY/MM/DD hh:mm:ss');

export function logText([first, ...more]: unknown[]): string {
  const rest = more.length ? `  ${changeObject(more)}` : '';
  return withoutSecrets(`${now()}[log]    ${changeObject(first)}${rest}`);
}

export function errorText(values: unknown[]): string {
  // An error, or an event that reports one.
  const first = values[0] as { stack?: unknown; error?: { stack?: unknown } } | null | undefined;
  const stack = changeObject(first?.stack ?? first?.error?.stack);
  const [v1, v2, v3] = values.map(changeObject);
  return withoutSecrets(`${now()}[error]    stack: ${stack}  v1=${v1 ?? ''}  v2=${v2 ?? ''}  v3=${v3 ?? ''}`);
}
