import type { readPurchase } from '#lobby/features/activities/signIn/dailySignInController';
import { daysBetween } from '../../../gateway/calendar';
import { payGold } from '../../../gateway/goods/goldPayment';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, refused } from '../../../gateway/web/forPlayer';

export const cardConfig = { price: 3000, days: 30, max: 5 };

const keptOf = stateOf('reSignCards', (_: Player) => ({ held: 0, bought: 0, since: 0 }));

/** A period of buying begins with its first card. */
export function cardsOf(player: Player) {
  const cards = keptOf(player);
  if (daysBetween(cards.since, player.world.clock.now()) >= cardConfig.days) cards.bought = 0;
  return cards;
}

export function buyCard(player: Player) {
  const cards = cardsOf(player);
  if (cards.bought >= cardConfig.max) return refused('补签卡已达购买上限');
  const refusal = payGold(player, cardConfig.price);
  if (refusal) return refused(refusal);
  if (!cards.bought) cards.since = player.world.clock.now();
  return accepted<typeof readPurchase>({
    leftGoldNum: player.gold,
    newCardNum: ++cards.held,
    newBuyCardNum: ++cards.bought,
  });
}
