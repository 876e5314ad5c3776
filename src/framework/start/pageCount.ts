import { localStore } from '#engine';

const KEY = 'PAGES_COUNT';
const LOCK = 'open-page';

const set = (count: number): void => localStore.setItem(KEY, String(Math.max(0, count)));
const change = (by: number): void => set((Number(localStore.getItem(KEY)) || 0) + by);

/** Counts the open pages of the app in this browser: with more than one open, each keeps its own account. */
export function countPage(): void {
  let endLock = () => {};
  const open = () => {
    change(1);
    // A killed page never takes itself off, but the browser ends its lock.
    const hold = async () => {
      const { held = [] } = await navigator.locks.query();
      set(held.filter(({ name }) => name === LOCK).length);
      await new Promise<void>(resolve => {
        endLock = resolve;
      });
    };
    // Where the page may store nothing, it gets no lock either.
    globalThis.navigator?.locks?.request(LOCK, { mode: 'shared' }, hold).catch(() => {});
  };
  open();
  globalThis.addEventListener?.('pagehide', () => {
    change(-1);
    endLock();
  });
  // A page that the browser brings back as it was counts again.
  globalThis.addEventListener?.('pageshow', event => event.persisted && open());
}
