import type { readOffered } from '#lobby/features/activities/rescue/bankruptController';
import type { readGift } from '#lobby/features/activities/rescue/bankruptControllerEx';
import { dailyStateOf } from '../../../gateway/calendar';
import { GOLD_PER_YUAN, type Goods, gold, sell } from '../../../gateway/goods';
import { productOf } from '../../../gateway/goods/productLists';
import type { Player } from '../../../gateway/Player';
import { visitOf } from '../../../gateway/rooms/visits';
import { membersReply, type Script } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { hasRunOut } from './shortage';

const SHOP = 1035;
const OFFERS_A_DAY = 3;
/** How many percent more gold it brings than the shop. */
const SCALE = 200;

const offersOf = dailyStateOf('bankruptOffers', (_: Player) => ({ count: 0 }));
/** An offer can be taken once, also after midnight. One made in a room is for the gift of its `level` alone. */
const giftOf = stateOf('bankruptGift', (_: Player) => ({ isOffered: false, level: null as number | null }));

/** By room level. */
const gifts = [
  [1496, 6],
  [1557, 6],
  [1498, 12],
  [1499, 30],
  [1560, 68],
  [1619, 128],
].map(
  ([id, yuan], level): Goods => ({
    id,
    shops: [SHOP],
    name: '转运礼包',
    yuan,
    items: [gold(yuan * GOLD_PER_YUAN * (1 + SCALE / 100))],
    ext: { mq: { scale: SCALE, bpoint: level } },
    refusal(player) {
      const offer = giftOf(player);
      return offer.isOffered && (offer.level ?? level) === level ? undefined : '转运礼包已失效';
    },
    bought(player) {
      giftOf(player).isOffered = false;
    },
  }),
);
gifts.forEach(sell);

/** With flag 1 the table opens the shop instead. */
export const offerGift: Script = ({ player, parameters }) => {
  const today = offersOf(player);
  const level = visitOf(player).room?.level ?? null;
  const isOffered =
    hasRunOut(player) && today.count < OFFERS_A_DAY && !!gifts[level ?? Number(parameters.roomLevel)];
  if (isOffered) {
    today.count++;
    Object.assign(giftOf(player), { isOffered, level });
  }
  return membersReply<typeof readOffered>('respSKRevengeBankrupt', { flag: isOffered ? 0 : 1 });
};

export const giftGoods = forSession((player, { roomlv }) => {
  const gift = gifts[Number(roomlv)];
  if (!gift) return refused('该房间没有转运礼包');
  return accepted<typeof readGift>({
    goods: productOf(gift, player),
    type: 1,
    count: offersOf(player).count,
  });
});
