import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, chromium } from 'playwright-core';
import { afterEach, beforeEach, expect, inject, it } from 'vitest';
// @ts-expect-error a plain script that the command line shares
import { findChromium } from '../scripts/chromium.mjs';
import { Player } from './browser';
import { sessionIsKept, startLogin } from './loggingIn';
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
  await startLogin(player, '游客登录');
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

/** The share of the screen that is quite black, as textures are that have got lost. */
async function blackShare({ page }: Player): Promise<number> {
  const picture = (await page.screenshot()).toString('base64');
  return page.evaluate(async data => {
    const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
    const g = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
    g.drawImage(image, 0, 0);
    const pixels = new Uint32Array(g.getImageData(0, 0, image.width, image.height).data.buffer);
    return pixels.filter(pixel => pixel === 0xff000000).length / pixels.length;
  }, picture);
}

it('draws all of the lobby again when the graphics card was taken away for a while', async () => {
  await startBrowser();
  const player = await Player.openIn(context);
  await player.page.goto(inject('site'));
  await logIn(player);
  await player.isInLobby();
  await player.page.evaluate(async () => {
    const card = document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    card.loseContext();
    await new Promise(done => setTimeout(done, 100));
    card.restoreContext();
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  });
  expect(await blackShare(player)).toBeLessThan(0.001);
});

it.each(['', '&host=desktop'])('plays at "%s" where the browser keeps nothing', async address => {
  const settings = { profile: { default_content_setting_values: { cookies: 2 } } };
  mkdirSync(join(profile, 'Default'));
  writeFileSync(join(profile, 'Default/Preferences'), JSON.stringify(settings));
  await startBrowser();
  const player = await Player.openIn(context, address);
  if (address) await player.isInScene('42038');
  else await logIn(player);
});

it('says so when the browser can draw nothing at all', async () => {
  await startBrowser();
  await context.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  const { page } = await Player.openIn(context);
  await page.getByText('游戏无法启动').waitFor();
});

it('asks for another browser where this one is too old to read the client', async () => {
  await startBrowser();
  const page = await context.newPage();
  const body = 'what no browser can read';
  await page.route(/code\/index-/, script => script.fulfill({ contentType: 'text/javascript', body }));
  await page.goto(inject('site'));
  await page.getByText('浏览器版本过低').waitFor();
});

it('offers another try when the start script itself has got lost', async () => {
  await startBrowser();
  await context.route(/code\/index-/, script => script.abort(), { times: 1 });
  const player = await Player.openIn(context);
  await player.page.getByText('游戏无法启动').click();
  await player.sees('checkToggle');
});
