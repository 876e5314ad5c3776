/*
 * Holds what the contest pays for the year and the month, and brings prizes into the form that the
 * client reads. The tables are built once and their prize objects are shared between players, so
 * nothing may change them in place. Prizes wait with the entrant as they stand here, are merged by
 * addedUp when claimed, and go out through onTheWire.
 */
import { deployment } from '#framework/config/deployment';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { AuditionRankConfig } from '#lobby/features/contests/audition/config';
import { counted, diamonds, gold, type Item, timed } from '../../../gateway/goods';
import { inCoupons } from '../../common/coupons';

const { PROP_ID_COUPON } = AuditionRankConfig;
const { GOLD, ZUANSHI, PROP_NORMAL, PROP_TIME } = ChargeItemType;

export type Period = 'year' | 'month';

/** Coupons have a name, which tells what they stand for. */
export type Prize = Item & { name?: string };

interface Prizes {
  /** By the last place of each tier. `yuan` is what it is worth. */
  tiers: Record<number, { yuan: number; prizes: Prize[] }>;
  /** For whoever reaches a score, once a period. */
  newStar: { need: number; prizes: Prize[] };
}

/**
 * Passed as the duration of a timed prop; once granted, the winner's 120319 has the end NEVER.
 */
const FOR_GOOD = 10_000;

const coupons = (count: number, name = '福利券'): Prize => ({ ...counted(PROP_ID_COUPON, count), name });
const worth = (yuan: number, what: string): Prize => coupons(inCoupons(yuan), `${yuan}元${what}`);
const tier = (yuan: number, ...prizes: Prize[]) => ({ yuan, prizes });

/**
 * The year begins at 10,000 and the month at 0, so a new star needs 300 points in the one and 100,
 * a plain won hand, in the other.
 */
export const prizesOf: Record<Period, Prizes> = {
  year: {
    tiers: {
      1: tier(888, timed(120319, FOR_GOOD), worth(800, deployment.giftCard)),
      2: tier(588, timed(120320, FOR_GOOD), worth(500, deployment.giftCard)),
      3: tier(288, timed(120321, FOR_GOOD), worth(200, '话费')),
      10: tier(128, timed(120322, FOR_GOOD), gold(880_000)),
      50: tier(38, diamonds(280), coupons(1500)),
    },
    newStar: { need: 10_300, prizes: [gold(30_000), diamonds(20)] },
  },
  month: {
    tiers: {
      1: tier(128, timed(120323, 30), worth(100, deployment.giftCard)),
      2: tier(68, timed(120324, 30), worth(50, '话费')),
      3: tier(48, timed(120325, 30), gold(300_000)),
      10: tier(28, timed(120326, 30), diamonds(100)),
      50: tier(8, gold(60_000), coupons(300)),
    },
    newStar: { need: 100, prizes: [gold(8000), diamonds(5)] },
  },
};

/**
 * onTheWire looks types up without a fallback, so a new type of prize needs an entry here. Props
 * without a name of their own get it from the catalogue.
 */
const kinds: Record<number, { type: string; name?: string }> = {
  [GOLD]: { type: 'gold', name: '金币' },
  [ZUANSHI]: { type: 'diamond', name: '钻石' },
  [PROP_NORMAL]: { type: 'prop' },
  [PROP_TIME]: { type: 'timeprop' },
};

/**
 * 300 coupons go out as `130042,300`, gold as its bare amount.
 */
export const onTheWire = (prizes: readonly Prize[]) =>
  prizes.map(({ type, propid, value, name }) => ({
    type: kinds[type].type,
    params: propid ? `${propid},${value}` : String(value),
    name: name ?? kinds[type].name ?? findProp(propid ?? 0)?.name,
  }));

/** The reward popup shows only the last item of a kind, so equal ones are added up. */
export function addedUp(prizes: readonly Prize[]): Prize[] {
  const sums = new Map<string, Prize>();
  for (const prize of prizes) {
    // The name is part of the key, so coupons that stand for different things stay apart.
    const kind = [prize.type, prize.propid, prize.name].join();
    // A new object each time, since adding to the prize itself would change the shared table.
    sums.set(kind, { ...prize, value: prize.value + (sums.get(kind)?.value ?? 0) });
  }
  return [...sums.values()];
}
