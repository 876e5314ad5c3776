import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installMissing } from './install.mjs';

/*
 * npm run gallery -- [folder, sample file or screen …] [--shapes] [--at 100,300,600] [--out folder]
 * Draws screens with their samples into PNG files, and tells what is wrong with their layout.
 */

installMissing();
const { createServer } = await import('vite');
const { chromium } = await import('playwright-core');
const { findChromium } = await import('./chromium.mjs');

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: { shapes: { type: 'boolean' }, at: { type: 'string' }, out: { type: 'string', default: 'shots' } },
});
const words = positionals.length ? positionals : [''];
const moments = options.at?.split(',').map(Number);

const executablePath = findChromium();
if (!executablePath) throw new Error('The gallery needs Chromium.');

// Files that change meanwhile must not reload the page, and neither must a library that is found late.
const server = await createServer({
  server: { port: 0, host: '127.0.0.1', hmr: false, ws: false, watch: null },
  cacheDir: 'node_modules/.vite-gallery',
  optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'protobufjs/minimal.js'] },
  logLevel: 'error',
});
const [browser, { shapes }] = await Promise.all([
  chromium.launch({ executablePath }),
  server.ssrLoadModule('/gallery/shapes.ts'),
  server.listen(),
]);

async function draw([shape, [width, height]], index) {
  const isUsual = index === 0;
  const page = await browser.newPage({ viewport: { width, height } });
  const tell = text =>
    isUsual && !/^(Failed to load resource|\[vite\]|WebSocket)/.test(text) && console.log(`  ! ${text}`);
  page.on('console', message => message.type() === 'error' && tell(message.text()));
  page.on('pageerror', error => tell(error.stack || error.message));
  const broken = new Promise((_, fail) => {
    page.on('pageerror', fail);
  });
  const opened = page
    .goto(`${server.resolvedUrls.local[0]}gallery/?plain&driven`)
    .then(() => page.waitForFunction(() => window.gallery, null, { timeout: 60_000 }));
  await Promise.race([opened, broken]);
  const call = (method, argument) => page.evaluate(([m, a]) => window.gallery[m](a), [method, argument]);

  const exhibits = await call('choose', words);
  if (!exhibits.length) throw new Error(`No sample is about "${words.join(' ')}".`);
  for (const [i, { title, wait }] of exhibits.entries()) {
    try {
      await call('show', i);
      let now = 0;
      for (const moment of moments ?? [wait]) {
        await call('runFor', moment - now);
        now = moment;
        const name = [title.replaceAll('/', '-'), !isUsual && shape, moments && moment]
          .filter(Boolean)
          .join('-');
        const path = join(options.out, `${name}.png`);
        await page.screenshot({ path });
        console.log([path, ...(moments ? [] : await call('faults', i))].join('\n  - '));
      }
    } catch (error) {
      console.log(`${title}: ${error.message}`);
      process.exitCode = 1;
    }
  }
}

try {
  mkdirSync(options.out, { recursive: true });
  await Promise.all(
    Object.entries(shapes)
      .slice(0, options.shapes ? undefined : 1)
      .map(draw),
  );
} catch (error) {
  console.log(error.message);
  process.exitCode = 1;
} finally {
  await browser.close();
  await server.close();
}
