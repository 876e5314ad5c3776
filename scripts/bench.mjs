import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { installMissing } from './install.mjs';

installMissing();
const { build, preview } = await import('vite');
const { chromium } = await import('playwright-core');
const { findChromium } = await import('./chromium.mjs');
(await import('tsx/esm/api')).register();
const { tell } = await import('../bench/figures.ts');

const executablePath = findChromium();
if (!executablePath) throw new Error('The bench needs Chromium.');
const browser = await chromium.launch({ executablePath });

/** Serves a build of some of the project's pages. */
async function serve(input, outDir) {
  await build({ logLevel: 'error', build: { outDir, rolldownOptions: { input } } });
  const site = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
  return site.resolvedUrls.local[0];
}

/** A page that closes at its first error, so that whoever waits for it fails at once. */
async function newPage(options) {
  const page = await browser.newPage(options);
  page.on('pageerror', error => {
    console.error(error.stack || error.message);
    page.close();
  });
  return page;
}

async function open(address, line) {
  const page = await newPage({ viewport: { width: 1334, height: 750 } });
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

/** Built together, for they share most of their code. */
const PAGES = ['frame', 'cardTable', 'mahjongTable'].map(name => `bench/${name}.html`);
let servedPages;
const openPart = async name =>
  open(`${await (servedPages ??= serve(PAGES, 'dist/bench'))}bench/${name}.html`);

async function frames() {
  const page = await openPart('frame');
  await page.waitForFunction(() => window.result, null, { timeout: 120_000 });
  const { table, allMoving, bare, draws, reopen, build40 } = await page.evaluate(() => window.result);
  await page.close();
  const beside = ms =>
    `${ms.toFixed(3)} ms, ${(ms / bare).toFixed(2)} times the moving quads in the bare renderer`;
  console.info(`frame of a table in play: ${beside(table)}`);
  console.info(`frame with all its quads moving as well: ${beside(allMoving)}`);
  console.info(`draw calls of that table: ${draws}`);
  console.info(
    `opening a known screen again: ${reopen.toFixed(3)} ms; building 40 nodes: ${build40.toFixed(3)} ms`,
  );
}

/** A page that is built on `bench/table.ts`. */
async function table(name) {
  const page = await openPart(name);
  await page.waitForFunction(() => window.lines, null, { timeout: 120_000 });
  console.info(await page.evaluate(() => window.lines.join('\n')));
  await page.close();
}

/** 4 Mbit/s with 100 ms of delay. */
const SLOW = { offline: false, latency: 100, downloadThroughput: 500_000, uploadThroughput: 500_000 };

const CLIENT = 'dist/played';
let served;
/** The client as `npm start` builds it. */
const client = () => (served ??= serve('index.html', CLIENT));

async function start() {
  const address = `${await client()}?plain&build=RELEASE`;
  const page = await open(address);
  const first = await marked(page, 'first-frame');
  const buttons = await marked(page, 'login-buttons');
  const loaded = await page.evaluate(until => {
    const entries = performance.getEntriesByType('resource').filter(e => e.startTime < until);
    return ['/index.html', ...entries.map(e => new URL(e.name).pathname)];
  }, buttons);
  await page.close();
  const packed = paths => {
    const files = paths.map(path => CLIENT + path).filter(existsSync);
    return files.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0) / 1024;
  };
  const code = Math.round(packed(loaded.filter(path => path.endsWith('.js'))));
  tell('until the login buttons', buttons, 'ms', 1000, `the first frame after ${Math.round(first)} ms`);
  tell('gzipped until then', packed(loaded), 'kB', 550, `${code} kB of it code, ${loaded.length} requests`);

  const slow = await open(address, SLOW);
  const late = Math.round(await marked(slow, 'login-buttons'));
  await slow.close();
  console.info(`login buttons at 4 Mbit/s with 100 ms of delay after ${late} ms`);
}

/** A guest plays the client against local servers; `bench/played/` has a function of this name. */
async function played(name) {
  const site = { newPage, address: await client() };
  await (await import('../bench/played/index.ts'))[name](site);
}

/** In ms; the longest of them play thousands of hands. */
const LONGEST_RUN = 600_000;

function inNode(name) {
  const { status, signal } = spawnSync(process.execPath, ['--import', 'tsx', `bench/${name}.ts`], {
    stdio: 'inherit',
    timeout: LONGEST_RUN,
  });
  if (status !== 0) throw new Error(`it ended with ${signal ?? status}`);
}

const ofTheClient = {
  start,
  login: played,
  tables: played,
  screens: played,
  lobbyFrames: played,
  tableFrames: played,
  rounds: played,
};

const ofItsParts = {
  packets: inNode,
  mahjongRules: inNode,
  cardRules: inNode,
  profile: inNode,
  frames,
  cardTable: table,
  mahjongTable: table,
};

const parts = { ...ofTheClient, ...ofItsParts };

/** `npm run bench` measures the whole client, `-- start cardRules` runs only these, and `-- all` everything. */
function wanted(names) {
  if (names.includes('all')) return Object.keys(parts);
  return names.length ? names : Object.keys(ofTheClient);
}

for (const name of wanted(process.argv.slice(2))) {
  try {
    if (!parts[name]) throw new Error(`the parts are ${Object.keys(parts).join(', ')}`);
    await parts[name](name);
  } catch (error) {
    console.error(`${name} failed:`, error);
    process.exitCode = 1;
  }
}
await browser.close();
process.exit();
