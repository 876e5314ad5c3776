import { expect, it } from 'vitest';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { combRecord } from '#games/mahjong/model/messages/melds';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import { tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { connect } from '#net/connection/Connect';
import type { BaseGameProtocol } from '#net/messages/BaseGameProtocol';
import type { Message } from '#net/messages/Message';
import { ProtocolBostream } from '#net/streams/ProtocolBostream';
import { seededRandom } from '../../gateway/random';
import { fixDeal } from './fixDeal.fixture';
import { expectAllTiles, expectMirror } from './mirror.fixture';
import { fanStories, playStories } from './rules/fixedHands.fixture';
import { sitDown } from './seated.fixture';

const test = useMahjongClient();

const [HELD, NOT_HELD] = tiles('1m 9p');
const action = (flag: number, text: string) =>
  new ML.msgAction({ tCombs: combRecord({ flag, mahs: tiles(text), ins: [], from: 0 }) });

async function dealing() {
  const at = await sitDown(test.client);
  fixDeal(at.world, { ...fanStories.平胡, draws: '4z' }, at.seat);
  await at.ready();
  return at;
}

it.each([
  ['a tile that he does not hold', new ML.msgPlay({ nMah: NOT_HELD })],
  ['a win that he does not have', new ML.msgHu()],
  ['a pass with nothing on offer', new ML.msgCancel()],
  ['a kong of one tile', action(ENUM_CMF.CMF_CKONG, '1111m')],
  ['a chow from his own hand', action(ENUM_CMF.CMF_CHOW, '123m')],
])('gives a player his turn back after %s', async (_, message) => {
  const at = await dealing();
  await at.waitUntil(() => at.isAwaited);
  const { hand } = at;
  at.received.length = 0;
  at.say(message);
  await at.wait(0);
  expect(at.hand).toBe(hand);
  expect(at.received.map(each => each.constructor)).toEqual([ML.msgPlayerMah, ML.msgPlayLmts, ML.msgPower]);
  expect(TableData2.getDanfangMahs(at.seat)).toBe(tiles('4z')[0]);
  expectMirror(at);
});

it("takes a move as the sender's own, once, and only in its time", async () => {
  const at = await dealing();
  const discard = new ML.msgPlay({ nSeat: 0, nMah: HELD });
  await at.waitUntil(() => at.last(ML.msgTakeFirst));
  at.say(discard);
  await at.waitUntil(() => at.isAwaited);
  expect(at.all(ML.msgPlay)).toEqual([]);
  at.say(discard);
  at.say(new ML.msgPlay({ nSeat: at.seat, nMah: tiles('2m')[0] }));
  await at.waitUntil(() => at.hand.phase.is === 'turn');
  at.say(new ML.msgPlay({ nSeat: at.hand.turn, nMah: at.hand.seats[at.hand.turn].tiles[0] }));
  expect(at.all(ML.msgPlay)).toMatchObject([{ nSeat: at.seat, nMah: HELD }]);

  await at.finishHand();
  at.received.length = 0;
  for (const late of [discard, new ML.msgHu(), new ML.msgTrust({ nFlag: 1 })]) at.say(late);
  expect(at.received).toEqual([]);
});

it('offers a claim again after a wrong answer', async () => {
  const at = await sitDown(test.client, { rule: '' });
  const script = fixDeal(at.world, playStories.claimedKong, 0);
  await at.ready();
  await at.waitUntil(() => at.isAwaited);
  at.say(action(ENUM_CMF.CMF_PUNG, '111m'));
  const [offer, again] = at.all(ML.msgPower);
  expect(again).toEqual(offer);
  await at.finishHand(script);
  expect(TableData2.getHuSeat()).toBe(at.seat);
});

it.each([false, true])('plays on through cut and random bodies (picks: %s)', async pickDeals => {
  const at = await sitDown(test.client, { pickDeals, seed: 5 });
  const random = seededRandom(3);
  const kinds = [FW, ML, GL]
    .flatMap(Object.values)
    .filter(kind => kind.cmdid) as (new () => BaseGameProtocol)[];
  const noise = (): Message => {
    const length = random.int(random.pick([3, 12, 300]));
    const bytes = Uint8Array.from({ length }, () => random.int(random.pick([2, 5, 90, 256])));
    const body = new ProtocolBostream(length);
    body.writeBlock(bytes);
    return Object.assign(new (random.pick(kinds))(), { bostream: () => body });
  };
  let heard = 0;
  const { link } = test.client;
  link.onMessage = message => {
    heard++;
    at.say(message);
  };
  await at.ready();
  at.afterStep = async () => {
    for (let i = 0; i < 25; i++) connect.send(noise());
    test.client.settle();
    expectMirror(at);
  };
  await at.finishHand();
  expectAllTiles(at);
  expect(heard).toBeGreaterThan(500);
});
