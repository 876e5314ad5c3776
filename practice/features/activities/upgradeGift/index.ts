import type { readGift } from '#lobby/features/activities/upgradeGift/upgradeGiftController';
import type { Feature } from '../../../gateway/Feature';
import { counted, gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { BRICK, TEA } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { hasComeBack } from '../../common/kinds';

/** After this code a client never asks again. */
const NOTHING = -1;

const items = { gold: gold(2000), brick: counted(BRICK, 5), tea: counted(TEA, 3) };

const giftOf = stateOf('upgradeGift', (player: Player) => ({ isDue: hasComeBack(player) }));

/** His account was made out of one of the former system. */
export function oweUpgradeGift(player: Player): void {
  giftOf(player).isDue = true;
}

const take = forSession(player => {
  if (!giftOf(player).isDue) return { code: NOTHING, message: '没有可领取的升级礼包' };
  // The gift forces its popup, so it waits for a lobby that may have one.
  if (!player.world.options.popups) return refused('请稍后再来领取');
  giftOf(player).isDue = false;
  grant(player, Object.values(items));
  return accepted<typeof readGift>({
    awards: Object.entries(items).map(([type, { value }]) => ({ type, count: value })),
  });
});

export const upgradeGift: Feature = { pages: { 'POST /api/720': take } };
