import type { readOffer } from '#games/common/model/between/Offers';
import type { readDoubleGift } from '#lobby/features/shop/offers/double/doubleGiftLayer';
import type { readRevenge } from '#lobby/features/shop/offers/revenge/revengePropLayer';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { counted, gold, sell } from '../../../gateway/goods';
import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { countOf, DOUBLE_BUFF, MOST_FROM_CARD, propsOf } from '../../../gateway/props';
import { visitOf } from '../../../gateway/rooms/visits';
import { membersReply, type Then } from '../../../gateway/scripts';
import { passingStateOf } from '../../../gateway/stateOf';

const YUAN = 6;
const GOLD = 60_000;
const DOUBLE_GIFT = 1742;
const DOUBLE_GIFTS_A_DAY = 3;
const REVENGE_GIFT = 1649;
/** Beside the loss. Its seal boasts of what it brings beyond the shop. */
const REVENGE_GOLD = 2 * GOLD;
const MOST_BACK = 100_000;
const REVENGE_SECONDS = 300;
const GONE = '礼包已失效';
const NONE = { flag: 1, info: undefined };

interface Offers {
  /** The last hand, until an offer has been made for it. */
  hand?: HandEnded;
  /** Those made and not yet bought. */
  hasDouble?: boolean;
  revenge?: { loss: number; end: number };
}

const offersOf = passingStateOf((_: Player): Offers => ({}));
/** Its rules say that it comes up only so often a day. */
const doublesOf = dailyStateOf('doubleGiftOffers', (_: Player) => ({ count: 0 }));

sell({
  id: DOUBLE_GIFT,
  shops: [1055, 1056, 1057, 1058],
  name: '乘胜追击礼包',
  yuan: YUAN,
  items: [gold(GOLD), counted(DOUBLE_BUFF)],
  refusal: player => (offersOf(player).hasDouble ? undefined : GONE),
  bought(player) {
    offersOf(player).hasDouble = false;
  },
});

sell({
  id: REVENGE_GIFT,
  shops: [1048, 1049],
  name: '对局免赔礼包',
  yuan: YUAN,
  items: player => [gold((offersOf(player).revenge?.loss ?? 0) + REVENGE_GOLD)],
  refusal: player => (player.world.clock.now() <= (offersOf(player).revenge?.end ?? 0) ? undefined : GONE),
  bought(player) {
    offersOf(player).revenge = undefined;
  },
});

const mayOffer = (player: Player): boolean =>
  player.world.options.popups && visitOf(player).room?.privateKind === undefined;

function offerDouble(player: Player) {
  const offers = offersOf(player);
  if (!mayOffer(player) || !offers.hand?.won || countOf(propsOf(player), DOUBLE_BUFF)) return NONE;
  const today = doublesOf(player);
  if (today.count >= DOUBLE_GIFTS_A_DAY) return NONE;
  today.count++;
  const { game, level, multiplier } = offers.hand;
  Object.assign(offers, { hand: undefined, hasDouble: true });
  const gift = { gameId: game, propId: DOUBLE_GIFT, propCnt: 1, goldMax: MOST_FROM_CARD };
  return { flag: 0, info: { ...gift, roomLv: level, winScale: multiplier, zsr: player.gold } };
}

function offerRevenge(player: Player) {
  const offers = offersOf(player);
  if (!mayOffer(player) || !offers.hand || offers.hand.goldWon >= 0) return NONE;
  const { game, level, multiplier, goldWon } = offers.hand;
  const loss = Math.min(-goldWon, MOST_BACK);
  Object.assign(offers, {
    hand: undefined,
    revenge: { loss, end: player.world.clock.now() + REVENGE_SECONDS },
  });
  const scale = Math.round((100 * (loss + REVENGE_GOLD - GOLD)) / GOLD);
  const gift = { propid: REVENGE_GIFT, price: YUAN, scale, goldLose: loss, goldEx: REVENGE_GOLD };
  return { flag: 0, info: { ...gift, gameid: game, lv: level, zsr: player.gold, scaleLose: multiplier } };
}

/** One offer for a hand that a player has played to its end: after a day's first wins, or after a loss. */
export const tableOffers: Feature = {
  start(world) {
    world.notices.handEnded.on(hand => {
      offersOf(hand.player).hand = hand.ranAway ? undefined : hand;
    });
  },
  scripts: {
    7808: ({ player }) =>
      membersReply<Then<typeof readOffer, typeof readDoubleGift>>('respDoubleGiftInfo', offerDouble(player)),
    7782: ({ player }) =>
      membersReply<Then<typeof readOffer, typeof readRevenge>>('respRevegeInfo', offerRevenge(player)),
  },
};
