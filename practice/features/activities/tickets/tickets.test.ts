import { expect, it } from 'vitest';
import { DAY } from '../../../gateway/clock';
import { countOf, propsOf } from '../../../gateway/props';
import { roomTable } from '../../../gateway/rooms/roomTable';
import { serversWith } from '../servers.fixture';

it('counts finished hands by day and level, and pays and reports the coupons once', () => {
  const { script, play, player, clock } = serversWith('anna');
  const progressAt = (level: number) => script(7783, { getSelfGameInfo: 1, level: level + 1 }, 42038);
  const coupons = () => countOf(propsOf(player), 130042);
  const before = coupons();
  play(2, { level: 3 });
  play(1, { level: 3, ranAway: true });
  play(1, { level: 3, game: 42061 });
  expect([1, 2, 3].map(progressAt)).toMatchObject([
    { state: 0 },
    { count: 0 },
    { state: 1, count: 2, award: 0 },
  ]);

  play(5, { level: 3 });
  expect([3, 3].map(progressAt)).toEqual([20, 0].map(award => ({ state: 3, count: 3, award })));
  expect(coupons()).toBe(before + 20);
  clock.advance(DAY);
  expect(progressAt(3)).toEqual({ state: 1, count: 0, award: 0 });
});

it('pays the more the higher the room is, up to the highest', () => {
  const { play, player } = serversWith('anna');
  const coupons = () => countOf(propsOf(player), 130042);
  const { rooms } = roomTable.find(({ game }) => game === 42038)!;
  const levels = rooms.filter(({ level, privateKind }) => level > 1 && privateKind === undefined);
  const paid = levels.map(({ level }) => {
    const before = coupons();
    play(5, { level });
    return coupons() - before;
  });
  expect(paid).toEqual([10, 20, 30, 40]);
});
