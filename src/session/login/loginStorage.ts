import { credentials, localStore, pageStore } from '#engine';
import { LoginWebMode } from './loginWebMode';
import { pageSecrets } from './pageSecrets';

/** The records with a password or a session in them. */
const SECRET = /^(lastPsw|lastSessionId)/;

/** Where a record lies: for this page of the browser, and for the device. */
const storesOf = (key: string) =>
  SECRET.test(key) ? { page: pageSecrets, device: credentials } : { page: pageStore, device: localStore };

const isOnlyPage = (): boolean => (Number(localStore.getItem('PAGES_COUNT')) || 0) <= 1;

export function storageSetItem(key: string, text: string): void {
  const { page, device } = storesOf(key);
  if (LoginWebMode.isSupperPagesToAccounts) page.setItem(key, text);
  device.setItem(key, text);
}

/** While several pages are open, the device's record may be another player's. */
export function storageGetItem(key: string): string | null {
  const { page, device } = storesOf(key);
  if (!LoginWebMode.isSupperPagesToAccounts) return device.getItem(key);
  return page.getItem(key) ?? (isOnlyPage() ? device.getItem(key) : null);
}
