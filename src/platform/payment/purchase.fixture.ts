import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid } from '#net/messages/Processid';
import { UserData } from '#session/userData';
import '../../../practice/features/shop/store';
import { answering } from '../../../practice/gateway/answers';
import { productLists } from '../../../practice/gateway/goods/productLists';
import { settleOn } from '../../../practice/gateway/login/devices';
import { scriptRequests } from '../../../practice/gateway/scriptRequests';
import { openSession } from '../../../practice/gateway/sessions';
import { testWorld } from '../../../practice/gateway/world.fixture';
import { store } from '../../../practice/hosts/store';
import { acceptLinks } from '../../../practice/link/acceptLinks';
import { openNodeWebSocket } from '../../../practice/link/openNodeWebSocket';
import { startOrderServer } from '../../../practice/orders/orderServer';
import { sanFangFuManager } from './sanFangFuManager';
import { zhiFuType } from './zhiFuType';

/** A player who is linked to a lobby with shops, and the service that takes his orders. */
export async function enterShops() {
  const world = testWorld();
  const player = world.players.known('player');
  const orderServer = await startOrderServer(world);
  const answer = answering(scriptRequests([productLists]));
  const gate = await acceptLinks(link => {
    player.links.lobby = link;
    const { deviceID } = analyticsController;
    settleOn(player, deviceID, openSession(player, deviceID));
    link.onMessage = message => answer(message, { player, link, world });
  });
  deployment.orders = store.orderServer = orderServer.url;
  Object.assign(UserData, { numId: player.numid, userId: 'player' });
  webSockets.open = openNodeWebSocket;
  const linked = new Promise(done =>
    connect.once(Processid.srs, SrsProtocol.MSGID.MSGID_RESPKEY, null, done),
  );
  connect.connect(gate.url);
  await linked;
  return {
    player,
    orders: orderServer.orders,
    paid: orderServer.paid,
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
  return new Promise(done =>
    manager.startPay(zhiFuType.appstore, product, (ok, code, text) => done([ok, code, text])),
  );
}
