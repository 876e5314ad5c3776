import { describe, expect, it } from 'vitest';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { OWN_LOCAL_SEAT } from '#games/mahjong/model/config/seats';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { table } from '#games/mahjong/model/table/table';
import { ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import { fixDeal } from './fixDeal.fixture';
import { expectAllTiles, expectMirror } from './mirror.fixture';
import { fanStories, playStories, type Story } from './rules/fixedHands.fixture';
import type { Chooser } from './rules/playHand.fixture';
import { powerOf, rightsOf } from './rules/rights';
import { type Place, type Seated, sitDown } from './seated.fixture';

const test = useMahjongClient();

/** The client deals, has drawn, and its clock has just begun. */
async function onTurn(place?: Place) {
  const at = await sitDown(test.client, place);
  fixDeal(at.world, playStories.drawnHand, at.seat);
  await at.ready();
  await at.waitUntil(() => at.isAwaited);
  return at;
}

const isTrusted = () => TableData2.getTrustState(OWN_LOCAL_SEAT);

describe('a player who comes back', () => {
  const lastMoves = () => [table.hand.justSeat, table.hand.justPlayMah, table.hand.actState.at(-1)];

  async function reloadAtEveryPoint(at: Seated, choose?: Chooser): Promise<void> {
    await at.ready();
    await at.waitUntil(() => at.hand.history.length);
    at.afterStep = async () => {
      // The standstill ends with a draw where one is due, which is another point to come back at.
      for (let seen = -1; at.hand.phase.is !== 'over' && seen < at.hand.history.length; ) {
        seen = at.hand.history.length;
        expectMirror(at);
        const before = lastMoves();
        await at.reload();
        expectMirror(at);
        expect(lastMoves()).toEqual(before);
        at.received.length = 0;
        await at.wait(1);
      }
      if (at.isAwaited) expect(at.last(ML.msgPower)?.nPower).toBe(powerOf(rightsOf(at.hand, at.seat)));
    };
    await at.afterStep();
    await at.finishHand(choose);
  }

  it.each<[string, Story, number]>([
    ['a claimed kong', playStories.claimedKong, 2],
    ['an added kong', playStories.addedKong, 1],
    ['a robbed kong', fanStories.抢杠胡, 2],
    ['a kong and a thrown wild tile', fanStories.杠飘, 1],
    ['three chows', playStories.feederPays, 1],
  ])('has the same table at every point of a hand with %s', async (_, story, turn) => {
    const at = await sitDown(test.client, { rule: '' });
    await reloadAtEveryPoint(at, fixDeal(at.world, story, at.seat - turn));
    expect(TableData2.getFanCntData().fans.map(({ nFanID }) => nFanID)).toEqual(story.fans);
  });

  it('has the same table at every point of a seeded hand with a turned-up tile', async () => {
    const at = await sitDown(test.client, { group: 2, seat: 3 });
    await reloadAtEveryPoint(at);
    expectAllTiles(at);
  });

  it.each([
    [4, 11],
    [14, 5],
  ])('after %i s of his turn has %i s left, from the end of a standstill', async (away, left) => {
    const at = await onTurn();
    await at.wait(away);
    at.received.length = 0;
    await at.reload();
    await at.wait(0.9);
    expect([at.last(FW.msgShowBtn), at.last(ML.msgPower)]).toEqual([undefined, undefined]);
    await at.wait(0.1);
    expect(at.last(ML.msgClock)?.nTime).toBe(left);
    await at.wait(left + 0.9);
    expect(isTrusted()).toBe(false);
  });

  it('sees whose tile the others may claim', async () => {
    const at = await sitDown(test.client);
    fixDeal(at.world, playStories.addedKong, at.seat - 2);
    await at.ready();
    await at.waitUntil(() => at.hand.phase.is === 'claims');
    at.received.length = 0;
    await at.reload();
    await at.wait(1);
    expect([at.hand.phase.is, at.last(ML.msgClock)?.nSeat]).toEqual(['claims', at.seat - 2]);
  });

  it('loses no move that he makes during the standstill', async () => {
    const at = await onTurn();
    await at.reload();
    const [tile] = TableData2.getHandMahs(at.seat);
    await at.move({ is: 'discard', tile });
    expect(at.last(ML.msgPlay)).toBeUndefined();
    await at.wait(1);
    expect(TableData2.getOutMahs(at.seat)).toEqual([tile]);
  });

  it('during the dice is shown the table when play begins', async () => {
    const at = await sitDown(test.client);
    await at.ready();
    await at.reload();
    expect(TableData2.getSelf()).toBeUndefined();
    await at.waitUntil(() => TableData2.getSelf());
    expect(TableData2.getGameStep()).toBe(Step.GAME_STEP_PLAY_MAH);
    at.afterStep = () => expectMirror(at);
    await at.wait(1);
    await at.finishHand();
  });

  it('after the hand finds it played and paid, and the start button', async () => {
    const at = await onTurn();
    const { peace } = at.player.record;
    at.loseLink();
    at.received.length = 0;
    await at.waitUntil(() => at.hand.phase.is === 'over');
    expect(at.received).toEqual([]);
    await at.reload();
    await at.wait(1.5);
    expect([TableData2.getShowBtn(), Number(TableData2.getSelf()?.sr), at.player.record.peace]).toEqual([
      true,
      9500,
      peace + 1,
    ]);
  });

  it('between two hands sees how long he still has to be ready', async () => {
    const at = await onTurn();
    await at.finishHand();
    await at.wait(26.5);
    await at.reload();
    await at.wait(2);
    expect(TableData2.getStartLeftTime()).toBe(38);
    await at.wait(37.5);
    expect(at.table).toBeUndefined();
  });
});

it('closes the room of an owner who has been gone for an hour before anybody came', async () => {
  const at = await sitDown(test.client, { rule: '' });
  at.loseLink();
  await at.wait(3599);
  expect(at.table).toBeDefined();
  await at.wait(2);
  expect(at.table).toBeUndefined();
});

it('ends a private game that nobody has come back to for an hour', async () => {
  const at = await sitDown(test.client, { rule: 'GameCount=4;Trust=1;' });
  await at.ready();
  await at.waitUntil(() => at.hand.phase.is === 'turn');
  at.loseLink();
  await at.wait(3500);
  expect(at.table).toBeDefined();
  await at.wait(500);
  expect(at.table).toBeUndefined();
});

it('marks a person without a link for all at the table, and for those who come', async () => {
  const at = await sitDown(test.client);
  at.table.seats[0] = undefined;
  const friend = at.inviteFriend('小芳');
  await at.wait(2);
  const marks = () => [at.all(FW.msgPlayerBreak), at.all(FW.msgPlayerRelink)].map(({ length }) => length);
  at.table.play!.lostLink(friend.player);
  await at.reload();
  await at.wait(2);
  expect([marks(), at.last(FW.msgPlayerBreak)?.nNumberID]).toEqual([[2, 0], friend.player.numid]);
  at.table.play!.show(friend.player, false);
  await at.wait(2);
  expect(marks()).toEqual([2, 1]);
  expect(friend.all(FW.msgPlayerBreak).map(({ nNumberID }) => nNumberID)).toEqual([]);
});

describe('auto-play', () => {
  it('takes a seat a second after its clock, and ends with the hand', async () => {
    const at = await onTurn();
    await at.wait(15.9);
    expect(isTrusted()).toBe(false);
    await at.wait(1);
    expect([isTrusted(), at.all(ML.msgPlay).length]).toEqual([true, 0]);
    await at.wait(0.1);
    expect(at.all(ML.msgPlay)).toHaveLength(1);
    await at.waitUntil(() => at.last(GL.msgResult));
    expect(isTrusted()).toBe(false);
  });

  it('does not begin when a claim is let go by', async () => {
    const at = await sitDown(test.client);
    fixDeal(at.world, playStories.addedKong, at.seat - 1);
    await at.ready();
    await at.waitUntil(() => at.isAwaited);
    expect(at.hand.phase.is).toBe('claims');
    await at.wait(9.1);
    expect([isTrusted(), at.isAwaited, at.hand.seats[at.seat].melds]).toEqual([false, false, []]);
  });

  it('begins with the first claim of a player without a link, and ends when he comes back', async () => {
    const at = await sitDown(test.client);
    fixDeal(at.world, playStories.addedKong, at.seat - 1);
    await at.ready();
    await at.waitUntil(() => at.isAwaited);
    at.loseLink();
    await at.wait(9.1);
    await at.reload();
    await at.wait(1);
    expect(at.all(ML.msgTrust).map(({ nFlag }) => nFlag)).toEqual([1, 0]);
  });

  it('gives the turn back with some time to use it', async () => {
    const at = await onTurn();
    await at.wait(16.5);
    gameController2.sendTrustee(0);
    await at.wait(5);
    expect([isTrusted(), at.isAwaited, at.last(ML.msgClock)?.nTime]).toEqual([false, true, 5]);
    gameController2.sendTrustee(1);
    await at.wait(1);
    expect(at.all(ML.msgPlay)).toHaveLength(1);
  });

  it('is not to be had where the rule forbids it', async () => {
    const at = await onTurn({ rule: 'Trust=0;' });
    gameController2.sendTrustee(1);
    await at.wait(600);
    expect([isTrusted(), at.all(ML.msgPlay).length]).toEqual([false, 0]);
  });
});
