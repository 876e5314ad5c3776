import { RoomModeType } from '#session/rooms/roomCodes';
import type { GameRooms, RoomItem, RoomTable } from '#session/rooms/roomTable';

const { RM_ROOM_LINEUP: LINEUP, RM_ROOM_SIMPLE: SIMPLE } = RoomModeType;

/** In gold; -1 as the upper end means any. */
type Span = [from: number, to: number];
type Room = [
  ...[name: string, server: number, base: number, servicepay: number, entry: Span, advised: Span],
  more?: Partial<RoomItem>,
];

/** More gold than anybody has. */
const MAX = 999_999_999;

const level = (lv: number) => ({ levele: lv, upDownLv: lv, vrRoomLv: lv });

/** Rooms of one kind, from the lowest level up. */
const series = (common: Partial<RoomItem>, rooms: Room[]): RoomItem[] =>
  rooms.map(([name, server, base, servicepay, entry, advised, more], lv) => ({
    name,
    appId: [server],
    roomId: [server],
    base,
    servicepay,
    minscore: entry[0],
    maxscore: entry[1],
    roommode: LINEUP,
    playtype: 4,
    player: 999,
    ...level(lv),
    qsMinScore: advised[0],
    qsMaxScore: advised[1],
    ...common,
    ...more,
  }));

const game = (gameId: number, name: string, title: string, rooms: RoomItem[]): GameRooms => ({
  gameid: String(gameId),
  name,
  title,
  data: rooms.map(room => ({ ...room, gameId })),
});

const games = [
  game(42038, 'Fenka双扣', '双扣', [
    ...series({ group: 2, float: 1 }, [
      ['初级房', 4064, 60, 300, [600, 8000], [600, 6999], { roommode: SIMPLE, row: 1 }],
      ['中级房', 4065, 150, 0, [4000, 40000], [7000, 29999], { row: 1 }],
      ['高级房', 4065, 500, 0, [10000, 300000], [30000, 149999], { row: 1 }],
      ['大师房', 4065, 1200, 0, [60000, 1500000], [150000, 599999], { row: 2 }],
      ['至尊房', 4065, 6000, 0, [200000, 5000000], [600000, 1999999], { row: 2 }],
      ['顶级房', 4065, 15000, 0, [1000000, -1], [2000000, -1], { row: 3 }],
      ['jump|42228', 4065, MAX, 0, [MAX, -1], [MAX, -1], { ...level(5), levele: MAX, row: 42228 }],
    ]),
  ]),
  game(42061, 'Drova双扣', '双扣', [
    ...series({ roommode: SIMPLE, group: 2 }, [
      ['初级房', 4064, 60, 300, [600, 8000], [600, 6999], { roommode: LINEUP }],
      ['中级房', 4065, 150, 0, [4000, 40000], [7000, 29999]],
      ['高级房', 4065, 500, 0, [10000, 300000], [30000, 149999]],
      ['大师房', 4065, 1200, 0, [60000, 1500000], [150000, 599999]],
      ['至尊房', 4065, 6000, 0, [200000, 5000000], [600000, 1999999]],
      ['顶级房', 4065, 12000, 0, [500000, -1], [2000000, -1]],
    ]),
  ]),
  game(42059, 'Mesrin双扣', '双扣', [
    ...series({ roommode: SIMPLE, group: 2 }, [
      ['初级房', 4066, 400, 0, [600, 8000], [600, 6999]],
      ['中级房', 4067, 1000, 0, [2000, 50000], [7000, 29999]],
      ['高级房', 4067, 3000, 0, [10000, 150000], [30000, 99999]],
      ['大师房', 4067, 1000, 0, [50000, -1], [100000, -1]],
    ]),
  ]),
  game(42092, 'Tupalo', '麻将', [
    ...series({ group: 1, row: 1, float: 1, tag: '白板财神' }, [
      ['初级房', 4072, 500, 300, [2000, 20000], [2000, 14999], { randPeople: [2000, 2500] }],
      ['中级房', 4072, 2000, 1000, [10000, 100000], [15000, 59999], { randPeople: [2000, 2500] }],
      ['高级房', 4072, 8000, 4000, [30000, 300000], [60000, 249999], { randPeople: [1000, 1500] }],
      ['大师房', 4072, 30000, 15000, [150000, 3000000], [250000, 999999], { randPeople: [500, 1000] }],
      ['至尊房', 4072, 100000, 50000, [500000, -1], [1000000, -1], { randPeople: [100, 600] }],
    ]),
    ...series({ roommode: SIMPLE, group: 2, row: 2, tag: '翻财神' }, [
      ['初级房', 4073, 500, 300, [2000, 20000], [2000, 14999], { randPeople: [2000, 2500] }],
      ['中级房', 4073, 2000, 1000, [10000, 100000], [15000, 59999], { randPeople: [2000, 2500] }],
      ['高级房', 4073, 8000, 4000, [30000, 300000], [60000, 249999], { randPeople: [1000, 1500] }],
      ['大师房', 4073, 30000, 15000, [150000, 3000000], [250000, 999999], { randPeople: [500, 1000] }],
      ['至尊房', 4073, 100000, 50000, [500000, -1], [1000000, -1], { randPeople: [200, 600] }],
    ]),
  ]),
  game(42083, 'Tresmo', 'Tresmo', [
    ...series({ group: 1 }, [
      ['初级房', 4080, 200, 100, [1000, 7000], [1000, 6999]],
      ['中级房', 4080, 1000, 500, [5000, 30000], [7000, 19999]],
      ['高级房', 4080, 3000, 1500, [20000, 150000], [20000, 99999]],
      ['大师房', 4080, 10000, 5000, [80000, -1], [100000, -1]],
    ]),
  ]),
  game(42205, '双扣Wetbo牌', '双扣Wetbo牌', [
    ...series({ group: 1 }, [
      ['初级房', 4092, 200, 1500, [10000, 5000000], [10000, 5000000]],
      ['高级房', 303247, 200, 15000, [5000000, -1], [5000000, -1], { appId: [32500] }],
    ]),
  ]),
  game(42208, 'GorvaTupal', 'GorvaTupal', [
    ...series({ group: 1 }, [
      ['初级房', 4093, 200, 100, [10000, 700000], [10000, 699999], { randPeople: [1000, 1500], colIdx: 1 }],
    ]),
  ]),
  game(42210, 'Drova斗地主', 'Drova斗地主', [
    ...series({ group: 1, joinRoomId: 42211 }, [
      ['初级房', 4095, 150, 150, [0, -1], [0, -1]],
      ['中级房', 4096, 150, 150, [0, -1], [0, -1], level(0)],
    ]),
  ]),
  game(42228, 'Fenka翻倍牌', '双扣', [
    ...series({ group: 2, row: 1, float: 1 }, [
      ['初级房', 4064, 60, 300, [600, 8000], [600, 6999], { roommode: SIMPLE }],
      ['中级房', 4065, 150, 0, [4000, 40000], [7000, 29999]],
      ['高级房', 4065, 500, 0, [10000, 300000], [30000, 149999]],
      ['大师房', 4065, 1200, 0, [60000, 1500000], [150000, 599999], { row: 2 }],
      ['至尊房', 4065, 6000, 0, [200000, 5000000], [600000, 1999999], { row: 2 }],
      ['顶级房', 4065, 15000, 0, [1000000, -1], [2000000, -1]],
    ]),
  ]),
  game(42225, '干瞪眼', '干瞪眼', [
    ...series({ group: 1 }, [
      ['初级房', 4111, 150, 150, [2000, -1], [0, -1]],
      ['中级房', 4125, 150, 150, [2000, -1], [0, -1], { levele: 0 }],
      ['高级房', 4126, 150, 150, [2000, -1], [0, -1], { levele: 0 }],
      ['大师房', 4127, 150, 150, [2000, -1], [0, -1], { levele: 0 }],
    ]),
  ]),
];

/** No player gets into these: their mode has no way to join. */
const privateRoom = (boxRoomIndex: number, gameId: number, name: string, server: number): RoomItem => ({
  ...series({ group: 2, roommode: 8 }, [[name, server, 100, 0, [2000, 50000], [0, -1]]])[0],
  boxRoomIndex,
  gameId,
});

/** The rooms of the internal test servers, which send no tree. */
export const RoomListConfig_test: Required<RoomTable> = {
  info: Object.fromEntries(games.map(each => [each.gameid, each])),
  Friend: {
    3: privateRoom(3, 42038, 'Fenka双扣', 4074),
    1: privateRoom(1, 42061, 'Drova双扣', 4074),
    0: privateRoom(0, 42059, 'Mesrin双扣', 4075),
  },
};
