import { afterEach, expect, it, vi } from 'vitest';
import { lobby } from '../practice/features/lobby';
import { useBrowser } from './browser';
import { enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();
afterEach(() => void vi.restoreAllMocks());

/** The lobby offers these games. */
function offer(...games: number[]): void {
  const scripts = lobby.scripts!;
  const own = scripts[7757];
  const list = JSON.stringify(games);
  vi.spyOn(scripts, 7757).mockImplementation(request =>
    own(request)?.replace(/"gameList":\[.*?\]/, `"gameList":${list}`),
  );
}

it('leads to the games that have no tile', async () => {
  offer(42061, 42092, 42228, 42059, 42205, 42208, 42210, 42083, 42038);
  const player = await enterLobby();
  await player.taps('gameMoreBtn');
  await player.taps('game1');
  await player.sees('roomList');
  await player.sees('Fenka双扣');
});

it('pays for the tasks that lead to a game', async () => {
  offer(42061, 42205);
  const player = await enterLobby();
  await player.taps('guideGame42205');
  await player.taps('领取');
  await player.sees('恭喜获得');
  await player.taps('开心收下');
  await player.seesNo('awardBox');
});

it('shows a web game to its end, and takes its payments', async () => {
  offer(42061, 99001);
  const player = await enterLobby();
  await player.taps('gameBtn1');
  const page = player.page.frameLocator('iframe');
  await page.getByText('找出成对的字').waitFor();
  await page.getByText('打赏').click();
  await expect.poll(() => servers.orders.orders).toHaveLength(1);
  expect(servers.orders.orders[0]).toMatchObject({
    productid: 2623,
    ext: { price: 6, product_id: 'tip', sign: 'practice' },
  });
  await page.getByText('谢谢打赏').waitFor();
  for (const word of '梅兰竹菊荷柳松桂桃') {
    const pair = page.getByText(word, { exact: true });
    await pair.first().click();
    await pair.last().click();
  }
  await page.getByText('共用 9 步').waitFor();
  await page.locator('dialog').getByText('再来一局').click();
  await expect.poll(() => page.locator('.found').count()).toBe(0);
});
