import type { Player } from '../../gateway/Player';
import { give, propsOf } from '../../gateway/props';

const COUPON = 130042;

/** The digit that puts a product among the game props, which need no address. */
const GAME_PROP = 1000;

export interface Product {
  id: number;
  name: string;
  type: number;
  /** The prop that pays for it, and how many of it. */
  currency: number;
  price: number;
  total: number;
  /** The most in one purchase. */
  most: number;
  give(player: Player, count: number): void;
}

const prop =
  (id: number): Product['give'] =>
  (player, count) =>
    give(propsOf(player), id, count);

const product = (id: number, name: string, price: number, give: Product['give'], total = 1000): Product => ({
  id,
  name,
  price,
  give,
  total,
  type: GAME_PROP,
  currency: COUPON,
  most: 5,
});

export const products: readonly Product[] = [
  product(501, '茶水', 10, prop(120265)),
  product(502, '改名卡', 120, prop(120346)),
  product(503, '翻倍卡', 60, prop(120350)),
  product(504, '10万金币', 300, (player, count) => void (player.gold += 100_000 * count), 3),
];
