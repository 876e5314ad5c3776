import { afterAll, beforeAll, describe, inject, it } from 'vitest';
import { Content, serveHttp } from '../practice/serveHttp';
// @ts-expect-error a plain script that the command line shares
import { findChromium, findProgram } from '../scripts/chromium.mjs';
import { PatientClock } from './atTable';
import { type DrivenPage, endPrograms } from './otherBrowsers/drivenPage';
import { openFirefox } from './otherBrowsers/firefox';
import { openOldChromium } from './otherBrowsers/oldChromium';
import { openWebKit } from './otherBrowsers/webKit';
import { pageSettings, useServers } from './servers';
import { tap } from './tap';

useServers({ pace: 0.05, clock: new PatientClock() });

const browsers = [
  { name: 'Firefox', program: findProgram('firefox-esr', 'firefox'), open: openFirefox },
  { name: 'WebKit', program: findProgram('WebKitWebDriver'), open: openWebKit },
  { name: 'an old Chromium', program: findChromium(), open: openOldChromium },
];

/** The built client, whose page brings the addresses of this file's servers along. */
async function serveClient() {
  const settings = `<script>practiceSettings = ${JSON.stringify(pageSettings())}</script>`;
  return serveHttp(async ({ path }) => {
    const found = await fetch(new URL(path.slice(1), inject('site')));
    if (!found.ok) return found.status;
    const type = found.headers.get('content-type') ?? '';
    if (type.startsWith('text/html'))
      return new Content(type, (await found.text()).replace('<head>', `<head>${settings}`));
    return new Content(type, new Uint8Array(await found.arrayBuffer()));
  });
}

describe.each(browsers)('$name', ({ program, open }) => {
  let client: Awaited<ReturnType<typeof serveClient>>;
  let page: DrivenPage;
  beforeAll(async () => {
    client = await serveClient();
    page = await open(program, `${client.url}/?plain&paints=3`);
  });
  afterAll(async () => {
    await page?.close();
    await endPrograms();
    client.close();
  });

  it.skipIf(!program)('plays from the login to a dealt hand', async () => {
    await tap(page, 'checkToggle');
    await page.waitFor(mark => window.inspector.find(mark), 'checkmark');
    await tap(page, '游客登录');
    await page.waitFor(() => performance.getEntriesByName('lobby-filled').length, null);
    await tap(page, '快速开始');
    await page.waitFor(count => window.inspector.findAll('card', 'HandCardsPos0').length === count, 27);
  });
});
