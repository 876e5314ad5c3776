import { expect, it } from 'vitest';
import { Player, useBrowser } from './browser';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

it('logs in, gets the rooms, and comes back after a lost link', async () => {
  const { page } = await Player.open('', 'e2e/session.html');
  await page.waitForFunction(() => window.session);
  const numid = await page.evaluate(() => {
    const { LoginManager, LoginType, UserData, UserType } = window.session;
    const guest = { account: '', psw: '' };
    return new Promise<number>(resolve =>
      LoginManager.getInstance().login(
        LoginType.account,
        guest,
        () => resolve(Number(UserData.numid)),
        UserType.identify,
      ),
    );
  });
  const { links } = servers.gateway.world.players.numbered(numid)!;
  const seesRooms = () => page.waitForFunction(() => window.session.toolController.getTreeData().children);
  await seesRooms();

  const lost = links.lobby!;
  await page.evaluate(() => window.session.toolController.clearTreeData());
  lost.drop();
  await seesRooms();
  expect(links.lobby).not.toBe(lost);
});
