import type { BoxRoomRecord, GoldRecord } from '#session/rooms/gameRecords';

/** A game as the tables leave it on the device. */
export const goldRecord = (more: Partial<GoldRecord> = {}): GoldRecord => ({
  gameid: 42038,
  gamename: 'Fenka双扣',
  basescore: 60,
  winLost: 240,
  date: Math.floor(Date.now() / 1000) * 1000,
  fpFile: [22, 0, 3, 255],
  ...more,
});

export const boxRoomRecord = (more: Partial<BoxRoomRecord> = {}): BoxRoomRecord => ({
  gameid: 42038,
  gamename: '亲友房',
  date: Date.now(),
  roomid: '030127',
  curRound: 3,
  name: ['湖边听风', '清风', '阿福', '断桥小青青'],
  numid: [100268, 100269, 100270, 100271],
  winLost: [
    [4, -4, 4, -4],
    [-2, 2, -2, 2],
    [6, -6, 6, -6],
  ],
  fpFile: [[1, 2], null, [3]],
  ...more,
});
