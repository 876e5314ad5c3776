import { expect, it } from 'vitest';
import { testWorld } from '../../../gateway/world.fixture';
import { addSuggestion, suggestionsOf } from './suggestions';

it("keeps a player's newest questions, each with an id of its own", () => {
  const player = testWorld().players.known('device');
  for (let i = 1; i <= 120; i++) addSuggestion(player, 1, `问题${i}`);
  const kept = suggestionsOf(player);
  expect(new Set(kept.map(({ id }) => id)).size).toBe(50);
  expect([kept.length, kept.at(-1)?.message]).toEqual([50, '问题120']);
});
