import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Hall } from '#framework/hall';
import { TextEncoderGBK } from '#framework/text/gbk';
import { MAKEUSERID } from '#framework/util/values';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { replayParts } from '#games/common/model/replay/transfer';
import { GameProtocol } from '#net/game/GameProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { goldRecordsKey, readRecords } from '#session/rooms/gameRecords';
import { RoomData } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { useCardClient } from '../../client.fixture';
import {
  deal,
  entry,
  hand,
  hidden,
  ME,
  OWN,
  play,
  playerData,
  seating,
  state,
  who,
} from '../../script.fixture';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { gameController } from './gameController';
import { tableController } from './tableController';

const test = useCardClient();
let raised: unknown[][];

beforeEach(async () => {
  await test.client.enter(ME);
  raised = [];
  tableController.onHandleMsg((...event) => raised.push(event));
});

const seated = () => SEATS.map(seat => TableData.getPlayerByLocalSeat(seat).isVaildPlayer());

describe('a player', () => {
  it.each([
    [[playerData(3), state(3, 2), entry(3)]],
    [[entry(3), state(3, 1), state(3, 2), playerData(3)]],
    [[state(3, 2), playerData(3), entry(3)]],
    [[playerData(3), entry(3), state(3, 2)]],
  ])('arrives in one order, however his messages do (%#)', async messages => {
    await test.client.receive(playerData(OWN), ...messages);
    expect(raised.slice(1)).toMatchObject([
      ['playerData', 1],
      ['playerDataEx', 1, { playState: 2 }],
      ['playerEnter', 1, { numid: 103 }],
    ]);
  });

  it('takes only his own seat along, but the own player all, and what was held back', async () => {
    await test.client.receive(...seating({}, [OWN, 0, 1]), entry(3), new FW.msgPlayerLeave(who(0)));
    expect(seated()).toEqual([true, false, false, true]);
    await test.client.receive(new FW.msgPlayerLeave(who(OWN)));
    expect(seated()).not.toContain(true);
    await test.client.receive(playerData(3), state(3, 1));
    expect(raised.at(-1)?.[0]).toBe('playerDataEx');
  });

  it('is not seated where there is no seat', async () => {
    await test.client.receive(...seating({}, [OWN]), playerData(1, { nSeat: OWN + 4 }));
    expect(seated()).toEqual([true, false, false, false]);
  });

  it('speaks in his own bubble, not in that of whoever sat there before', async () => {
    const wears = (...nDressProp: { nDressType: number; nPropID: number }[]) =>
      new GL.msgPlayerDressProps({
        nSeat: 3,
        nCount: nDressProp.length,
        nDressProp: nDressProp.map(prop => ({ ...prop, lPropCount: 1 })),
      });
    await test.client.receive(...seating(), wears({ nDressType: 37, nPropID: 22 }));
    expect([TableData.getPlayerTipsType(1), test.client.toldTo('playerInfo').at(-1)]).toEqual([
      22,
      ['initTipsBG', 1],
    ]);
    await test.client.receive(new FW.msgPlayerLeave(who(3)), playerData(3), entry(3), wears());
    expect(TableData.getPlayerTipsType(1)).toBeNull();
  });

  it.each([
    ['{"headid":3,"sdheadurl":"a\\\\/b"}', { headid: 3, headUrl: 'a/b' }],
    ['{"headid":4}', { headid: 4, headUrl: '' }],
    ['{"sdheadurl":"a"}', null],
    ['{', null],
  ])('gets his head from %s', async (ext, head) => {
    const numid = 500 + ext.length;
    await test.client.receive(new GameProtocol.RespUserInfo({ areaid: 10, numid, ext: Buffer.from(ext) }));
    expect(TableData.getPlayerHeadInfo(MAKEUSERID(10, numid))).toEqual(head ?? { headid: 0, headUrl: '' });
  });
});

it('has the hands of an unbroken link after a resumed hand', async () => {
  const plays = [[], [[9], []], [[4]], []];
  await test.client.receive(
    ...seating(),
    new GL.msgGameStart(),
    play(OWN, [4]),
    hand(OWN, [4, 6]),
    hand(1, hidden(26)),
    new GL.msgAllOutRecord({
      sOutRecordCount: plays.map(ofSeat => ofSeat.length),
      ucOutRecordCardsCount: plays.map(ofSeat => ofSeat.map(cards => cards.length)),
      ucOutRecordCards: plays,
    }),
  );
  expect([TableData.getHandCards(0), TableData.getLastCardNum(3)]).toEqual([[4, 6], 26]);
  expect([TableData.getGroupOutCard(3), TableData.getAllOutCard()]).toEqual([
    [[9], []],
    [4, 9],
  ]);
  expect(TableData.getOutCards(0).outCards).toEqual([4]);
});

it('sends from the own server seat, and a pass without a turn', async () => {
  await test.client.receive(...seating(), ...deal([4, 17]), new GL.msgPower({ sPowerSeat: OWN, sTurn: 9 }));
  test.client.forget();
  gameController.sendOutCards([4, 17], 201, TableData.getPower().trun);
  gameController.sendOutCards();
  tableController.sendReady();
  test.client.settle();
  expect(test.client.sent).toMatchObject([
    { sSeat: OWN, ucCards: [4, 17], sCardType: 201, sTurn: 9 },
    { sSeat: OWN, ucCards: [], sCardType: 0, sTurn: 0 },
    { cmdid: FW.msgPlayerStart.cmdid, ...who(OWN) },
  ]);
  expect(TableData.getHandCards(0)).toEqual([4, 17]);
});

it('hears every message once after the scene was loaded again', async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating(), ...deal([4]), play(0, [5]));
  expect(TableData.getLastCardNum(2)).toBe(26);
  expect(test.client.toldTo('dealCardLayer').filter(([event]) => event === 'outCards')).toHaveLength(1);
});

it('tells why a table change was refused', async () => {
  const done = vi.fn();
  tableController.sendChangeTable(done);
  test.client.settle();
  const [{ action, askid }] = test.client.sentOf(GameProtocol.ReqPlayerAct);
  await test.client.receive(
    new GameProtocol.RespPlayerAct({ askid, flag: 1, msg_box: { text: TextEncoderGBK('对局中') } }),
  );
  expect([action, raised, done.mock.calls]).toEqual([5, [['changeTableDone', false]], [[false, '对局中']]]);
});

it.each([
  ['that the request was lost', new GameProtocol.RespSR(), false],
  ['that the answer was lost', new FW.msgTableData({ nTableID: 9 }), true],
])('finds out %s, and never asks for a second change', async (_, message, isChanged) => {
  const done = vi.fn();
  tableController.sendChangeTable(done);
  await test.client.pass(5500);
  expect(done).not.toHaveBeenCalled();
  await test.client.receive(message, message);
  await test.client.pass(20_000);
  expect(done.mock.calls.map(([success]) => success)).toEqual([isChanged]);
  expect(test.client.sentOf(GameProtocol.ReqPlayerAct)).toHaveLength(1);
});

it.each([
  [1, 'respPlayAwardGet|"flag":0|more', [['respPlayAwardGet', '"flag":0']]],
  [0, 'respPlayAwardGet|"flag":0', []],
  [1, 'respPlayAwardGet', []],
  [1, 'hello|there', []],
])("finds a script's answer in the chat of sender %i: %s", async (numid, text, events) => {
  await test.client.receive(new GameProtocol.ChatMsg({ numid, msg: TextEncoderGBK(text) }));
  expect(raised).toEqual(events);
});

describe('with the services around it', () => {
  afterEach(() => {
    RoomData.setRoomInfo({});
  });

  it("stores a hand's replay from its parts", async () => {
    await test.client.receive(...seating(), ...replayParts(Uint8Array.of(1, 2)));
    expect(readRecords(goldRecordsKey())).toMatchObject([{ fpFile: [1, 2] }]);
  });

  it('asks for the tickets where their activity runs', async () => {
    const room = { roomId: [1], vrRoomLv: 2 } as RoomItem;
    RoomData.setRoomInfo({ info: { 42038: { gameid: 42038, name: '', data: [room] } } });
    RoomData.setJoinRoomData({ gameid: 42038, roomid: 1, appid: 1, mode: 0, hardware_flag: 2 });
    vi.spyOn(Hall.HallData, 'getTicketActIsOpen').mockReturnValue(true);
    vi.spyOn(Hall.HallData, 'getTicketActConfig').mockReturnValue({
      GameConfig: { 42038: { lvl: { 2: { en: 1 } } } },
    });
    await test.client.receive(...seating());
    const [{ data, askid }] = test.client.sentOf(ToolProtocol.ReqAwardInfo);
    expect(data).toBe('stype=7783;getSelfGameInfo=1;level=3;');
    await test.client.receive(
      new ToolProtocol.RespAwardInfo({ askid, msg: 'TicketAct_respSelfGameInfo|{"count":2}' }),
    );
    expect(test.client.toldTo('menuLayer').at(-1)).toEqual(['ticketActInfo', { count: 2 }]);
  });
});
