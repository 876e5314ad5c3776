import type { Sent } from '#framework/format/read';
import type {
  readClaim,
  readDayState,
  readUpgradeState,
  readVipRecord,
} from '#lobby/features/shop/vip/vipRecord';
import { dailyStateOf, weeklyStateOf } from '../../../gateway/calendar';
import {
  VIP_DIAMOND_BONUS,
  VIP_GROWTH,
  VIP_MATCH_POINTS,
  VIP_WINNINGS,
  vipLevel,
  vipOf,
} from '../../../gateway/charges';
import type { Feature } from '../../../gateway/Feature';
import { awardMapOf, counted, grant, type Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply, type Script } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { dayAwards, upgradeAwards } from './awards';
import './packs';

const VOUCHER = 120274;
/** 1 would open the popup again and 0 light the dot, so a third value tells that nothing is due. */
const VoucherState = { waits: 0, granted: 1, none: 2 } as const;

const voucherOf = weeklyStateOf('vipVoucher', (_: Player) => ({ isTaken: false }));
const dayAwardOf = dailyStateOf('vipDayAward', (_: Player) => ({ taken: 0 }));
const upgradesTakenBy = stateOf('vipUpgradeAwards', (_: Player) => VIP_GROWTH.map((): number => 0));

function offerVoucher(player: Player, isWanted: boolean): number {
  const voucher = voucherOf(player);
  if (voucher.isTaken || !vipLevel(player)) return VoucherState.none;
  if (!isWanted) return VoucherState.waits;
  voucher.isTaken = true;
  grant(player, [counted(VOUCHER)]);
  return VoucherState.granted;
}

/** Without items the claim is refused. */
function claim(player: Player, items?: Item[]): Sent<typeof readClaim> {
  if (!items) return { awardState: 0 };
  grant(player, items);
  const { gold, ...props } = awardMapOf(items);
  return { awardState: 1, gold, props };
}

const requests: Record<string, Script> = {
  getInfo: ({ player, parameters }) =>
    reply<typeof readVipRecord>('respVipInfo', {
      lv: vipLevel(player),
      exp: VIP_GROWTH,
      curExp: vipOf(player).growth,
      awardState: offerVoucher(player, Number(parameters.getAward) === 1),
      propid: VOUCHER,
      zuanshi: VIP_DIAMOND_BONUS,
      weekcoupon: VIP_GROWTH.map(() => 1),
      result: VIP_WINNINGS,
      match: VIP_MATCH_POINTS,
      dayAwardState: dayAwardOf(player).taken,
      upgradeAwardState: upgradesTakenBy(player),
      awardInfo: { vipDayAward: dayAwards.map(awardMapOf), vipUpgradeAward: upgradeAwards.map(awardMapOf) },
    }),

  setDayAwardInfo({ player }) {
    const day = dayAwardOf(player);
    const items = day.taken ? undefined : dayAwards[vipLevel(player) - 1];
    if (items) day.taken = 1;
    return reply<typeof readClaim>('respVipDayInfo', claim(player, items));
  },

  setUpgradeAwardInfo({ player, parameters }) {
    const index = Number(parameters.lv) - 1;
    const taken = upgradesTakenBy(player);
    const items = index < vipLevel(player) && !taken[index] ? upgradeAwards[index] : undefined;
    if (items) taken[index] = 1;
    return reply<typeof readClaim>('respVipUpgradeInfo', claim(player, items));
  },

  getDayAwardState: ({ player }) =>
    reply<typeof readDayState>('respVipDayState', { dayAwardState: dayAwardOf(player).taken }),
  getUpgradeAwardState: ({ player }) =>
    reply<typeof readUpgradeState>('respVipUpgradeState', { upgradeAwardState: upgradesTakenBy(player) }),
};

export const vip: Feature = {
  scripts: {
    7760(request) {
      const { reqType } = request.parameters;
      return Object.hasOwn(requests, reqType) ? requests[reqType](request) : undefined;
    },
  },
};
