import { expect, it, vi } from 'vitest';
import { engineEvents } from '#engine';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { buy } from '#lobby/base/purchase/index';
import { lobbyGameH5Controller as webGames } from '#lobby/features/games/index';
import { ImManager } from '#session/im/imModuleIndex';
import { gold, pushDelivery } from '../../../../practice/gateway/goods';
import gameH599001 from '../../features/games/web/GameH599001Screen';
import { isOpen, play, until, useLobby } from '../../lobby.fixture';
import { listenToIm } from './imNotices';
import { linkWatch } from './linkWatch';

const lobby = useLobby({ gameH599001 });
const im = ImManager.getInstance('im');

it('shows at once what has come with the login, before there was a lobby', async () => {
  im.init();
  pushDelivery(lobby.player, [gold(1)]);
  await play();
  for (let lobbies = 0; lobbies < 2; lobbies++) listenToIm('lobby');
  await play(1000);
  expect(lobby.awards).toEqual([{ gold: 1 }]);
});

it.each<[string, begin: () => void, end: () => void]>([
  ['has to wait, as for his table', () => showWaiting('加载中...', 60), hideWaiting],
  ['plays a web game', () => webGames.showGameH5Layer(99001), () => webGames.hideGameH5Layer(99001)],
  ['is in another app', () => engineEvents.emit('hide'), () => engineEvents.emit('show')],
])('keeps what the last visit has bought while the player %s', async (_, begin, end) => {
  begin();
  pushDelivery(lobby.player, [gold(1)]);
  await play(6000);
  expect(lobby.awards).toEqual([]);
  end();
  await play(1000);
  expect(lobby.awards).toEqual([{ gold: 1 }]);
});

it('hears again of a delivery that was lost with the link, and of no other', async () => {
  const heard: unknown[] = [];
  im.follow({ className: 'player' }, { respImChargeMessage: delivery => heard.push(delivery) });
  linkWatch.initReConnect(() => {});
  pushDelivery(lobby.player, [gold(1)], [], 'first');
  await play(6000);
  const link = lobby.player.links.im!;
  vi.spyOn(link, 'send').mockImplementation(() => link.drop());
  pushDelivery(lobby.player, [gold(2)], [], 'second');
  await play(6000);
  expect(heard).toMatchObject([{ private_order_no: 'first' }, { private_order_no: 'second' }]);
});

it.each([
  ['ends the wait for the goods', false],
  ['leaves a wait for something else', true],
])('%s', async (_, isElsewhere) => {
  lobby.store.behaviour = 'hasty';
  const arrived = vi.fn(() => true);
  buy({ id: 1477, name: '8万金币', parprice: 800 }, { waitSeconds: 60, arrived });
  await play(2000);
  if (isElsewhere) showWaiting('加载中~', 60);
  await play(100);
  expect([isOpen('waitingLayer'), arrived.mock.calls.length]).toEqual([true, 0]);
  await until(() => arrived.mock.calls.length);
  await play(100);
  expect(isOpen('waitingLayer')).toBe(isElsewhere);
});
