import { expect, it } from 'vitest';
import { testWorld } from '../../gateway/world.fixture';
import type { HttpRequest } from '../../serveHttp';
import { desktop } from '.';

it('gives a seat, keeps it, and tells who gets none why', () => {
  const world = testWorld();
  const { players, rooms } = world;
  const player = players.known('device pc');
  const enter = (game: number) =>
    desktop.pages!['POST /desktop/enter'](
      new URLSearchParams({ device: 'pc', game: String(game) }),
      world,
      {} as HttpRequest,
    );
  player.gold = 1999;
  expect([enter(42038), enter(42092)]).toMatchObject([{ rid: 4100 }, { message: '您的金币不足！' }]);

  player.gold = 100_000;
  rooms.open(rooms.find(4100, 0)!, 4100, player);
  expect([enter(42038), enter(42092)]).toMatchObject([
    { rid: 4100 },
    { message: '您还在其他游戏房间中，请完成游戏后再试！' },
  ]);
  rooms.leave(player);
  expect(enter(42092)).toMatchObject({ rid: 4140 });
});
