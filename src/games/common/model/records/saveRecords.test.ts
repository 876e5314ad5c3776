import { beforeEach, describe, expect, it } from 'vitest';
import { localStore } from '#engine';
import { storedRecord } from '#framework/util/jsonRecord';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  readRecords,
} from '#session/rooms/gameRecords';
import { saveGoldGame, saveRoomGame } from './saveRecords';

beforeEach(() => localStore.clear());

/** The players change seats after the first game. */
const GAMES = [
  { numid: [1, 2, 3, 4], score: [5, -5, 5, -5] },
  { numid: [1, 3, 2, 4], score: [2, 7, -7, -2] },
  { numid: [1, 2, 3, 9], score: [1, 1, 1, -3] },
];

const save = (round: number, roomid = 'A', file = [round]) =>
  saveRoomGame({
    tempKey: 'temp',
    heading: { roomid, name: [], numid: GAMES[0].numid },
    knownBy: 'roomid',
    games: GAMES.slice(0, round),
    maxRound: 3,
    isLast: round === 3,
    file,
  });

const finished = () => readRecords<BoxRoomRecord>(boxRoomRecordsKey());

describe('a private room', () => {
  it('is listed once, after its last game, with the scores by player', () => {
    for (const round of [1, 2, 2]) save(round);
    expect(finished()).toEqual([]);
    for (const round of [3, 3]) save(round);
    const winLost = [GAMES[0].score, [2, -7, 7, -2], [1, 1, 1, 0]];
    expect(finished()).toMatchObject([{ curRound: 3, fpFile: [[1], [2], [3]], winLost }]);
  });

  it.each([
    ['another room', () => save(1, 'B')],
    ['an earlier set of the same room', () => save(3, 'A', [9])],
    [
      'an earlier set with another player',
      () => {
        const kept = {
          roomid: 'A',
          numid: [1, 2, 3, 9],
          curRound: 1,
          winLost: [GAMES[0].score],
          fpFile: [[9]],
        };
        localStore.setItem('temp', JSON.stringify(kept));
      },
    ],
    ['garbage', () => localStore.setItem('temp', '{"roomid":"A"}')],
  ])('takes nothing from %s, and keeps a row for the game that it missed', (_, leaveBehind) => {
    leaveBehind();
    save(2);
    expect(storedRecord('temp')).toMatchObject({ roomid: 'A', fpFile: [null, [2]], winLost: { length: 2 } });
  });
});

it('keeps the newest fifty games for gold', () => {
  for (let n = 1; n <= 51; n++) saveGoldGame({ gameid: 1, fpFile: [n] });
  const gold = readRecords<GoldRecord>(goldRecordsKey());
  expect([gold.length, gold[0].fpFile]).toEqual([50, [2]]);
});

it('keeps the scores of all private rooms, and as many replays as there is room for', () => {
  const file = Array(100_000).fill(100);
  for (let n = 1; n <= 25; n++) save(3, String(n), n % 2 ? file : [1]);
  const rooms = finished();
  expect([rooms.length, rooms[0].winLost.length, rooms[0].fpFile, rooms[24].fpFile[2]]).toEqual([
    25,
    3,
    [],
    file,
  ]);
  expect(localStore.getItem(boxRoomRecordsKey())!.length).toBeLessThan(2_100_000);
  expect(rooms.filter(({ fpFile }) => fpFile.length).length).toBeGreaterThan(5);
});

it('writes over no list that it cannot read', () => {
  const keys = [goldRecordsKey(), boxRoomRecordsKey()];
  for (const key of keys) localStore.setItem(key, '[{"cut');
  saveGoldGame({ gameid: 1, fpFile: [1] });
  save(3);
  expect(keys.map(key => localStore.getItem(key))).toEqual(['[{"cut', '[{"cut']);
});
