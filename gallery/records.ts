/*
 * Stores finished games for the record screens, on top of the rooms and player that fillRooms sets
 * up.
 */
import { localStore } from '#engine';
import { boxRoomRecord, goldRecord } from '#lobby/features/rooms/records/records.fixture';
import { boxRoomRecordsKey, goldRecordsKey } from '#session/rooms/gameRecords';
import { fillRooms } from './rooms';

/** A player who has played some games. */
export function fillRecords(): void {
  fillRooms();
  // One loss, one zero, two wins and an entry without winLost, for which goldRecord gets no value.
  // Through map it also receives the index as a second argument.
  const games = [
    { winLost: -12_345, basescore: 6000 },
    { gameid: 42061, winLost: 0 },
    { gameid: 42092, winLost: 1_234_500, basescore: 20_000 },
    { gameid: 42228 },
    { gameid: 42059, winLost: 9800 },
  ];
  localStore.setItem('ShowRecord', '1');
  localStore.setItem(goldRecordsKey(), JSON.stringify(games.map(goldRecord)));
  localStore.setItem(
    boxRoomRecordsKey(),
    JSON.stringify([boxRoomRecord(), boxRoomRecord({ roomid: '003459' }), boxRoomRecord()]),
  );
}
