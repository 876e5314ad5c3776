import type { readWelfare } from '#lobby/features/shop/specials/welfare';
import { dailyStateOf } from '../../../gateway/calendar';
import { counted, gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { BRICK, ROSE, TEA } from '../../../gateway/props';
import { reply, type Scripts } from '../../../gateway/scripts';
import { offerVideoBonus } from '../../activities/videos';

const CLAIMS_A_DAY = 1;
const LEAST_GOLD = 600;
const MOST_GOLD = 1000;
const PROPS = [TEA, ROSE, BRICK];

const claimsOf = dailyStateOf('shopWelfare', (_: Player) => ({
  awardCnt: CLAIMS_A_DAY,
  totalCnt: CLAIMS_A_DAY,
}));

export const welfare: Scripts = {
  7803({ parameters, player, world: { random } }) {
    const claims = claimsOf(player);
    if (parameters.reqType !== 'getAward' || !claims.awardCnt)
      return reply<typeof readWelfare>('respShopAwardInfo', claims);
    const amount = LEAST_GOLD + random.int(MOST_GOLD - LEAST_GOLD + 1);
    const prop = random.pick(PROPS);
    claims.awardCnt--;
    grant(player, [gold(amount), counted(prop)]);
    offerVideoBonus(player);
    return reply<typeof readWelfare>('respShopAwardData', {
      ...claims,
      award_dou: amount,
      award_prop: [prop, 1],
    });
  },
};
