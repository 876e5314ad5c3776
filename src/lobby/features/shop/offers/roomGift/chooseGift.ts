import { DAY } from '#framework/format/times';
import { EnterRoomGiftPackConfig, type RoomGift } from './enterRoomGiftPackConfig';

export interface Spender {
  /** Seconds since his registration; below 0 when that is unknown. */
  age: number;
  n7Totalfee: number;
  n7TotalCnt: number;
  n7EachFee: number;
}

const { rooms } = EnterRoomGiftPackConfig;

const isWithin = (sum: number, interval?: readonly [number, number]): boolean =>
  !!interval && interval[0] <= sum && sum < interval[1];

/** The gift that suits a room's level and what the player has lately been paying. */
export function getGiftPackPrice(level: number, hasBoughtToday: boolean, player: Spender): RoomGift {
  if (hasBoughtToday) return (rooms[level] ?? rooms[0]).plain;
  const gifts = rooms[level]?.graded ?? [];
  const suits = (gift: RoomGift) =>
    isWithin(player.n7Totalfee, gift.n7TotalfeeInterval) ||
    isWithin(player.n7EachFee, gift.n7EachFeeInterval);
  // The prices rise along a list, so the last that suits is the dearest.
  const chosen = player.n7TotalCnt
    ? gifts.filter(suits).at(-1)
    : gifts.find(({ regMinDay = 0 }) => player.age > regMinDay * DAY);
  return chosen ?? rooms[0].graded[0];
}
