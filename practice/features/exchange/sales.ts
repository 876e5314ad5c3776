import { canBeDelivered } from '#lobby/features/exchange/model/delivery';
import { COUPON, priceOf } from '#lobby/features/exchange/model/product';
import { typeOf } from '#lobby/features/exchange/model/typeCodes';
import type { PURCHASE } from '#net/services/exchangeValues';
import { answerClaim } from '../../gateway/claims';
import type { Player } from '../../gateway/Player';
import { propsOf, spend } from '../../gateway/props';
import { addressOf } from './address';
import { deliver } from './deliveries';
import { spendCoupons } from './expiry';
import { countsOf, record, saleEndOf } from './ledger';
import type { Product } from './products';

type Result = keyof typeof PURCHASE.TYPE;

const QQ_NUMBER = /^[1-9]\d{4,11}$/;

const exceeds = (count: number, limit: number): boolean => limit > 0 && count > limit;

function refusalOf(player: Player, product: Product, count: number, account: string): Result | undefined {
  const { id, type, platform, stock, most, daylimit, total } = product;
  const { sold, dayexccnt, exccnt } = countsOf(player, product);
  const end = saleEndOf(player.world, product);
  if (count < 1 || (platform && !QQ_NUMBER.test(account))) return 'OTHER';
  if (!canBeDelivered(typeOf({ nID: id, nType: type }), addressOf(player))) return 'OTHER';
  if (end && end <= player.world.clock.now()) return 'OVER_TIME';
  const isTooMany =
    exceeds(count, most) || exceeds(dayexccnt + count, daylimit) || exceeds(exccnt + count, total);
  return isTooMany || sold + count > stock ? 'OVER_LIMIT' : undefined;
}

/** `account` is where a membership goes. A purchase that is asked for again has the same `reqid`. */
export function buy(
  player: Player,
  product: Product,
  count: number,
  account: string,
  reqid?: string,
): Result {
  const act = () => refusalOf(player, product, count, account) ?? sell(player, product, count);
  return player.world.payments.answer(() => answerClaim(player, reqid, act), 'OTHER');
}

function sell(player: Player, product: Product, count: number): Result {
  const { clock, payments } = player.world;
  const { id: productId, currency } = product;
  const price = priceOf({ nUseCnt: product.price, nDiscount: product.discount }, count);
  payments.begin();
  const isPaid = currency === COUPON ? spendCoupons(player, price) : spend(propsOf(player), currency, price);
  if (!isPaid) return 'NOT_ENOUGH';
  record(player, { productId, count, time: clock.now(), ...deliver(player, product, count) });
  return 'SUCCESS';
}
