import { randomUUID } from 'node:crypto';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { PayMode } from '#platform/payment/product';
import type { readPlacedOrder } from '#platform/payment/reqOrderComp';
import { recordCharge, vipLevel } from '../gateway/charges';
import { answerOnce } from '../gateway/claims';
import { type Item, type OrderExt, pushDelivery, readOrderExt } from '../gateway/goods';
import { pushRefund } from '../gateway/goods/deliveries';
import { diamondsFor, payDiamonds, voucherFor } from '../gateway/goods/diamondPayment';
import { handOver, purchasesOf } from '../gateway/goods/handOver';
import { type Goods, goodsWithId, termsOf } from '../gateway/goods/sell';
import type { OrderDelivered } from '../gateway/notices';
import type { Player } from '../gateway/Player';
import { stateOf } from '../gateway/stateOf';
import type { World } from '../gateway/World';
import { accepted, refused, UNSAVED } from '../gateway/web/forPlayer';
import { keepNewest } from '../keepNewest';

/** An order as the client has signed it, and the number that it got. */
export interface Order {
  orderno: string;
  numid: string;
  productid: number | string;
  /** "2" for diamonds. */
  paymode?: string;
  batchno: number;
  ext: Readonly<Record<string, unknown>>;
  [field: string]: unknown;
}

/** An order on the terms on which it was accepted. */
interface Sale {
  orderno: string;
  /** When it was accepted. */
  time: number;
  goodsId: number;
  ext: OrderExt;
  /** In fen. */
  price: number;
  items: readonly Item[];
  attach: readonly Item[];
  /** How often the player had bought something before. */
  purchases: number;
  isDelivered: boolean;
  /** Why it could not be delivered any more: the store gives the money back. */
  refund: string;
}

const MOST_KEPT = 100;

/** Those of each player, also those that he has not paid, the oldest first. */
const salesOf = stateOf('orders', (_: Player): Sale[] => []);

/** Takes orders, and settles each once when it is paid, however late. */
export class OrderBook {
  /** The last that were taken since the servers have started, the oldest first. */
  readonly orders: Order[] = [];

  constructor(private readonly world: World) {}

  /** An order that comes again, as from a browser whose connection broke, is answered as before. */
  take(signed: Order): object {
    const player = this.world.players.numbered(Number(signed.numid));
    if (!player) return refused('用户不存在');
    const accept = () => answerOnce(player, signed.reqid, () => this.accept(signed, player));
    return this.world.payments.answer(accept, UNSAVED);
  }

  /** A store has taken the money. It may tell so more than once, and gives it back when it is refused. */
  paid(orderno: string): { code: number; message: string } {
    return this.world.payments.answer(() => this.deliver(orderno), UNSAVED);
  }

  private accept(signed: Order, player: Player): object {
    // It begins with the number of the player, who is found by it.
    const order = { ...signed, orderno: `${Number(signed.numid)}-${randomUUID()}` };
    const { orderno, batchno } = order;
    const ext = readOrderExt(order.ext);
    const goods = goodsWithId(order.productid);
    if (!goods) return refused('商品不存在');
    const refusal = refusalOf(goods, player, ext);
    if (refusal) return refused(refusal);

    this.orders.push(order);
    keepNewest(this.orders, MOST_KEPT);
    const { fen: price, items, attach } = termsOf(goods, player, ext);
    const purchases = purchasesOf(player).count;
    const terms = { ext, price, items, attach, purchases };
    const time = this.world.clock.now();
    const sale: Sale = { orderno, time, goodsId: goods.id, ...terms, isDelivered: false, refund: '' };
    salesOf(player).push(sale);
    keepNewest(salesOf(player), MOST_KEPT);

    const isPaid = Number(order.paymode) === PayMode.diamonds && takeDiamonds(sale, goods, player);
    if (isPaid) settle(sale, goods, player, 'diamonds');
    const paymode = isPaid ? PayMode.diamonds : PayMode.money;
    return accepted<typeof readPlacedOrder>({ orderno, batchno, paymode }, 'ok');
  }

  private deliver(orderno: string): { code: number; message: string } {
    const player = this.world.players.numbered(Number.parseInt(orderno, 10));
    const sale = player && salesOf(player).find(one => one.orderno === orderno);
    if (!sale) return refused('订单不存在');
    if (sale.isDelivered) return accepted();
    if (sale.refund) return refused(sale.refund);
    const goods = goodsWithId(sale.goodsId);
    sale.refund = goods ? whyTooLate(sale, goods, player) : '商品不存在';
    if (!goods || sale.refund) {
      pushRefund(player, sale.refund, orderno);
      return refused(sale.refund);
    }
    settle(sale, goods, player, 'money');
    return accepted();
  }
}

function refusalOf(goods: Goods, player: Player, ext: OrderExt): string | undefined {
  const refusal = goods.refusal?.(player, ext);
  if (refusal) return refusal;
  const { fen } = termsOf(goods, player, ext);
  const isPrice = Number.isSafeInteger(fen) && fen > 0;
  return isPrice && fen === Math.round(100 * (ext.price ?? 0)) ? undefined : '商品价格已变更，请重新购买';
}

/**
 * Why there is nothing to deliver, if so. That an offer has ended since the order was accepted is no reason. But what
 * the player has bought since can have used up a limit or a bonus, so then the order is judged anew.
 */
function whyTooLate(sale: Sale, goods: Goods, player: Player): string {
  if (purchasesOf(player).count === sale.purchases) return '';
  const { items, attach } = termsOf(goods, player, sale.ext);
  Object.assign(sale, { items, attach });
  return refusalOf(goods, player, sale.ext) ?? '';
}

/** Never for diamonds: with their bonus each purchase would bring more than it costs. */
function takeDiamonds({ price: fen, items, attach }: Sale, { takesVoucher }: Goods, player: Player): boolean {
  if ([...items, ...attach].some(({ type }) => type === ChargeItemType.ZUANSHI)) return false;
  const price = diamondsFor(fen);
  return payDiamonds(player, price, takesVoucher ? voucherFor(player, price) : undefined);
}

function settle(sale: Sale, goods: Goods, player: Player, paidWith: OrderDelivered['paidWith']): void {
  const { ext, price, items, attach, orderno } = sale;
  const { notices, payments } = player.world;
  payments.begin();
  const yuan = price / 100;
  const levelBefore = vipLevel(player);
  sale.isDelivered = true;
  handOver(player, goods, sale, ext, sale.time);
  notices.orderDelivered.tell({ player, goodsId: goods.id, yuan, paidWith });
  if (paidWith === 'money') recordCharge(player, yuan);
  pushDelivery(player, items, attach, orderno);
  if (vipLevel(player) > levelBefore) notices.vipRaised.tell(player);
}
