import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import { md5 } from '../digests';
import { isLoggedInOn } from '../gateway/login/devices';
import type { World } from '../gateway/World';
import { refused } from '../gateway/web/forPlayer';
import { type HttpService, serveHttp } from '../serveHttp';
import { type Order, OrderBook } from './OrderBook';

const FORGED = { code: 403, data: {}, message: '', describe: '签名错误' };

/** In bytes. */
const LONGEST_ORDER = 16 * 1024;

/** Takes the client's orders, and the stores' word that one is paid. */
export const orderAnswers =
  (book: OrderBook, { players }: World): HttpService =>
  ({ method, path, body }) => {
    if (method !== 'POST') return;
    // Payments are simulated, so anybody is believed here. A real server asks the store itself, by a receipt that the
    // store has signed, whether this order was paid, in full and with real money, and for no other order before.
    if (path === '/order/paid') return book.paid(JSON.parse(body.toString()).private_order_no);
    if (path !== '/order/mobile') return;
    const data = signedData(body.toString());
    if (!data) return FORGED;
    const order: Order = JSON.parse(data);
    // Every client can sign, and anybody can learn a player's number. The id of his device is known to him alone.
    const player = players.numbered(Number(order.numid));
    const isHis = !player || isLoggedInOn(player, read.text(order.hardware));
    return isHis ? book.take(order) : refused('登录信息已失效');
  };

export async function startOrderServer(world: World, port = 0) {
  const book = new OrderBook(world);
  const failed = (error: unknown) => world.failed(error);
  const server = await serveHttp(orderAnswers(book, world), port, failed, LONGEST_ORDER);
  return { ...server, orders: book.orders, paid: (orderno: string) => book.paid(orderno) };
}

export type OrderServer = Awaited<ReturnType<typeof startOrderServer>>;

/** The signature holds for the characters as they came: the same data written in another way is refused. */
function signedData(body: string): string | undefined {
  const [, data, signature] = /^\{"data":(.*),"signature":"(\w+)"\}$/s.exec(body) ?? [];
  return signature === md5(data + deployment.keys.orderSign) ? data : undefined;
}
