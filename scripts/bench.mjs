import { readdirSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { installMissing } from './install.mjs';

installMissing();
const { build, preview } = await import('vite');
const { chromium } = await import('playwright-core');
const { findChromium } = await import('./chromium.mjs');

const executablePath = findChromium();
if (!executablePath) throw new Error('The bench needs Chromium.');
const browser = await chromium.launch({ executablePath });
const open = async () => {
  const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
  page.on('pageerror', error => console.log(error.message));
  return page;
};

/** Serves a build of one page of the project. */
async function serve(input, outDir) {
  await build({ logLevel: 'error', build: { outDir, rolldownOptions: { input } } });
  return preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
}

const bench = await serve('bench/frame.html', 'dist/bench');
const page = await open();
await page.goto(`${bench.resolvedUrls.local[0]}bench/frame.html`);
await page.waitForFunction(() => window.result, null, { timeout: 120_000 });
const { table, bare, draws, reopen, build40 } = await page.evaluate(() => window.result);
await page.close();
console.log(
  `frame of a table: ${table.toFixed(3)} ms, bare scene ${bare.toFixed(3)} ms, ${(table / bare).toFixed(2)} times`,
);
console.log(`draw calls: ${draws}`);
console.log(
  `opening a known screen again: ${reopen.toFixed(3)} ms; building a screen of 40 nodes: ${build40.toFixed(3)} ms`,
);

const site = await serve('index.html', 'dist');
const first = await open();
const scripts = new Set();
let bytes = 0;
first.on('response', async r => {
  bytes += Number((await r.allHeaders())['content-length'] ?? 0);
  if (r.url().endsWith('.js')) scripts.add(r.url().split('/').pop());
});
await first.goto(site.resolvedUrls.local[0]);
await first.waitForFunction(() => window.firstFrame);
const { at, requests } = await first.evaluate(() => ({
  at: window.firstFrame,
  requests: performance.getEntriesByType('resource').length + 1,
}));
const code = readdirSync('dist/code').filter(f => scripts.has(f));
const size = code.reduce((sum, f) => sum + gzipSync(readFileSync(`dist/code/${f}`)).length, 0);
console.log(
  `first drawn frame after ${Math.round(at)} ms, ${requests} requests, ${Math.round(bytes / 1024)} kB`,
);
console.log(`JavaScript for it: ${Math.round(size / 1024)} kB gzipped`);
await browser.close();
process.exit(0);
