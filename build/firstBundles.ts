import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/** The bundles that a page names in one of its `<meta>` tags. */
export function namesIn(html: string, meta: 'first-bundles' | 'lobby-bundles'): string[] {
  const [, names] = new RegExp(`<meta name="${meta}" content="([^"]+)"`).exec(html) ?? [];
  return names?.split(' ') ?? [];
}

const page = readFileSync(resolve(import.meta.dirname, '../index.html'), 'utf8');

/** What the first scene loads, in this order. */
export const firstBundles = namesIn(page, 'first-bundles');

/** What the login view loads before its buttons. */
export const lobbyBundles = namesIn(page, 'lobby-bundles');
