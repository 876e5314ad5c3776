import { today } from '../../../gateway/calendar';
import { DAY } from '../../../gateway/clock';
import { gold, grant, type Item, sell, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import { noteSale } from './sales';

const FRAME = 120368;

interface Tier {
  id: number;
  name: string;
  yuan: number;
  listYuan: number;
  uses: number;
  /** The gold up to which a use refills. */
  level: number;
  extras: Item[];
}

export const TIERS: readonly Tier[] = [
  { id: 1829, name: '畅玩礼包新手版', yuan: 6, listYuan: 20, uses: 50, level: 4000, extras: [gold(60_000)] },
  {
    id: 1830,
    name: '畅玩礼包超值版',
    yuan: 18,
    listYuan: 50,
    uses: 25,
    level: 20_000,
    extras: [gold(180_000), timed(FRAME, 1)],
  },
  {
    id: 1831,
    name: '畅玩礼包尊享版',
    yuan: 30,
    listYuan: 120,
    uses: 20,
    level: 60_000,
    extras: [gold(320_000), timed(FRAME, 3)],
  },
];

/** `tier` counts from 1. */
const boughtBy = stateOf('playPass', (_: Player) => ({ tier: 0, uses: 0, end: 0 }));

/** All is 0 without a pass. One that is used up keeps him from another until midnight: each day has one for sale. */
export function passOf(player: Player) {
  const { tier, uses, end } = boughtBy(player);
  const countdown = end - player.world.clock.now();
  const isHeld = uses > 0 || end - DAY >= today(player.world);
  return countdown > 0 && isHeld
    ? { tier, cnt: uses, sr: TIERS[tier - 1].level, countdown }
    : { tier: 0, cnt: 0, sr: 0, countdown: 0 };
}

/** A hand brings one top-up at the most. */
export const handOf = passingStateOf((_: Player) => ({ isToppedUp: false }));

/** The gold that he has once he has asked for the top-up. */
export function goldAfterTopUp(player: Player): number {
  const { cnt, sr } = passOf(player);
  const isDue = cnt > 0 && !handOf(player).isToppedUp && !player.world.rooms.tableOf(player)?.isPrivate;
  return isDue ? Math.max(player.gold, sr) : player.gold;
}

/** Spends a use if that brings him anything. */
export function topUp(player: Player) {
  const oldsr = player.gold;
  const sr = goldAfterTopUp(player);
  if (sr === oldsr) return undefined;
  handOf(player).isToppedUp = true;
  grant(player, [gold(sr - oldsr)]);
  return { cnt: --boughtBy(player).uses, oldsr, newsr: sr };
}

for (const [i, { id, name, yuan, uses, extras }] of TIERS.entries())
  sell({
    id,
    name,
    yuan,
    items: extras,
    refusal: player => (passOf(player).tier ? '每次只能购买一种畅玩礼包哦~' : undefined),
    bought(player) {
      Object.assign(boughtBy(player), { tier: i + 1, uses, end: player.world.clock.now() + DAY });
      noteSale(player, i + 1);
    },
  });
