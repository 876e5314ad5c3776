/*
 * Checks the lookups, recommendations and join notes of `RoomData` against a small room table.
 * `RoomData` is one record for the whole process, so the table, the gold and the last join are set
 * anew before each test, and a test that changes anything else has to put it back. Where a test
 * uses `toBe` on a room, it insists on the table's own row and not a copy.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { UserData } from '../userData';
import { RoomData } from './roomData';
import type { RoomItem, RoomTable } from './roomTable';

/** A room with its level in its name. */
const room = (vrRoomLv: number, roomId: number[], fields: Partial<RoomItem> = {}): RoomItem => ({
  roomId,
  appId: roomId,
  vrRoomLv,
  name: `level ${vrRoomLv}`,
  roommode: 4,
  minscore: 0,
  maxscore: -1,
  qsMinScore: 0,
  qsMaxScore: -1,
  player: 999,
  ...fields,
});

/**
 * The position gives both ids: the first pair becomes level 0 on server 1, the second level 1 on
 * server 2.
 */
const priced = (...ends: [min: number, max: number][]) =>
  ends.map(([qsMinScore, qsMaxScore], i) => room(i, [i + 1], { qsMinScore, qsMaxScore }));

const games = (table: Record<number, RoomItem[]>): RoomTable['info'] =>
  Object.fromEntries(
    Object.entries(table).map(([gameid, data]) => [gameid, { gameid, name: `game ${gameid}`, data }]),
  );

beforeEach(() => {
  UserData.sr = 0;
  // The `hardware_flag` of 2 is the level that `getCurRoomData` goes by below.
  RoomData.setJoinRoomData({ gameid: 7, mode: 4, roomid: 4065, appid: 1, hardware_flag: 2 });
  RoomData.setRoomInfo({
    info: games({
      7: [
        room(0, [4064, 4065], { appId: [4064, 4066], flag: 1 }),
        room(1, [4065], { flag: 2 }),
        room(2, [4070]),
        room(2, [4065]),
      ],
      8: [],
    }),
    Friend: { 3: room(0, [4074], { boxRoomIndex: 3 }), 0: room(0, [4074, 4065], { boxRoomIndex: 0 }) },
  });
});

afterAll(() => {
  GlobalData.roomInfo = {};
});

describe('finding a room', () => {
  // Server 4065 stands second in the level 0 row, so the second application id, 4066, comes with
  // it. Renaming the copy leaves the row alone, yet the row itself carries `gameId` 7, which the
  // fixture never set.
  it('gives a copy with the asked server alone', () => {
    const found = RoomData.getRoomItem('7', '4065')!;
    expect(found).toMatchObject({ vrRoomLv: 0, roomId: [4065], appId: [4066], gameId: 7 });
    found.name = 'changed';
    expect(RoomData.getRoomInfo().info![7].data[0]).toMatchObject({ name: 'level 0', gameId: 7 });
  });

  // Kind 3 is written first in the fixture, but integer keys are walked in ascending order, so
  // 4074 is found under kind 0. That 0 must still count as a private room.
  it.each([
    ['a server of another game', 8, 4064, undefined],
    ['a private room, lowest kind first', 7, 4074, 0],
    ['a private room of a server that the game lacks', 8, 4065, 0],
    ['no room at all', 7, 1, undefined],
  ])('searches %s', (_, gameId, roomId, boxRoomIndex) => {
    const found = RoomData.getRoomItem(gameId, roomId);
    expect(found?.boxRoomIndex).toBe(boxRoomIndex);
    expect(RoomData.isFriendRoom(found)).toBe(boxRoomIndex !== undefined);
  });

  // The level picks the row, while the server and application ids come from the first row that
  // lists the server. Hence level 2 on 4065 has application 4066, though its own row says 4065.
  it.each([
    ['a level, served', 2, 4065, { vrRoomLv: 2, roomId: [4065], appId: [4066] }],
    ['a level that another server has', 1, 4064, { vrRoomLv: 1, roomId: [4064], appId: [4064] }],
    ['no level', 0, 4065, { vrRoomLv: 0 }],
    ['a level that the game lacks', 9, 4065, { vrRoomLv: 0 }],
  ])('tells the rooms of one server apart: %s', (_, level, roomId, expected) => {
    expect(RoomData.getRoomInfoByRoomId(7, roomId, level)).toMatchObject(expected);
  });

  // The two ids must stand at the same position of one row. Level 0 pairs server 4065 with 4066
  // and is passed over for level 1; it does list 4064, but beside another server.
  it('takes the application id into account', () => {
    expect(RoomData.getRoomItemByAppId(4065, 4065, 7)).toMatchObject({ vrRoomLv: 1 });
    expect(RoomData.getRoomItemByAppId(4064, 4065, 7)).toBeNull();
  });

  it('goes by level, and by the last join', () => {
    const [, , first, served] = RoomData.getRoomInfo().info![7].data;
    expect(RoomData.getRoomItemByVrLv(7, 2, 0)).toBe(first);
    expect(RoomData.getRoomItemByVrLv(7, 2, 4065)).toBe(served);
    expect(RoomData.getCurRoomData(7, 4065)).toBe(served);
  });

  it('knows which rooms count for what', () => {
    const flags = (roomId: number) => [
      RoomData.getAuditionFlagByRoomId(7, roomId),
      RoomData.get2023TVMatchFlagByRoomId(7, roomId),
    ];
    // Server 4065 is in rows with flag 1 and flag 2, and a single matching row is enough for each
    // question.
    expect([flags(4064), flags(4065), flags(4074)]).toEqual([
      [true, false],
      [true, true],
      [false, false],
    ]);
    Object.assign(RoomData.getRoomInfo().info![7], { flag: '0', xianShangSai: '1' });
    Object.assign(RoomData.getRoomInfo().info![8], { flag: '1' });
    // A game's flags are text in the table: '1' comes back as the number 1, '0' as null.
    expect([RoomData.getGameRoomFlag(7), RoomData.getGameRoomXianShangSaiFlag(7)]).toEqual([null, 1]);
    expect(RoomData.getAuditionFlag()).toBe(1);
  });
});

describe('recommending a room', () => {
  const gap = priced([600, 1000], [2000, 3000]);
  const open = priced([500, -1], [100, -1], [300, -1]);

  // A number is the index of the expected room, a word the reason for none. In the last "between"
  // case 3 is too much for the 1 to 2 room, but the room from 5 has no upper end, so it isn't
  // "rich".
  it.each([
    ['the cheapest that fits', open, 1000, 1],
    ['only what the gold reaches', open, 250, 1],
    ['the first of equals', priced([5, -1], [5, -1]), 9, 0],
    ['both ends included', gap, 1000, 0],
    ['too little gold', gap, 599, 'poor'],
    ['gold between two rooms', gap, 1500, 'between'],
    ['too much gold', gap, 3001, 'rich'],
    ['no upper end anywhere above', priced([5, -1], [1, 2]), 3, 'between'],
    ['no rooms', [], 1000, 'poor'],
  ])('%s', (_, rooms, gold, expected) => {
    RoomData.setRoomInfo({ info: games({ 7: rooms }) });
    UserData.sr = gold;
    const answer =
      typeof expected === 'number' ? rooms[expected] : { poor: -1, rich: 1, between: -2 }[expected];
    // Zero gold stands for the player's own, so all three calls must agree.
    expect(RoomData.getRecommendRoomInfo(1, 0, 7)).toBe(answer);
    expect(RoomData.getRecommendRoomInfo(1, gold, 7)).toBe(answer);
    expect(RoomData.getRecommendRoomInfoBySr(7)).toBe(answer);
  });

  it('can keep to the rooms of the audition ranking', () => {
    RoomData.setRoomInfo({ info: games({ 7: open }) });
    UserData.sr = 1000;
    // No room is flagged yet, so the list is empty and even 1000 is too little. Once flagged, the
    // room from 500 wins over the cheaper one from 100, which `getMinRoomInfo` still gives.
    expect(RoomData.getRecommendRoomInfoBySr(7, true)).toBe(-1);
    open[0].flag = 1;
    expect(RoomData.getRecommendRoomInfoBySr(7, true)).toBe(open[0]);
    expect(RoomData.getMinRoomInfo(7)).toBe(open[1]);
  });
});

it('answers without a room table', () => {
  RoomData.setRoomInfo({});
  expect(RoomData.getRoomInfoByRoomId(7, 4065, 2)).toBeNull();
  expect(RoomData.getRoomItemByVrLv(7, 0)).toBeNull();
  // The two recommenders differ without a table: one answers with the code for "between", the
  // other with null.
  expect(RoomData.getRecommendRoomInfo(1, 5, 7)).toBe(-2);
  expect(RoomData.getRecommendRoomInfoBySr(7)).toBeNull();
  expect([RoomData.getMinRoomInfo(7), RoomData.getAuditionFlag(), RoomData.getGameName(7)]).toEqual([
    null,
    0,
    '',
  ]);
});

it('hands out the last join as a copy, or as the record itself', () => {
  const record = { gameid: 7, mode: 4, roomid: 4065, appid: 1 };
  RoomData.setJoinRoomData(record);
  const copy = RoomData.getJoinRoomData();
  expect(copy).toEqual({ ...record, room_id: 4065 });
  expect(copy).not.toBe(record);
  expect(RoomData.getRoomJoinData()).toBe(record);
  // Forgetting stores a record of zeros, so the copy has all its fields and isn't the empty
  // object.
  RoomData.setJoinRoomData();
  expect(RoomData.getJoinRoomData()).toEqual({ gameid: 0, mode: 0, roomid: 0, appid: 0, room_id: 0 });
});

it('is offered to the games, with the private table chosen', () => {
  expect(Hall.RoomData).toBe(RoomData);
  // The record itself can be asked about, as it has a `boxRoomIndex` like a room; unset means no
  // private room, 0 is a valid kind.
  expect(Hall.RoomData.isFriendRoom(RoomData)).toBe(false);
  RoomData.setBoxRoomIndex(0);
  expect(Hall.RoomData.isFriendRoom(RoomData)).toBe(true);
  RoomData.setBoxRoomIndex();
});
