import { localStore } from '#engine';

const KEY = 'PAGES_COUNT';

const change = (by: number): void =>
  localStore.setItem(KEY, String(Math.max(0, (Number(localStore.getItem(KEY)) || 0) + by)));

/** Counts the open pages of the app in this browser: with more than one open, each keeps its own account. */
export function countPage(): void {
  change(1);
  globalThis.addEventListener?.('pagehide', () => change(-1));
  // A page that the browser brings back as it was counts again.
  globalThis.addEventListener?.('pageshow', event => event.persisted && change(1));
}
