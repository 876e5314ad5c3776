import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { expect, it } from 'vitest';
import { folderRelease, packManifest } from './release';
import { startUpdateServer } from './server';

const { findChromium } = await import(join(import.meta.dirname, '../../scripts/chromium.mjs'));
const root = join(import.meta.dirname, 'site');

async function buildSite(outDir: string, text: string): Promise<string> {
  await build({
    configFile: false,
    root,
    base: './',
    logLevel: 'error',
    define: { TEXT: JSON.stringify(text) },
    resolve: { alias: { '#settings': join(root, '../../../settings/practice.json') } },
    worker: { rolldownOptions: { output: { entryFileNames: 'updates.js' } } },
    build: { outDir, target: 'es2022', assetsDir: 'code' },
  });
  return outDir;
}

/** Runs in the page. */
async function changeStoredText(): Promise<void> {
  const answer = <T>(request: IDBRequest<T>) =>
    new Promise<T>(done => {
      request.onsuccess = () => done(request.result);
    });
  const database = await answer(indexedDB.open('files'));
  const files = database.transaction('files', 'readwrite').objectStore('files');
  const path = (await answer(files.getAllKeys())).find(name => /text-.*js$/.test(String(name)));
  await answer(files.put(new TextEncoder().encode('export const text = "changed"'), path));
  database.close();
}

it.skipIf(!findChromium())(
  'brings a whole client in a browser to its next version',
  { timeout: 60_000 },
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'site-'));
    const server = await startUpdateServer();
    const [old, next] = [
      await buildSite(join(folder, '1'), 'old'),
      await buildSite(join(folder, '2'), 'new'),
    ];
    packManifest(folderRelease(42108, '1.0.0.1', old), old, server.url);
    server.publish(folderRelease(42108, '1.0.0.2', next));
    const site = await preview({
      configFile: false,
      root,
      logLevel: 'error',
      build: { outDir: old },
      preview: { port: 0, host: '127.0.0.1' },
    });
    const address = site.resolvedUrls!.local[0];
    const browser = await chromium.launch({ executablePath: findChromium() });
    const page = await browser.newPage();
    const shows = (text: string) => page.waitForFunction(text => document.body?.textContent === text, text);
    try {
      await page.goto(`${address}?host=android`);
      await shows('new 1');
      // A page that plays no phone gets what its server has.
      await page.goto(address);
      await shows('old');
      // Code that was changed in the storage does not run: the update comes anew.
      await page.evaluate(changeStoredText);
      await page.goto(`${address}?host=android`);
      await shows('new 1');
      expect(server.log.filter(path => path.endsWith('index.html'))).toHaveLength(2);
    } finally {
      await browser.close();
      await site.close();
      server.close();
      rmSync(folder, { recursive: true });
    }
  },
);
