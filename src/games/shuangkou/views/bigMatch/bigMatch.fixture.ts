import type { DaJiangSaiSignUp, MatchReport } from '#lobby/base/data/daJiangSai';
import { HallData } from '#lobby/base/data/hallData';
import { daJiangSaiServerController } from '#lobby/features/contests/index';
import { RoomData } from '#session/rooms/index';

const STANDING = { rank: 36, oldrank: 36, score: 640, oldscore: 0, index: 2, total: 3 };

/** The player is two hands into his first entry, an hour before the match ends. */
export function aRecord(changes: Partial<DaJiangSaiSignUp> = {}): DaJiangSaiSignUp {
  const now = Date.now() / 1000;
  return { ...STANDING, begin: now - 60, end: now + 3600, register: 1, base: { 2: 100 }, ...changes };
}

/** He has joined a room of level 2. Gives its undo. */
export function joinMatchRoom(): () => void {
  RoomData.setCurGameId(42038);
  RoomData.setJoinRoomData({ gameid: 42038, roomid: 4102, appid: 4102, mode: 0, hardware_flag: 2 });
  return () => {
    HallData.setDaJiangSaiInfo(null);
    RoomData.setJoinRoomData();
  };
}

export function tellRecord(changes?: Partial<DaJiangSaiSignUp>): void {
  const record = { flag: 0, data: aRecord(changes) };
  HallData.setDaJiangSaiInfo(record);
  daJiangSaiServerController.HandleMsg('respConnectMatch', record);
}

export function tellReport(state: number, changes?: Partial<MatchReport>): void {
  daJiangSaiServerController.HandleMsg('reportMatchInfo', {
    ...STANDING,
    state,
    data: aRecord(),
    ...changes,
  });
}
