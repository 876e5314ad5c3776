import { createHash, randomUUID } from 'node:crypto';
import { deployment } from '#framework/config/deployment';
import { serveHttp } from '../serveHttp';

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

export interface OrderServer {
  url: string;
  /** Those taken, in order. */
  orders: Order[];
  /** Takes the price from the player's diamonds. False when he has too few and must pay with money. */
  spendDiamonds(order: Order): boolean;
  close(): void;
}

/** Takes orders at "/order/mobile". */
export async function startOrderServer(port = 0): Promise<OrderServer> {
  const orders: Order[] = [];
  const server: OrderServer = {
    ...(await serveHttp(({ method, path, body }) => {
      if (method === 'POST' && path === '/order/mobile') return take(body.toString());
    }, port)),
    orders,
    spendDiamonds: () => true,
  };

  function take(body: string): object {
    const data = signedData(body);
    if (!data) return { code: 403, data: {}, message: '', describe: '签名错误' };
    const order: Order = { ...JSON.parse(data), orderno: randomUUID() };
    orders.push(order);
    const paymode = order.paymode === '2' && server.spendDiamonds(order) ? 2 : 1;
    const { orderno, batchno } = order;
    return { code: 0, data: { orderno, paymode, batchno }, message: 'ok', describe: '' };
  }

  return server;
}

/** The signature holds for the characters as they came: the same data written in another way is refused. */
function signedData(body: string): string | undefined {
  const [, data, signature] = /^\{"data":(.*),"signature":"(\w+)"\}$/s.exec(body) ?? [];
  const expected = createHash('md5').update(data + deployment.keys.orderSign);
  return signature === expected.digest('hex') ? data : undefined;
}
