/*
 * Checks that `onGameInited` waits for the first announcement, calls latecomers at once and keeps
 * both kinds of listeners for the next announcement.
 */
import { expect, it } from 'vitest';
import { announceGameInited, onGameInited } from './engineEvents';

it('tells of the initialised game: early listeners then, late ones at once, and all after a restart', () => {
  const heard: string[] = [];
  onGameInited(() => heard.push('early'));
  expect(heard).toEqual([]);
  announceGameInited();
  onGameInited(() => heard.push('late'));
  expect(heard).toEqual(['early', 'late']);
  announceGameInited();
  expect(heard).toEqual(['early', 'late', 'early', 'late']);
});
