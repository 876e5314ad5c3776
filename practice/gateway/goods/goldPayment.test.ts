import { expect, it } from 'vitest';
import { signUrl } from '#framework/util/signedQuery';
import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import * as GameProtocol from '#net/game/gameMessages';
import { buyCard } from '../../features/activities/signIn/cards';
import { currencyExchange } from '../../features/shop/store/currencyExchange';
import type { HttpRequest } from '../../serveHttp';
import { Guest, TestServers } from '../../tables/common/servers.fixture';
import { ssidOf } from '../ssidOf.fixture';

const TEA = 17;
const { ReqPlayerLeave } = GameProtocol;

it.each([
  ['cards', 4103, 3],
  ['mahjong', 4145, 0],
])('keeps the gold of a player together while his hand of %s runs', (_, server, level) => {
  const servers = new TestServers();
  const guest = new Guest(servers).sitDown(server, level).connect();
  const { player } = guest;
  const ssid = ssidOf(player);
  const gifts = () => {
    const query = new URLSearchParams(signUrl({ ssid, goodsid: TEA, num: 1 }, 1, 'param'));
    return currencyExchange['POST /currencyexchange/exchange'](query, servers.world, {} as HttpRequest);
  };
  const purchases = () => [gifts(), buyCard(player)];
  const outcomes = (code: number) => [expect.objectContaining({ code }), expect.objectContaining({ code })];
  expect(purchases()).toEqual(outcomes(0));

  const { gold: purse } = player;
  player.gold = guest.table.room.entry[0];
  expect(purchases()).toEqual(outcomes(1));
  expect(gifts()).toMatchObject({ message: '您还在房间中，请留足对局所需的金币' });
  player.gold = purse;

  let hasBegun = false;
  servers.world.notices.handBegun.on(() => (hasBegun = true));
  guest.send(new FWProtocol.msgPlayerStart());
  servers.passUntil(() => hasBegun);
  const { gold } = player;
  expect(purchases()).toEqual(outcomes(1));
  expect(player.gold).toBe(gold);

  guest.send(new ReqPlayerLeave({ type: ReqPlayerLeave.TYPE.kForceLeave }));
  expect(purchases()).toEqual(outcomes(0));
});
