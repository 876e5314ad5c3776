import { installMissing } from './install.mjs';

installMissing();
const { createServer } = await import('vite');
const { chromium } = await import('playwright-core');
const { findChromium } = await import('./chromium.mjs');

const executablePath = findChromium();
if (!executablePath) throw new Error('The gallery needs Chromium.');
const server = await createServer({ server: { port: 0, host: '127.0.0.1' }, logLevel: 'error' });
await server.listen();
const browser = await chromium.launch({ executablePath });
const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
page.on('console', message => message.type() === 'error' && console.log(message.text()));
page.on('pageerror', error => console.log(error.message));
await page.goto(`${server.resolvedUrls.local[0]}gallery/?plain&sheet`);
await page.waitForFunction(() => window.isDrawn, null, { timeout: 0 });
await page.setViewportSize({ width: 2500, height: 750 });
await page.screenshot({ path: 'gallery.png', fullPage: true });
await browser.close();
await server.close();
console.log('gallery.png shows all screens.');
