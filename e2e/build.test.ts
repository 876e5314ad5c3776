import { expect, it } from 'vitest';
import type { buildGlobals } from '#framework/start/buildParams';
import { Player, useBrowser } from './browser';
import { useServers } from './servers';

useBrowser();
useServers();

it.each([
  ['', 'WEB', 'DEBUG'],
  ['&host=ios', 'IOS_MOBILE', 'DEBUG'],
  ['&build=RELEASE', 'WEB', 'RELEASE'],
])('at the address "%s" the client runs for %s as %s', async (address, selectPlatform, selectBuildType) => {
  const { page } = await Player.open(address);
  await page.waitForFunction(() => performance.getEntriesByName('first-frame').length);
  const seen = await page.evaluate(() => ({
    ...(window as typeof buildGlobals).div_build_params,
    hasInspector: 'inspector' in window,
  }));
  expect(seen).toMatchObject({ selectPlatform, selectBuildType, hasInspector: selectBuildType === 'DEBUG' });
});
