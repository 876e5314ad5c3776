import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { scrolledLists } from './benchScrolling.mjs';
import { installMissing } from './install.mjs';

installMissing();
const { build, preview } = await import('vite');
const { chromium } = await import('playwright-core');
const { findChromium } = await import('./chromium.mjs');

const executablePath = findChromium();
if (!executablePath) throw new Error('The bench needs Chromium.');
const browser = await chromium.launch({ executablePath });

/** Serves a build of one page of the project; `mode` "development" keeps the inspector in it. */
async function serve(input, outDir, mode = 'production') {
  process.env.NODE_ENV = mode;
  await build({ mode, logLevel: 'error', build: { outDir, rolldownOptions: { input } } });
  const site = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
  return site.resolvedUrls.local[0];
}

async function open(address, line) {
  const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
  page.on('pageerror', error => console.log(error.message));
  if (line) {
    const session = await page.context().newCDPSession(page);
    await session.send('Network.enable');
    await session.send('Network.emulateNetworkConditions', line);
  }
  await page.goto(address);
  return page;
}

/** The moment of a mark that the client sets, in milliseconds from the request of the page. */
async function marked(page, name) {
  await page.waitForFunction(wanted => performance.getEntriesByName(wanted).length, name, {
    timeout: 60_000,
  });
  return page.evaluate(wanted => performance.getEntriesByName(wanted)[0].startTime, name);
}

async function frames() {
  const page = await open(`${await serve('bench/frame.html', 'dist/bench')}bench/frame.html`);
  await page.waitForFunction(() => window.result, null, { timeout: 120_000 });
  const { table, allMoving, bare, draws, reopen, build40 } = await page.evaluate(() => window.result);
  await page.close();
  const beside = ms =>
    `${ms.toFixed(3)} ms, ${(ms / bare).toFixed(2)} times the moving quads in the bare renderer`;
  console.log(`frame of a table in play: ${beside(table)}`);
  console.log(`frame with all its quads moving as well: ${beside(allMoving)}`);
  console.log(`draw calls of that table: ${draws}`);
  console.log(
    `opening a known screen again: ${reopen.toFixed(3)} ms; building 40 nodes: ${build40.toFixed(3)} ms`,
  );
}

/** A page that is built on `bench/table.ts`. */
async function table(name) {
  const page = await open(`${await serve(`bench/${name}.html`, 'dist/bench')}bench/${name}.html`);
  await page.waitForFunction(() => window.lines, null, { timeout: 120_000 });
  console.log(await page.evaluate(() => window.lines.join('\n')));
  await page.close();
}

/** 4 Mbit/s with 100 ms of delay. */
const SLOW = { offline: false, latency: 100, downloadThroughput: 500_000, uploadThroughput: 500_000 };

async function start() {
  const address = `${await serve('index.html', 'dist')}?plain&build=RELEASE`;
  const page = await open(address);
  const first = await marked(page, 'first-frame');
  const buttons = await marked(page, 'login-buttons');
  const loaded = await page.evaluate(until => {
    const entries = performance.getEntriesByType('resource').filter(e => e.startTime < until);
    return ['/index.html', ...entries.map(e => new URL(e.name).pathname)];
  }, buttons);
  await page.close();
  const packed = paths => {
    const files = paths.map(path => `dist${path}`).filter(existsSync);
    return kB(files.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0));
  };
  const scripts = loaded.filter(path => path.endsWith('.js'));
  console.log(`first frame after ${Math.round(first)} ms, login buttons after ${Math.round(buttons)} ms`);
  console.log(
    `until then ${loaded.length} requests, ${packed(loaded)} gzipped, ${packed(scripts)} of it code`,
  );

  const slow = await open(address, SLOW);
  const late = Math.round(await marked(slow, 'login-buttons'));
  await slow.close();
  console.log(`login buttons at 4 Mbit/s with 100 ms of delay after ${late} ms`);
}

const kB = bytes => `${Math.round(bytes / 1024)} kB`;

async function login() {
  const servers = spawn(process.execPath, ['--import', 'tsx', 'practice/main.ts'], {
    env: { ...process.env, POPUPS: 'off' },
  });
  // They may be running already: then these end at once, and those do as well.
  await Promise.race([once(servers.stdout, 'data'), once(servers, 'exit')]);
  const page = await open(`${await serve('index.html', 'dist/debug', 'development')}?plain`);
  await marked(page, 'login-buttons');
  const tap = async name => {
    const box = await page.evaluate(wanted => window.inspector.find(wanted), name);
    await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  };
  await tap('checkToggle');
  const tapped = await page.evaluate(() => performance.now());
  await tap('游客登录');
  const filled = await marked(page, 'lobby-filled');
  console.log(`from tapping login to a filled lobby: ${Math.round(filled - tapped)} ms`);
  console.log(await scrolledLists(page));
  servers.kill();
}

const inNode = name =>
  spawnSync(process.execPath, ['--import', 'tsx', `bench/${name}.ts`], { stdio: 'inherit' });

const benches = {
  packets: inNode,
  mahjongRules: inNode,
  cardRules: inNode,
  profile: inNode,
  frames,
  cardTable: table,
  mahjongTable: table,
  start,
  login,
};

// `npm run bench -- start login` runs only these.
const wanted = process.argv.slice(2);
for (const [name, run] of Object.entries(benches))
  if (!wanted.length || wanted.includes(name)) await run(name);
await browser.close();
process.exit();
