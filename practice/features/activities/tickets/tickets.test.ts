import { expect, it } from 'vitest';
import { DAY } from '../../../gateway/clock';
import { countOf, propsOf } from '../../../gateway/props';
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
