import { counted, gold, type Item } from '../../gateway/goods';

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
  /** What one of it brings. */
  item: Item;
}

const product = (id: number, name: string, price: number, item: Item, total = 1000): Product => ({
  id,
  name,
  price,
  item,
  total,
  type: GAME_PROP,
  currency: COUPON,
  most: 5,
});

export const products: readonly Product[] = [
  product(501, '茶水', 10, counted(120265)),
  product(502, '改名卡', 120, counted(120346)),
  product(503, '翻倍卡', 60, counted(120350)),
  product(504, '10万金币', 300, gold(100_000), 3),
];
