import * as read from '#framework/format/read';

export const readPrize = read.record({
  /** Which of the cat's three dances it gets. */
  index: read.numberOr(1),
  /** Gold. */
  money: read.number,
  /** Percent of bonus. */
  more: read.number,
  price: read.number,
  isfirst: read.number,
  ext: read.list(read.record({ type: read.text, name: read.maybe(read.text), cnt: read.number })),
});
export type ShakePrize = read.Read<typeof readPrize>;

export const readShakeAct = read.record({
  isBuy: read.code,
  freeLeft: read.number,
  /** Shakes earned by play. */
  taskLeft: read.number,
  taskNum: read.number,
  taskMax: read.number,
  /** Seconds left to buy the prize. */
  countdown: read.number,
  prize: read.optional(readPrize),
  productId: read.number,
  productName: read.text,
  prizeId: read.later,
});
export type ShakeAct = read.Read<typeof readShakeAct>;

export const SHAKE_SHOP = 1032;
export const SHAKE_SCRIPT = 7772;
export const SHAKE_PRICES = [1, 3, 8, 18, 30, 68];

/** With the player's id behind it, the key of the day on which he has last bought a prize. */
export const SHAKE_BOUGHT = 'LobbyShakeActBuy';
