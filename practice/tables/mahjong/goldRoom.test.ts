import { describe, expect, it, vi } from 'vitest';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { OWN_LOCAL_SEAT } from '#games/mahjong/model/config/seats';
import { tableController2 } from '#games/mahjong/model/controllers/tableController2';
import { GLProtocol2 as GL, KICK_REASON } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { refreshPurse } from '#lobby/base/purchase/refreshPurse';
import { GameProtocol } from '#net/game/GameProtocol';
import { type GoldRecord, goldRecordsKey, readRecords } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';
import type { HandEnded } from '../../gateway/notices';
import { DOUBLE_BUFF, give, NO_LOSS_CARD, propsOf, TEA } from '../../gateway/props';
import { fixDeal } from './fixDeal.fixture';
import { shownScore } from './mirror.fixture';
import { fanStories } from './rules/fixedHands.fixture';
import { type Seated, sitDown } from './seated.fixture';

const test = useMahjongClient();

const { PlayerLeaveEx_ToClient, ReqPlayerLeave, RespPlayerLeave } = GameProtocol;
const FEE = 500;

/** The dealer wins at once: each of the others owes him 1,000. */
async function quickHand(at: Seated, dealer: number): Promise<void> {
  const script = fixDeal(at.world, fanStories.平胡, dealer);
  await at.ready();
  await at.finishHand(script);
}

describe('gold', () => {
  it.each([1, 2])('adds up with fees and the house in rooms of group %i', async group => {
    const at = await sitDown(test.client, { group, seed: group });
    const gold = () => at.table.seats.map(sitter => sitter!.gold);
    const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount);
    for (const sitter of at.table.seats) sitter!.gold = 15_000;
    for (let hands = 0; hands < 2; hands++) {
      const before = gold();
      await at.ready();
      await at.finishHand();
      const { nWinLost } = TableData2.getResultData()!;
      const { nVipBonus } = TableData2.getExtraBonus()!;
      expect(sum(nWinLost)).toBe(0);
      expect(gold()).toEqual(before.map((had, seat) => had - FEE + nWinLost[seat] + nVipBonus[seat]));
      expect(gold()).toEqual(gold().map((_, seat) => shownScore(seat)));
      expect(Number(UserData.sr)).toBe(at.player.gold);
    }
    expect(at.all(FW.msgMessageBox).map(({ szText }) => szText)).toEqual(Array(2).fill('本场对局费500金币'));
  });

  it('is all there while a hand runs, for the servers may end in it', async () => {
    const at = await sitDown(test.client);
    await at.ready();
    await at.waitUntil(() => at.isAwaited);
    expect([at.player.gold, shownScore(at.seat)]).toEqual([10_000, 10_000]);
  });

  it('can not be thrown away as gifts by whoever owes it as the fee', async () => {
    const at = await sitDown(test.client, { gold: 2500 });
    await at.ready();
    await at.waitUntil(() => at.isAwaited);
    at.say(new GL.msgReqUsePropNew({ nPropID: TEA, nTargetSeat: 0 }));
    expect([at.last(GL.msgRespUsePropNew)?.nFlag, at.player.gold]).toEqual([2, 2500]);
  });

  it('will be doubled, as the table shows when the player has bought that there', async () => {
    const at = await sitDown(test.client);
    give(propsOf(at.player), DOUBLE_BUFF, 1);
    refreshPurse();
    at.client.settle();
    expect(test.client.toldTo('playerManager')).toContainEqual([
      'setPayProp',
      OWN_LOCAL_SEAT,
      expect.objectContaining({ nDoublePayProp: 1 }),
    ]);
  });

  it('is doubled and spared by the house, and each hand is reported once', async () => {
    const at = await sitDown(test.client);
    const ended: HandEnded[] = [];
    at.world.notices.handEnded.on(notice => ended.push(notice));
    for (const card of [DOUBLE_BUFF, NO_LOSS_CARD]) give(propsOf(at.player), card, 1);
    propsOf(at.player).worn[DressType.headFrame] = 120182;
    await quickHand(at, at.seat);
    expect(TableData2.getUsePayProp()[at.seat]).toEqual({ nUseNoPayProp: 0, nUseDoublePayProp: 3000 });
    await quickHand(at, 0);
    expect(TableData2.getUsePayProp()[at.seat]).toEqual({ nUseNoPayProp: 1000, nUseDoublePayProp: 0 });
    expect(readRecords<GoldRecord>(goldRecordsKey()).map(({ winLost }) => winLost)).toEqual([6150, 0]);
    expect(at.player.gold).toBe(10_000 - 2 * FEE + 6150);
    expect(ended).toMatchObject([
      { won: true, goldWon: 6150, multiplier: 1 },
      { won: false, goldWon: 0 },
    ]);
  });

  it('is not paid beyond the purse, and a poor computer gets more', async () => {
    const at = await sitDown(test.client);
    const poor = at.table.seats[0]!;
    poor.gold = 2000;
    const script = fixDeal(at.world, fanStories.七对子, at.seat);
    await at.ready();
    await at.finishHand(script);
    expect([poor.gold, TableData2.getResultData()?.nWinLost]).toEqual([0, [-1500, -2000, 5500, -2000]]);
    await at.ready();
    expect(shownScore(0)).toBeGreaterThan(2000);
  });
});

describe('between hands', () => {
  it('a player who is not ready is warned, and then loses his seat', async () => {
    const at = await sitDown(test.client);
    await quickHand(at, 0);
    await at.wait(6);
    expect(test.client.toldTo('playerManager').at(-1)).toEqual(['clock', 1, 60]);
    expect(TableData2.getStartLeftTime()).toBe(60);
    await at.wait(59.9);
    expect(at.table).toBeDefined();
    await at.wait(0.1);
    expect([at.table, TableData2.getKickReason()]).toEqual([undefined, KICK_REASON.KICK_REASON_NOT_READY]);
    expect(TableData2.getPlayerBySeat(2)).toBeUndefined();
  });

  it('a poor player sees his result before he has to go', async () => {
    const at = await sitDown(test.client, { gold: 3000 });
    await quickHand(at, 0);
    expect(TableData2.getKickReason()).toBe(KICK_REASON.KICK_REASON_RS_LOW_LIMIT);
    const changed = vi.fn();
    tableController2.sendChangeTable(changed);
    tableController2.sendReady();
    await at.wait(7.9);
    expect([changed.mock.calls[0][0], at.all(FW.msgStarted).length]).toEqual([false, 1]);
    expect(TableData2.getPlayerBySeat(2)).toBeDefined();
    await at.wait(0.1);
    expect([at.table, TableData2.getPlayerBySeat(2)]).toEqual([undefined, undefined]);
    expect(at.last(PlayerLeaveEx_ToClient)).toBeDefined();
  });

  it('a rich player is told to move up', async () => {
    const at = await sitDown(test.client, { gold: 1_999_000 });
    await quickHand(at, at.seat);
    expect(TableData2.getKickReason()).toBe(KICK_REASON.KICK_REASON_RS_HIGH_LIMIT);
  });

  it('a player can change tables, and is ready at the new one', async () => {
    const at = await sitDown(test.client);
    await quickHand(at, 0);
    const old = at.table;
    tableController2.sendChangeTable();
    await at.waitUntil(() => at.all(ML.msgStartGame).length === 2);
    expect(at.table).not.toBe(old);
    expect(TableData2.getSelfSeat()).toBe(at.seat);
    at.table.seats.forEach((sitter, seat) => {
      expect(TableData2.getPlayerBySeat(seat)?.nickname).toBe(sitter?.nickname);
    });
  });
});

it.each([
  ['at a price', 10_000, 2000],
  ['for all that he has left', 1500, 1500],
])('lets a player out of a hand only by force, and %s', async (_, gold, price) => {
  const at = await sitDown(test.client);
  const { lost } = at.player.record;
  await at.ready();
  await at.waitUntil(() => at.isAwaited);
  // The hand's fee is taken first.
  at.player.gold = gold + 500;
  const changed = vi.fn();
  tableController2.sendChangeTable(changed);
  tableController2.sendPlayerLeave();
  await at.wait(0);
  expect([changed.mock.calls[0][0], at.last(RespPlayerLeave)?.flag]).toEqual([false, 1]);

  tableController2.sendPlayerLeave(ReqPlayerLeave.TYPE.kForceLeave);
  await at.wait(0);
  expect(at.last(GL.msgResult)).toMatchObject({ nEscapeSeat: 2, nWinLost: [0, 0, -price, 0] });
  expect([at.table, at.player.gold, at.player.record.lost]).toEqual([undefined, gold - price, lost + 1]);
  await expect(at.waitUntil(() => false)).rejects.toThrow('stands still');
  expect(at.received.at(-1)).toMatchObject({ flag: 0 });
});
