import { expect, it } from 'vitest';
import { ManualClock, RealClock } from './clock';
import { Timers } from './Timers';
import { World } from './World';
import { testWorld } from './world.fixture';

it('runs each timer at its time; the pace shortens pauses, but no time limit', () => {
  const clock = new ManualClock(0);
  const timers = new Timers(testWorld({ clock, pace: 0.1 }));
  const seen: string[] = [];
  const note = (name: string) => () => seen.push(`${name} ${clock.exactly()}`);
  timers.after(15, note('limit'));
  timers.after(1, note('cancelled'))();
  timers.pause(20, () => timers.pause(5, note('second pause')));
  timers.after(15.1, note('late'));
  clock.advance(15);
  expect(seen).toEqual(['second pause 2.5', 'limit 15']);
});

it('cancels a group of timers and no others', async () => {
  const world = testWorld({ clock: new RealClock() });
  const [turn, table] = [new Timers(world), new Timers(world)];
  const first = new Promise(resolve => {
    turn.after(0, () => resolve('turn'));
    table.after(0.005, () => resolve('table'));
  });
  turn.cancel();
  expect(await first).toBe('table');
});

it('draws from more than a seed could hold, unless it is given one', () => {
  const SEED_BITS = 32;
  const finest = (world: World) => Array.from({ length: 20 }, () => (world.random() * 2 ** SEED_BITS) % 1);
  expect(finest(new World()).some(rest => rest > 0)).toBe(true);
  expect(finest(new World({ seed: 0 })).some(rest => rest > 0)).toBe(false);
});

it('shuffles fairly, and the same again with the same seed', () => {
  const shuffles = (seed: number) => {
    const { random } = testWorld({ seed });
    return Array.from({ length: 6000 }, () => random.shuffle([1, 2, 3]).join(''));
  };
  const orders = shuffles(7);
  expect(shuffles(7)).toEqual(orders);
  expect(shuffles(8)).not.toEqual(orders);
  for (const order of ['123', '132', '213', '231', '312', '321'])
    expect(Math.abs(orders.filter(each => each === order).length - 1000)).toBeLessThan(90);
});
