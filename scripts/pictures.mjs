import { mkdirSync, statSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { tap } from '../e2e/tap.ts';
import { testWorld } from '../practice/gateway/world.fixture.ts';
import { settingsFor, startServers } from '../practice/startServers.ts';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture.ts';
import { rightsOf } from '../practice/tables/mahjong/rules/rights.ts';
import { dealNext } from '../practice/tables/shuangkou/deals.fixture.ts';
import { findChromium } from './chromium.mjs';

// npm run pictures: a guest plays into a hand of each game, and the README's pictures are taken on the way.

const LARGEST_FILE = 90_000;

const CARDS = [
  'b 22 AAA KKKKKK QQ JJ TT 9 88 7 66 5 33',
  '33 44 55 66 77 88 99 TT JJ QQ AA 22 K 3 s',
  '333 444 555 666 777 888 999 TT JJ QQ',
];

/** The dealer waits for his last tile from the start, and each of the others makes a meld. */
const TILES = {
  hands: ['234m 456p 11s 78s 66z 7z 1z', '99m 5z', '55z 9p', '99p 9m'],
  moves: [[], ['discard 5z', 'meld 999m'], ['meld 555z', 'discard 9p'], ['meld 999p', 'discard 9m']],
};

/** Enough for the middle of the table to fill. */
const TURNS = 9;

const executablePath = findChromium();
if (!executablePath) throw new Error('The pictures need Chromium.');

const outDir = 'dist/pictures';
await build({ logLevel: 'error', build: { outDir } });
const site = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1' } });
const world = testWorld({ pace: 0.3 });
const { urls } = await startServers(world, true);
const browser = await chromium.launch({ executablePath });
let page;

const finds = wanted => page.evaluate(name => window.inspector.find(name), wanted);
const reads = text => page.evaluate(part => window.inspector.texts().join().includes(part), text);
const sees = wanted => page.waitForFunction(name => window.inspector?.find(name), wanted);

async function taps(...wanted) {
  for (const each of wanted) await tap(page, each);
}

/** Waits until what has just happened has come to rest, and takes the best picture that is small enough. */
async function shoot(name) {
  await page.waitForTimeout(2000);
  const path = `docs/${name}.jpg`;
  for (let quality = 90; quality > 0; quality -= 5) {
    await page.screenshot({ path, quality });
    if (statSync(path).size < LARGEST_FILE) return console.log(path);
  }
}

/** As a new guest. */
async function logIn() {
  await page?.close();
  page = await browser.newPage({ viewport: { width: 1067, height: 600 } });
  // `tsx` names the functions that `tap` sends into the page with a helper of its own.
  await page.addInitScript(
    `window.__name = f => f; window.practiceSettings = ${JSON.stringify(settingsFor(urls))}`,
  );
  await page.goto(`${site.resolvedUrls.local[0]}?paints=2`);
  await taps('checkToggle', '游客登录');
  await sees('gameBtn0');
}

async function playCards() {
  dealNext(world, CARDS, { leader: 1 });
  await taps('快速开始', '提示');
}

async function playMahjong() {
  fixDeal(world, TILES);
  await taps('gameBtn4', '快速开始');
  const [guest] = world.players.present;
  for (;;) {
    await page.waitForTimeout(300);
    const table = world.rooms.tableOf(guest);
    const round = table?.play?.round;
    if (!round?.isInPlay) continue;
    const seat = table.seats.indexOf(guest);
    const { discards } = round.hand.seats[seat];
    if (await finds('btn_guo')) await taps('btn_guo');
    else if (discards.length === TURNS && (await reads('总计'))) return;
    else if (rightsOf(round.hand, seat).discards.length) await tapNewestTile();
  }
}

/** The first tap raises it and shows what the hand would wait for, and the second discards it. */
async function tapNewestTile() {
  const tiles = await page.evaluate(() => window.inspector.findAll('tile', 'handCardPos_0'));
  const { x, y, width, height } = tiles.sort((a, b) => a.x - b.x).at(-1);
  await page.mouse.click(x + width / 2, y + height / 2);
}

mkdirSync('docs', { recursive: true });
try {
  await logIn();
  // The greeting is half way through the marquee by then.
  await page.waitForTimeout(3000);
  await shoot('lobby');
  await playMahjong();
  await shoot('mahjong');
  await logIn();
  await playCards();
  await shoot('cards');
} finally {
  await browser.close();
}
process.exit();
