import { it } from 'vitest';
import { Player, useBrowser } from './browser';
import { useServers } from './servers';

useBrowser();
useServers();

const upright = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

it('lies on its side on a phone that is held upright, and takes taps there', async () => {
  const player = await Player.open('', '', upright);
  for (const name of ['checkToggle', '游客登录']) {
    await player.sees(name);
    const box = await player.page.evaluate(wanted => window.inspector.find(wanted)!, name);
    const down = box.y + box.height / 2;
    await player.page.touchscreen.tap(upright.viewport.width - down, box.x + box.width / 2);
  }
  await player.isInScene('hall');
});

it('follows the size of the page, which may come after the word of a resize', async () => {
  const { page } = await Player.open();
  await page.waitForFunction(() => performance.getEntriesByName('first-frame').length);
  await page.evaluate(() => void (document.body.style.height = '400px'));
  await page.waitForFunction(() => document.querySelector('canvas')!.clientHeight === 400);
});
