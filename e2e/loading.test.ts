import { expect, it } from 'vitest';
import { Player, useBrowser } from './browser';
import { startLogin } from './loggingIn';
import { useServers } from './servers';

useBrowser();
useServers();

/** Keeps files from the page until `mend` is called. */
async function cutOff({ page }: Player, files: RegExp) {
  const line = { refused: [] as string[], mend: () => page.unroute(files) };
  await page.route(files, route => {
    line.refused.push(route.request().resourceType());
    return route.abort();
  });
  return line;
}

/** What has come over the line. */
const fetchedBefore = ({ page }: Player, mark: string): Promise<string[]> =>
  page.evaluate(name => {
    const until = performance.getEntriesByName(name)[0]?.startTime ?? Infinity;
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return requests.flatMap(e => (e.startTime < until && e.transferSize > 0 ? e.name : []));
  }, mark);

it("fetches none of the lobby's code and art before the login buttons, and later all of it, no file twice", async () => {
  const player = await Player.open();
  await player.sees('游客登录');
  const early = await fetchedBefore(player, 'login-buttons');
  expect(early.filter(file => /code\/(lobby|games)-|(?<!resources)\/art\//.test(file))).toEqual([]);

  await startLogin(player, '游客登录');
  const all = () => fetchedBefore(player, 'never');
  for (const wanted of [/features-rooms-records/, /hall\/art\/Setting/])
    await expect.poll(all).toContainEqual(expect.stringMatching(wanted));
  const files = (await all()).filter(file => /\.js(on)?(\?|$)/.test(file));
  expect(files.filter((file, i) => files.indexOf(file) < i)).toEqual([]);
});

it('opens a screen at the next tap when its code could not be fetched', async () => {
  const player = await Player.open();
  const line = await cutOff(player, /features-rooms-private/);
  await startLogin(player, '游客登录');
  await player.isInLobby();
  // The quiet fetch fails first, then the tap.
  await expect.poll(() => line.refused).toHaveLength(1);
  const failed = player.page.waitForEvent('console', line =>
    line.text().includes('脚本[boxRoomLayer]不存在'),
  );
  await player.taps('好友');
  await failed;
  // The loader of modules, which in many browsers never forgets a failure, has seen none.
  expect(line.refused).toEqual(['fetch', 'fetch']);

  await line.mend();
  await player.taps('好友');
  await player.sees('boxRoomLayer');
});

it('offers a new start once a release has taken the code of an open page away', async () => {
  const player = await Player.open();
  // As our own preview, some servers send the start page for a file that they don't have.
  const gone = /code\/(bundle-42038|lobby-features-profile-settings)-/;
  await player.page.route(gone, route => route.fulfill({ contentType: 'text/html' }));
  await startLogin(player, '游客登录');
  await player.isInLobby();
  await player.taps('设置');
  await player.sees('游戏已更新，请重启后再试');
  await player.taps('快速开始');
  const restart = player.page.waitForEvent('load');
  await player.taps('确定');
  await restart;
});

it.each([
  ['code', /code\/lobby-[\w-]{8}\.js/],
  ['list of files', /assets\/hall\/config\.json/],
])("enters the lobby as soon as the lobby's %s can be had", async (_, files) => {
  const player = await Player.open();
  const line = await cutOff(player, files);
  await player.page.reload();
  await player.sees('游客登录');
  await expect.poll(() => line.refused.length).toBeGreaterThan(0);
  const before = line.refused.length;
  await startLogin(player, '游客登录');
  await expect.poll(() => line.refused.length).toBeGreaterThan(before);

  await line.mend();
  await player.sees('gameBtn0');
});
