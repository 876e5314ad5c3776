import { expect, it } from 'vitest';
import { dailyStateOf, monthlyStateOf, untilMidnight, weeklyStateOf } from './calendar';
import { DAY, ManualClock } from './clock';
import type { Player } from './Player';
import { testWorld } from './world.fixture';

it('begins a state anew at midnight, on Monday and on the first', () => {
  const saturdayNight = new Date(2027, 5, 26, 23, 59).getTime() / 1000;
  const clock = new ManualClock(saturdayNight);
  const player = testWorld({ clock }).players.known('a');
  const states = [dailyStateOf, weeklyStateOf, monthlyStateOf].map((stateOf, i) =>
    stateOf(`visits${i}`, (_: Player) => ({ count: 0 })),
  );
  const visitAfter = (seconds: number) => {
    clock.advance(seconds);
    return states.map(stateOf => ++stateOf(player).count).join();
  };
  expect(untilMidnight(player.world)).toBe(60);
  expect([0, 59, 1, DAY, 3 * DAY].map(visitAfter)).toEqual(['1,1,1', '2,2,2', '1,3,3', '1,1,4', '1,2,1']);
});

it('brings no day back when the clock is set back over midnight', () => {
  const midnight = new Date(2027, 5, 1).getTime() / 1000;
  const clock = new ManualClock(midnight + 60);
  const player = testWorld({ clock }).players.known('a');
  const states = [dailyStateOf, monthlyStateOf].map((stateOf, i) =>
    stateOf(`claims${i}`, (_: Player) => ({ count: 0 })),
  );
  const claimAfter = (seconds: number) => {
    clock.advance(seconds);
    return states.map(stateOf => ++stateOf(player).count).join();
  };
  expect([0, -120, 120, DAY].map(claimAfter)).toEqual(['1,1', '2,2', '3,3', '1,4']);
});

it('forgets a day that was far ahead, because the clock had been wrong', () => {
  const clock = new ManualClock(new Date(2099, 5, 1).getTime() / 1000);
  const player = testWorld({ clock }).players.known('a');
  const claimsOf = dailyStateOf('claims', (_: Player) => ({ count: 0 }));
  claimsOf(player).count++;
  clock.advance(-365 * DAY);
  expect(claimsOf(player).count).toBe(0);
});
