import { credentials } from '#engine/host/credentials';
import { localStore } from '#engine/host/storage';
import type { Page, PageSetup } from './Page';
import type { Device } from './stage/Device';

/** The entry of the page's program. Host and store must stand before the client loads. */
export async function openPage(setup: PageSetup): Promise<Page> {
  Object.assign(localStore, setup.device.store);
  keepCredentials(setup.device);
  let page: Page | undefined;
  const { startHost } = await import('./stage/startHost');
  const host = startHost(setup.plan, setup.device, setup.network, () => {
    if (page) page.hasEnded = true;
  });
  page = new (await import('./Page')).Page(setup, host);
  await page.start();
  return page;
}

/** The engine's own vault works in the background, and so takes real time. */
function keepCredentials({ credentials: kept }: Device): void {
  const { setItem, removeItem } = credentials;
  for (const [name, text] of kept) setItem(name, text);
  Object.assign(credentials, {
    setItem(name: string, text: string) {
      kept.set(name, text);
      setItem(name, text);
    },
    removeItem(name: string) {
      kept.delete(name);
      removeItem(name);
    },
  });
}
