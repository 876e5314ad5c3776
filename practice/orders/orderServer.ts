import { createHash } from 'node:crypto';
import { deployment } from '#framework/config/deployment';
import type { World } from '../gateway/World';
import { type HttpService, serveHttp } from '../serveHttp';
import { OrderBook } from './OrderBook';

const FORGED = { code: 403, data: {}, message: '', describe: '签名错误' };

/** Takes the client's orders, and the stores' word that one is paid. */
export const orderAnswers =
  (book: OrderBook): HttpService =>
  ({ method, path, body }) => {
    if (method !== 'POST') return;
    if (path === '/order/paid') return book.paid(JSON.parse(body.toString()).private_order_no);
    if (path !== '/order/mobile') return;
    const data = signedData(body.toString());
    return data ? book.take(JSON.parse(data)) : FORGED;
  };

export async function startOrderServer(world: World, port = 0) {
  const book = new OrderBook(world);
  const server = await serveHttp(orderAnswers(book), port);
  return { ...server, orders: book.orders, paid: (orderno: string) => book.paid(orderno) };
}

export type OrderServer = Awaited<ReturnType<typeof startOrderServer>>;

/** The signature holds for the characters as they came: the same data written in another way is refused. */
function signedData(body: string): string | undefined {
  const [, data, signature] = /^\{"data":(.*),"signature":"(\w+)"\}$/s.exec(body) ?? [];
  const expected = createHash('md5').update(data + deployment.keys.orderSign);
  return signature === expected.digest('hex') ? data : undefined;
}
