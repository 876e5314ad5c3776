import { deployment } from '#framework/config/deployment';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { acceptLinks } from '../../../practice/link/acceptLinks';
import { openNodeWebSocket } from '../../../practice/link/openNodeWebSocket';
import { startOrderServer } from '../../../practice/orders/orderServer';
import { productAnswer } from '../../../practice/orders/productAnswer';
import { sanFangFuManager } from './sanFangFuManager';
import { zhiFuType } from './zhiFuType';

const { ReqAwardInfo, RespAwardInfo } = ToolProtocol;

/** A player who is linked to a lobby with shops, and the service that takes his orders. */
export async function enterShops() {
  const orderServer = await startOrderServer();
  const gate = await acceptLinks(link => {
    link.onMessage = message => {
      if (!(message instanceof ReqAwardInfo) || message.type !== 2001) return;
      link.send(new RespAwardInfo({ askid: message.askid, msg: productAnswer(message.data) }));
    };
  });
  deployment.orders = orderServer.url;
  Object.assign(UserData, { numId: 77, userId: 'player' });
  webSockets.open = openNodeWebSocket;
  const linked = new Promise(done =>
    connect.once(Processid.srs, SrsProtocol.MSGID.MSGID_RESPKEY, null, done),
  );
  connect.connect(gate.url);
  await linked;
  return {
    orders: orderServer.orders,
    async leave() {
      connect.close();
      orderServer.close();
      await gate.close();
    },
  };
}

/** Buys the first goods of a shop as its page does, from the list to the result. */
export async function buyFirst(shopId: number): Promise<[ok: boolean, code: unknown, text: string]> {
  const manager = sanFangFuManager.getInstance();
  await new Promise<void>(done => {
    manager.onHandleMsgNew((type, _, shop) => type === 'respNewProductList' && shop === shopId && done());
    manager.reqProductList(shopId);
  });
  const [product] = manager.getProductInfo(shopId);
  return new Promise(done => manager.startPay(zhiFuType.appstore, product, (...result) => done(result)));
}
