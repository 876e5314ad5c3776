import { expect, it, vi } from 'vitest';
import { DressType } from '#lobby/base/props/catalogue/prop';
import type { ImProtocol } from '#net/services/ImProtocol';
import { VIP_GROWTH, vipOf } from '../../gateway/charges';
import { grant, timed } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { propsOf } from '../../gateway/props';
import { roomTable } from '../../gateway/rooms/roomTable';
import type { PracticeLink } from '../../link/PracticeLink';
import { OrderBook } from '../../orders/OrderBook';
import { serversWith } from '../activities/servers.fixture';

/** The marquee's lines that a player gets from now on. */
function newsFor(player: Player): () => unknown[] {
  const send = vi.fn();
  player.links.im = { send } as unknown as PracticeLink;
  return () =>
    send.mock.calls
      .map(([message]) => (message as ImProtocol.PublistIM).msg)
      .filter(msg => msg?.includes('RUNHORSE'))
      .map(msg => JSON.parse(msg));
}

it.each([
  ['regular', ['vip', 'default']],
  ['broke', ['default']],
])('greets a %s player', (account, kinds) => {
  const { player, script } = serversWith(account);
  const news = newsFor(player);
  script(7807, { reqType: 'vip' });
  expect(news()).toMatchObject(kinds.map(horseType => ({ horseType })));
});

it.each([
  ["the grand prize match's frame", 7, 120184, ['daJiangSai']],
  ['another frame', 7, 120190, []],
  ['a level that is broadcast', 8, 120190, ['vip']],
])('tells everybody once of logins with %s', (_, vip, frame, kinds) => {
  const { player, script, world } = serversWith('regular');
  const news = newsFor(world.players.known('other'));
  vipOf(player).growth = VIP_GROWTH[vip - 1];
  grant(player, [timed(frame, 7)]);
  propsOf(player).worn[DressType.headFrame] = frame;
  for (let logins = 0; logins < 2; logins++) script(7807, { reqType: 'vip' });
  expect(news()).toMatchObject(kinds.map(horseType => ({ horseType })));
});

it("tells everybody of a big win, without the markup in the winner's name", () => {
  const { play, player, world } = serversWith('regular');
  const news = newsFor(world.players.known('other'));
  const { base } = roomTable[0].rooms[0];
  player.nickname = '<b>阿福';
  play(1, { goldWon: 20 * base - 1 });
  play(1, { goldWon: 20 * base });
  expect(news()).toMatchObject([
    { horseType: 'gameWin', gameid: 42038, msg: expect.stringContaining('>b阿福<') },
  ]);
});

it('tells everybody of a purchase only when it brings a new VIP level', () => {
  const { player, world } = serversWith('regular');
  const news = newsFor(world.players.known('other'));
  const book = new OrderBook(world);
  for (const [productid, price] of [
    [1477, 8],
    [1479, 68],
  ]) {
    book.take({ orderno: '', numid: String(player.numid), productid, batchno: 1, ext: { price } });
    book.paid(book.orders.at(-1)!.orderno);
  }
  expect(news()).toMatchObject([{ horseType: 'vip', vip: 5 }]);
});
