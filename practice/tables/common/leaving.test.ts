import { expect, it } from 'vitest';
import { topUp } from '../../features/activities/playPass/pass';
import { goodsWithId } from '../../gateway/goods/sell';
import type { Company } from './Company';
import { GOLD_KICK, goldKick } from './leaving';
import { Guest, TestServers } from './servers.fixture';

/** It refills to 4000. */
const PASS = 1829;

function sitDown(server: number, level: number) {
  const { player, table } = new Guest(new TestServers()).sitDown(server, level);
  const kickAt = (gold: number) => goldKick({ table } as Company, Object.assign(player, { gold }));
  return { player, kickAt };
}

it('keeps a player at both limits of his room, and at neither side of them', () => {
  const { kickAt } = sitDown(4101, 1);
  expect([3999, 4000, 2_000_000, 2_000_001].map(kickAt)).toEqual([
    GOLD_KICK.tooLittle,
    undefined,
    undefined,
    GOLD_KICK.tooMuch,
  ]);
});

it.each([
  [4101, 1, undefined],
  [4111, 1, undefined],
  [4102, 2, GOLD_KICK.tooLittle],
])('counts what a pass will refill in room %d, once a hand', (server, level, kick) => {
  const { player, kickAt } = sitDown(server, level);
  goodsWithId(PASS)?.bought?.(player, {});
  expect(kickAt(100)).toBe(kick);
  topUp(player);
  expect([kickAt(100), topUp(player)]).toEqual([GOLD_KICK.tooLittle, undefined]);
});
