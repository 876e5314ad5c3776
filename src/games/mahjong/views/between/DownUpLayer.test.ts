import { expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { Hall } from '#framework/hall';
import { fillRooms } from '#gallery/rooms';
import { Offers } from '#games/common/model/between/Offers';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import { RoomData } from '#session/rooms/index';
import { TIERS } from '../../../../../practice/features/activities/playPass/pass';
import type { ManualClock } from '../../../../../practice/gateway/clock';
import { goodsWithId } from '../../../../../practice/gateway/goods/sell';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import { type Place, type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { TableData2 } from '../../model/table/TableData2';
import { useRealViews } from '../realViews.fixture';
import { isSeen, nodeAt, textsIn } from '../seated.fixture';
import { mahjongSide } from './side';

const test = useRealViews();

const tap = (...path: string[]) =>
  nodeAt(...path)
    .getComponent(Button)!
    .click();
const handsBegun = (at: Seated) => at.all(ML.msgStartGame).length;

/** He pays a fee of 500 and loses 1,000, which leaves him less than the room asks for. */
const SOON_RUINED = { gold: 3000 };

/** At the local server's table a computer deals and wins at once. */
async function loseHand(place?: Place, prepare?: (at: Seated) => void): Promise<Seated> {
  const at = await sitDown(test.client, place);
  prepare?.(at);
  fixDeal(at.world, fanStories.平胡, 0);
  await at.waitUntil(() => at.last(ML.msgEndGame));
  return at;
}

async function untilResult(place?: Place): Promise<Seated> {
  const at = await loseHand(place);
  await test.client.pass(4500);
  expect(isSeen('Btn_Start')).toBe(true);
  return at;
}

it('leads from the result to the next hand at the same table', async () => {
  const at = await untilResult();
  const { table } = at;
  tap('Btn_Start');
  await at.waitUntil(() => handsBegun(at) === 2);
  expect(at.table).toBe(table);
  expect([isSeen('resultLayer'), isSeen('startBtn'), isSeen('changeTabelBtn')]).toEqual([
    false,
    false,
    false,
  ]);
});

it('leads to a hand at another table, among its players', async () => {
  const at = await untilResult();
  const { table } = at;
  tap('resultLayer', 'btnClose');
  tap('changeTabelBtn');
  await at.waitUntil(() => handsBegun(at) === 2);
  expect(at.table).not.toBe(table);
  expect(at.table.seats.map((_, seat) => TableData2.getPlayerBySeat(seat)?.nickname)).toEqual(
    at.table.seats.map(sitter => sitter?.nickname),
  );
});

it('does not talk a player out of the hand that begins while he asks for another table', async () => {
  const at = await untilResult();
  tap('resultLayer', 'btnClose');
  tap('startBtn');
  test.client.settle();
  tap('changeTabelBtn');
  (at.world.clock as ManualClock).advance(2);
  await at.wait(1);
  await test.client.pass(500);
  expect([handsBegun(at), textIn('messageBox2')]).toEqual([2, undefined]);
});

it('keeps the seats of a private table for friends until its owner starts', async () => {
  const at = await sitDown(test.client, { rule: '' });
  await at.wait(600);
  expect(at.table.seats.filter(Boolean)).toEqual([at.player]);
  tap('startBtn');
  await at.waitUntil(() => handsBegun(at));
});

it('shows no start button over the win at a private table', async () => {
  await loseHand({ rule: 'GameCount=4;' }, () => tap('startBtn'));
  await test.client.pass(1000);
  expect(isSeen('startBtn')).toBe(false);
  await test.client.pass(3500);
  tap('resultLayer', 'btnClose');
  expect(isSeen('startBtn')).toBe(true);
});

it('has the play pass refill a ruined player, who stays and plays on', async () => {
  const [{ id, level, uses }] = TIERS;
  const rescue = vi.spyOn(Offers.prototype, 'rescue');
  const at = await loseHand(SOON_RUINED, ({ player }) => goodsWithId(id)?.bought?.(player, {}));
  await test.client.pass(1600);
  expect(textIn('messageSimpleBox')).toBe(`系统自动补足至 ${level} 金币，还剩余畅玩次数 ${uses - 1} 次`);
  await test.client.pass(6000);
  await at.wait(8);
  expect([at.player.gold, textsIn('playerNode_1', 'Sr')]).toEqual([level, [String(level)]]);
  expect(rescue).not.toHaveBeenCalled();
  tap('Btn_Start');
  await at.waitUntil(() => handsBegun(at) === 2);
});

it('has the pass refill a player who comes back after a hand that has ruined him', async () => {
  const [{ id, level }] = TIERS;
  const at = await sitDown(test.client, SOON_RUINED);
  goodsWithId(id)?.bought?.(at.player, {});
  fixDeal(at.world, fanStories.平胡, 0);
  await at.waitUntil(() => handsBegun(at));
  at.loseLink();
  await at.waitUntil(() => at.hand.phase.is === 'over');
  vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
  await at.reload();
  await at.wait(3);
  expect([at.player.gold, isSeen('startBtn')]).toEqual([level, true]);
});

it('rescues a ruined player once, and leaves him his result when he loses his seat', async () => {
  const rescue = vi.spyOn(Offers.prototype, 'rescue').mockReturnValue();
  const at = await untilResult(SOON_RUINED);
  const result = textsIn('resultLayer');
  await test.client.pass(3000);
  await at.wait(7.9);
  expect([rescue.mock.calls.length, isSeen('playerNode_0')]).toEqual([1, true]);
  await at.wait(0.1);
  await test.client.pass(3000);
  expect([at.table, isSeen('playerNode_0'), rescue.mock.calls.length]).toEqual([undefined, false, 1]);
  expect([textsIn('resultLayer'), textsIn('playerNode_1', 'Sr')]).toEqual([result, ['1500']]);
});

/** The lobby knows the room in which he sits. */
function nameRoom({ table }: Seated): number {
  const roomid = TableData2.getRoomID();
  const hardware_flag = table.room.level;
  RoomData.setJoinRoomData({ gameid: 42092, roomid, appid: roomid, mode: 0, hardware_flag });
  return roomid;
}

it('leaves a player his buttons whose relief is too little for the room', async () => {
  vi.spyOn(Offers.prototype, 'rescue').mockReturnValue();
  fillRooms();
  const at = await untilResult(SOON_RUINED);
  nameRoom(at);
  expect(isSeen('startBtn')).toBe(false);
  mahjongSide.continue();
  expect([isSeen('resultLayer', 'btnClose'), isSeen('startBtn')]).toEqual([false, true]);
});

it('takes a player who has missed the start into his room again', async () => {
  fillRooms();
  const at = await untilResult();
  const roomid = nameRoom(at);
  const join = vi.spyOn(Hall.roomController, 'joinChangeRoom').mockReturnValue();
  await at.waitUntil(() => !at.table);
  await test.client.pass(500);
  expect(textIn('messageBox1')).toBe('您在规定时间内未开始游戏，自动退出！');
  tap('messageBox1', 'btnClose');
  await test.client.pass(500);
  tap('Btn_Start');
  await test.client.pass(600);
  expect(join.mock.calls.map(([room]) => room)).toEqual([roomid]);
});
