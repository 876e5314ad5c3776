import { RoomFlag, RoomModeType } from '#session/rooms/roomCodes';

/** A room as the lobby lists it. Amounts are in gold; without an upper end there is none. */
export interface Room {
  game: number;
  name: string;
  /** 0 the lowest. Levels can share a server, which then learns the level from the join. */
  level: number;
  /** Of the rooms with one set of rules. */
  group: number;
  /** One of `RoomModeType`. */
  mode: number;
  base: number;
  entry: Span;
  /** For whose gold the lobby recommends the room. */
  advised: Span;
  /** Ids of the room servers, which are their application ids, too. */
  servers: number[];
  /** With so many players on a server, the next one is preferred. */
  capacity: number;
  /** Who is online besides those who play here: they fill the list of rooms with life. */
  crowd: number;
  /** What else the lobby's tile shows. */
  tile?: Readonly<Record<string, string | number>>;
  /** The contest that is held here: one of `RoomFlag`. */
  flag?: number;
  /** The kind of a private room. */
  privateKind?: number;
}

type Span = readonly [from: number, to?: number];
type Stakes = readonly [base: number, entry: Span, advised: Span];

export interface Game {
  game: number;
  name: string;
  title: string;
  /** The audition and the online match are held in its rooms. */
  hasContests?: boolean;
  rooms: Room[];
}

const { RM_ROOM_BOX, RM_ROOM_LINEUP, RM_ROOM_SIMPLE } = RoomModeType;

const levels = [
  { name: '新手房', row: 1, randPeople: '[2000,2500]', crowd: 236 },
  { name: '普通房', row: 1, randPeople: '[1500,2000]', crowd: 518 },
  { name: '高级房', row: 1, randPeople: '[800,1200]', crowd: 122 },
  { name: '大师房', row: 2, randPeople: '[300,500]', crowd: 64 },
  { name: '至尊房', row: 2, randPeople: '[100,200]', crowd: 21 },
  { name: '顶级房', row: 3, randPeople: '[30,60]', crowd: 5 },
];

const privateRoom = (game: number, privateKind: number): Room => ({
  game,
  privateKind,
  name: '亲友房',
  level: 0,
  group: 2,
  mode: RM_ROOM_BOX,
  base: 1,
  entry: [0],
  advised: [0],
  servers: [4190 + privateKind],
  capacity: 999,
  crowd: 0,
});

/** The first server's id is `first`, and each level has the next. */
function shuangKou(game: number, name: string, first: number, stakes: Stakes[], privateKind?: number): Game {
  const rooms = stakes.map(([base, entry, advised], level): Room => {
    const { name, crowd, ...tile } = levels[level];
    return {
      game,
      name,
      level,
      group: 2,
      mode: level ? RM_ROOM_LINEUP : RM_ROOM_SIMPLE,
      base,
      entry,
      advised,
      // Beginners have two servers, of which the first is full.
      servers: level ? [first + level] : [first, first + 6],
      capacity: level ? 999 : 200,
      crowd,
      tile: { ...tile, float: 1 },
    };
  });
  if (privateKind !== undefined) rooms.push(privateRoom(game, privateKind));
  return { game, name, title: '双扣', rooms };
}

/** The game's gold rooms count for the audition. That of the online match takes everybody, rich or poor. */
function withContests({ rooms, ...game }: Game, server: number): Game {
  const matchRoom: Room = {
    ...rooms[0],
    name: '线上赛房',
    // A player who goes on after a relief is moved within his group alone.
    group: 3,
    flag: RoomFlag.onlineMatch,
    entry: [500],
    // Quick start takes the room that asks for less, which is the beginners' own.
    advised: [501, 4999],
    servers: [server],
    capacity: 999,
    crowd: 120,
    tile: { ...rooms[0].tile, tag: '线上赛' },
  };
  const flagged = rooms.map(room =>
    room.mode === RM_ROOM_BOX ? room : { ...room, flag: RoomFlag.audition },
  );
  return { ...game, hasContests: true, rooms: [matchRoom, ...flagged] };
}

/** A newcomer may play in each of the lower rooms, and whoever buys gold at the table may stay there. */
const RICH = 2_000_000;

/** One hand can cost many times the base, and a table urges a player up as soon as he may enter the next room. */
const mahjongStakes: Stakes[] = [
  [500, [2000, RICH], [2000, 299_999]],
  [3000, [20_000, RICH], [300_000, 999_999]],
  [20_000, [500_000], [1_000_000]],
];

const mahjong = (group: number, mode: number, first: number, tag: string): Room[] =>
  mahjongStakes.map(([base, entry, advised], level) => {
    const { name, crowd, randPeople } = levels[level];
    return {
      game: 42092,
      name,
      level,
      group,
      mode,
      base,
      entry,
      advised,
      servers: [first + level],
      capacity: 999,
      crowd,
      tile: { randPeople, row: group, tag },
    };
  });

/** The games and rooms of these servers. Everyone who may enter a game finds a room that suits his gold. */
export const roomTable: readonly Game[] = [
  shuangKou(
    42061,
    'Drova双扣',
    4110,
    [
      [80, [800, RICH], [800, 7999]],
      [200, [4000, RICH], [8000, 34_999]],
      [600, [15_000, RICH], [35_000, 149_999]],
      [1500, [60_000, RICH], [150_000, 599_999]],
      [5000, [250_000, 6_000_000], [600_000, 2_499_999]],
      [12_000, [800_000], [2_500_000]],
    ],
    1,
  ),
  shuangKou(
    42038,
    'Fenka双扣',
    4100,
    [
      [60, [600, RICH], [600, 6999]],
      [150, [4000, RICH], [7000, 29_999]],
      [500, [10_000, RICH], [30_000, 149_999]],
      [1200, [60_000, RICH], [150_000, 599_999]],
      [6000, [200_000, 5_000_000], [600_000, 1_999_999]],
      [15_000, [1_000_000], [2_000_000]],
    ],
    3,
  ),
  withContests(
    shuangKou(
      42059,
      'Mesrin双扣',
      4120,
      [
        [50, [500, RICH], [500, 4999]],
        [100, [3000, RICH], [5000, 19_999]],
        [300, [8000, RICH], [20_000, 99_999]],
        [1000, [40_000, RICH], [100_000, 499_999]],
        [3000, [150_000, 3_000_000], [500_000, 1_499_999]],
        [8000, [600_000], [1_500_000]],
      ],
      0,
    ),
    4127,
  ),
  shuangKou(42228, 'Fenka翻倍牌', 4130, [
    [30, [1000, RICH], [1000, 8999]],
    [100, [4000, RICH], [9000, 44_999]],
    [300, [20_000, RICH], [45_000, 199_999]],
    [800, [60_000, RICH], [200_000, 899_999]],
    [4000, [400_000, 8_000_000], [900_000, 2_999_999]],
    [10_000, [1_500_000], [3_000_000]],
  ]),
  {
    game: 42092,
    name: 'Tupalo',
    title: '麻将',
    rooms: [
      ...mahjong(1, RM_ROOM_LINEUP, 4140, '白板财神'),
      ...mahjong(2, RM_ROOM_SIMPLE, 4145, '翻财神'),
      privateRoom(42092, 4),
    ],
  },
];
