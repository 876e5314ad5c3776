import { afterEach, expect, it } from 'vitest';
import { RoomData } from '#session/rooms/index';
import { roomNumber } from '../../model/controllers/roomNumber';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { emptyTable } from '../table.fixture';
import { finalBoard, recordText } from './finalBoard';
import { fillPrivateRoom } from './privateRoom.fixture';
import { tallyOf } from './tally';

afterEach(() => {
  emptyTable();
  RoomData.setPassword();
});

it.each([
  [[0, 5, -5], { total: 0, best: 5, worst: -5, wins: 1, losses: 2 }],
  [[-2, -3], { total: -5, best: 0, worst: -3, wins: 0, losses: 2 }],
  [[2, 3], { total: 5, best: 3, worst: 0, wins: 2, losses: 0 }],
])('follows a player with the scores %j from seat to seat', (scores, tally) => {
  const rounds = scores.map((score, i) =>
    i % 2 ? { numid: [7, 8], score: [score, 99] } : { numid: [8, 7], score: [99, score] },
  );
  expect(tallyOf(7, rounds)).toEqual(tally);
});

it('crowns all who share the highest total, and skips a seat of which nothing is known', () => {
  fillPrivateRoom(1);
  TableData.boxRecordList?.boxRecord[0].score.splice(0, 4, -1, 3, -1, -2);
  table.seating.remove(TableData.getPlayerByLocalSeat(1));
  delete table.lasting.resultPlayer[1];
  const marks = finalBoard().map(entry => entry && [entry.isHost, entry.isBigWinner]);
  expect(marks).toEqual([[true, true], undefined, [false, true], [false, false]]);
});

it('writes the board as a text', () => {
  fillPrivateRoom();
  const lines = recordText(finalBoard(), new Date(2026, 0, 2, 0, 5)).split('\n');
  expect(lines.slice(0, 4)).toEqual(['游戏：双扣', '局数：4局', '房号：010127', '时间：2026/1/2 00:05:00']);
  expect(lines.slice(5)).toEqual([
    '断桥残雪(ID:200101)+57',
    '荷塘月色(ID:200102)-33',
    '湖心老叶(ID:200103)-48',
    '',
  ]);
});

it('makes the room number of the password, where the player has joined with one', () => {
  fillPrivateRoom();
  RoomData.setBoxRoomIndex(3);
  RoomData.setPassword('9');
  expect(roomNumber()).toBe('030129');
});
