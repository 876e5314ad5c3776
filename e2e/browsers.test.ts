import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, chromium } from 'playwright-core';
import { afterEach, beforeEach, expect, inject, it } from 'vitest';
// @ts-expect-error a plain script that the command line shares
import { findChromium } from '../scripts/chromium.mjs';
import { Player } from './browser';
import { sessionIsKept } from './loggingIn';
import { useServers } from './servers';

useServers();

let profile: string;
let context: BrowserContext;
beforeEach(() => {
  profile = mkdtempSync(join(tmpdir(), 'profile-'));
});
afterEach(async () => {
  await context.close();
  rmSync(profile, { recursive: true, force: true, maxRetries: 5 });
});

/** Every start goes on with what the last one has left. */
async function startBrowser(...args: string[]): Promise<void> {
  context = await chromium.launchPersistentContext(profile, { executablePath: findChromium(), args });
}

async function logIn(player: Player): Promise<void> {
  await player.taps('checkToggle');
  await player.sees('checkmark');
  await player.taps('游客登录');
  await player.isInScene('hall');
}

/** As the system does with a program when memory runs out. */
async function killBrowser(): Promise<void> {
  const devTools = await context.browser()!.newBrowserCDPSession();
  const { processInfo } = await devTools.send('SystemInfo.getProcessInfo');
  const closed = context.waitForEvent('close');
  process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL');
  await closed;
}

/** The browser takes some seconds to write down what pages keep. */
function hasWritten(name: string): boolean {
  const folder = join(profile, 'Default/Local Storage/leveldb');
  return readdirSync(folder).some(file => readFileSync(join(folder, file)).includes(name));
}

it('logs the player in by itself after the browser was killed', async () => {
  await startBrowser();
  const player = await Player.openIn(context);
  await logIn(player);
  await sessionIsKept(player);
  await expect.poll(() => hasWritten('PAGES_COUNT') && hasWritten('lastNumberId')).toBe(true);
  await killBrowser();

  await startBrowser();
  await (await Player.openIn(context)).isInScene('hall');
});

it('plays in a browser without WebGL', async () => {
  await startBrowser('--disable-3d-apis');
  const player = await Player.openIn(context);
  await player.page.goto(`${inject('site')}?paints=3`);
  await logIn(player);
});

it('says so when the browser can draw nothing at all', async () => {
  await startBrowser();
  await context.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  const { page } = await Player.openIn(context);
  await page.getByText('游戏无法启动').waitFor();
});

it('offers another try when the start script itself has got lost', async () => {
  await startBrowser();
  await context.route(/code\/index-/, script => script.abort(), { times: 1 });
  const player = await Player.openIn(context);
  await player.page.getByText('游戏无法启动').click();
  await player.sees('checkToggle');
});
