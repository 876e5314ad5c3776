import { expect, it } from 'vitest';
import { gold, pushDelivery } from '../../../../practice/gateway/goods';
import { play, until, useLobby } from '../../lobby.fixture';
import { linkWatch } from './linkWatch';

const lobby = useLobby();

it('opens a lost IM link again, so that no delivery stays away', async () => {
  linkWatch.initReConnect(() => {});
  lobby.player.links.im!.drop();
  await until(() => !lobby.player.links.im);
  pushDelivery(lobby.player, [gold(1)]);
  await play(6000);
  expect(lobby.awards).toEqual([{ gold: 1 }]);
});
