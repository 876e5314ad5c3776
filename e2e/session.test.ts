import { expect, it } from 'vitest';
import type { PracticeLink } from '../practice/link/PracticeLink';
import { Player, useBrowser } from './browser';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

it.each<[string, (link: PracticeLink) => void]>([
  ['lost link', link => link.drop()],
  // The browser gets neither heartbeats nor a farewell.
  ['link to a server that hangs', link => Reflect.get(link, 'socket').pause()],
])('logs in, gets the rooms, and comes back after a %s', async (_, lose) => {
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
  lose(lost);
  await seesRooms();
  expect(links.lobby).not.toBe(lost);
});
