import { credentials } from '#engine/host/credentials';
import { localStore } from '#engine/host/storage';
import type { Page, PageSetup } from './Page';

/** The entry of the page's program. Host and store must stand before the client loads. */
export async function openPage(setup: PageSetup): Promise<Page> {
  Object.assign(localStore, setup.device.store);
  Object.assign(credentials, setup.device.credentials);
  let page: Page | undefined;
  const { startHost } = await import('./stage/startHost');
  const host = startHost(setup.plan, setup.device, setup.network, () => {
    if (page) page.hasEnded = true;
  });
  page = new (await import('./Page')).Page(setup, host);
  await page.start();
  return page;
}
