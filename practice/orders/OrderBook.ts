import { randomUUID } from 'node:crypto';
import { PayMode } from '#lobby/base/data/payMode';
import { recordCharge, vipLevel } from '../gateway/charges';
import { grant, pushDelivery } from '../gateway/goods';
import { diamondsFor, payDiamonds, voucherFor } from '../gateway/goods/diamondPayment';
import { type Goods, goodsWithId, termsOf } from '../gateway/goods/sell';
import type { OrderDelivered } from '../gateway/notices';
import type { Player } from '../gateway/Player';
import type { World } from '../gateway/World';
import { accepted, refused } from '../gateway/web/forPlayer';

/** An order as the client has signed it, and the number that it got. */
export interface Order {
  orderno: string;
  numid: string;
  productid: number | string;
  /** "2" for diamonds. */
  paymode?: string;
  batchno: number;
  ext: { price: number } & Record<string, unknown>;
  [field: string]: unknown;
}

interface Sale {
  order: Order;
  player: Player;
  goods: Goods;
  isSettled?: boolean;
}

/** Takes orders, and settles each once when it is paid. */
export class OrderBook {
  /** Those taken, the oldest first. */
  readonly orders: Order[] = [];
  private readonly sales = new Map<string, Sale>();

  constructor(private readonly world: World) {}

  take(signed: Order): object {
    const order = { ...signed, orderno: randomUUID() };
    const player = this.world.players.numbered(Number(order.numid));
    const goods = goodsWithId(order.productid);
    if (!player) return refused('用户不存在');
    if (!goods) return refused('商品不存在');
    const sale = { order, player, goods };
    const refusal = refusalOf(sale);
    if (refusal) return refused(refusal);

    this.orders.push(order);
    this.sales.set(order.orderno, sale);
    const isPaid = Number(order.paymode) === PayMode.diamonds && takeDiamonds(sale);
    if (isPaid) settle(sale, 'diamonds');
    const { orderno, batchno } = order;
    return accepted({ orderno, batchno, paymode: isPaid ? PayMode.diamonds : PayMode.money }, 'ok');
  }

  /** A store has taken the money. It may tell so more than once. */
  paid(orderno: string): { code: number; message: string } {
    const sale = this.sales.get(orderno);
    if (!sale) return refused('订单不存在');
    if (sale.isSettled) return accepted();
    const refusal = refusalOf(sale);
    if (refusal) return refused(refusal);
    settle(sale, 'money');
    return accepted();
  }
}

function refusalOf({ order: { ext }, player, goods }: Sale): string | undefined {
  const refusal = goods.refusal?.(player, ext);
  if (refusal) return refusal;
  const { fen } = termsOf(goods, player, ext);
  const isPrice = Number.isSafeInteger(fen) && fen >= 0;
  return isPrice && fen === Math.round(100 * ext.price) ? undefined : '商品价格已变更，请重新购买';
}

function takeDiamonds({ order, player, goods }: Sale): boolean {
  const price = diamondsFor(termsOf(goods, player, order.ext).fen);
  return payDiamonds(player, price, goods.takesVoucher ? voucherFor(player, price) : undefined);
}

function settle(sale: Sale, paidWith: OrderDelivered['paidWith']): void {
  const { order, player, goods } = sale;
  const { fen, items, attach } = termsOf(goods, player, order.ext);
  const yuan = fen / 100;
  const levelBefore = vipLevel(player);
  sale.isSettled = true;
  grant(player, [...items, ...attach]);
  goods.bought?.(player, order.ext);
  player.world.notices.orderDelivered.tell({ player, goodsId: goods.id, yuan, paidWith });
  if (paidWith === 'money') recordCharge(player, yuan);
  pushDelivery(player, items, attach, order.orderno);
  if (vipLevel(player) > levelBefore) player.world.notices.vipRaised.tell(player);
}
