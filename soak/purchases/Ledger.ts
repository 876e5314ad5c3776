import { huntOf } from '../../practice/features/season/treasure/hunt';
import { chargesWithin } from '../../practice/gateway/charges';
import { couponsOf } from '../../practice/gateway/goods/coupons';
import type { Player } from '../../practice/gateway/Player';
import { propsOf } from '../../practice/gateway/props';

/** Days. */
const LIFETIME = 1000;

/** What he owns of each thing, under the names by which a reward popup knows them. */
type Belongings = Record<string, number>;

/** One answer of the servers, or a payment, and what it has changed. */
export interface Entry {
  /** In seconds. */
  time: number;
  cause: string;
  changes: Belongings;
}

/** A player's book: written from what the servers hold of him, whatever client and features say of it. */
export class Ledger {
  readonly entries: Entry[] = [];
  private last: Belongings;

  constructor(private readonly player: Player) {
    this.last = belongingsOf(player);
  }

  /** Passes over what the judge himself has changed. */
  skip(): void {
    this.last = belongingsOf(this.player);
  }

  /** Notes what has changed since the last look. Nothing when nothing has. */
  look(cause: string): Entry | undefined {
    const { last, player } = this;
    const now = belongingsOf(player);
    this.last = now;
    const names = [...new Set([...Object.keys(last), ...Object.keys(now)])];
    const changed = names
      .map((name): [string, number] => [name, (now[name] ?? 0) - (last[name] ?? 0)])
      .filter(([, change]) => change);
    if (!changed.length) return;
    const entry = { time: player.world.clock.exactly(), cause, changes: Object.fromEntries(changed) };
    this.entries.push(entry);
    return entry;
  }
}

function belongingsOf(player: Player): Belongings {
  const { counted, dresses } = propsOf(player);
  const coupons: Belongings = {};
  for (const { couponid } of couponsOf(player)) {
    const name = `coupon${couponid}`;
    coupons[name] = (coupons[name] ?? 0) + 1;
  }
  const ends = Object.entries(dresses).map(([id, { end }]) => [`until ${id}`, end]);
  const { gold, diamonds: zuanshi, nickname, headid } = player;
  const { beads, tokens } = huntOf(player);
  return {
    yuan: -chargesWithin(player, LIFETIME).total,
    gold,
    zuanshi,
    beads,
    tokens,
    [`called ${nickname}`]: 1,
    [`head ${headid}`]: 1,
    ...counted,
    ...coupons,
    ...Object.fromEntries(ends),
  };
}
