import { localStore } from '#engine';
import { storedRecord, storeRecord } from '#framework/util/jsonRecord';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  type Replay,
  storedRecords,
} from '#session/rooms/gameRecords';
import { RoomData } from '#session/rooms/index';

const MOST_GOLD_RECORDS = 50;
/** Each holds up to 16 replays, and the browser's store has room for a few million characters. */
const MOST_ROOM_RECORDS = 20;

/** In milliseconds, but whole seconds. */
export const recordDate = (): number => Math.floor(Date.now() / 1000) * 1000;

/** A stored text that is no list is left as it is. */
function append(key: string, record: object, most: number): void {
  const earlier = storedRecords(key);
  if (earlier) localStore.setItem(key, JSON.stringify([...earlier, record].slice(-most)));
}

export function saveGoldGame(game: Omit<GoldRecord, 'gamename' | 'date'>): void {
  const gamename = RoomData.getRoomInfo().info?.[game.gameid]?.name ?? '';
  append(goldRecordsKey(), { ...game, gamename, date: recordDate() }, MOST_GOLD_RECORDS);
}

/** What a room's record takes from its first saved game, and keeps. */
type Heading = Pick<BoxRoomRecord, 'recordID' | 'roomid' | 'name' | 'numid' | 'areaid' | 'basescore'>;

export interface RoomGame {
  /** Where the room's record grows until its last game. */
  tempKey: string;
  heading: Heading;
  /** What tells one room from another. */
  knownBy: 'recordID' | 'roomid';
  /** All games so far, this one last. Players can change seats between them. */
  games: { numid: readonly number[]; score: readonly number[] }[];
  maxRound: number;
  isLast: boolean;
  file: Replay;
}

function newRoomRecord(heading: Heading): BoxRoomRecord {
  const gamename = RoomData.getRoomInfo().Friend?.[RoomData.getBoxRoomIndex() ?? '']?.name ?? '';
  const gameid = RoomData.getCurGameId();
  return { ...heading, gameid, gamename, date: recordDate(), curRound: 0, winLost: [], fpFile: [] };
}

function unfinished({ tempKey, heading, knownBy }: RoomGame): BoxRoomRecord | null {
  const stored = storedRecord(tempKey);
  const isThisRoom = stored?.[knownBy] === heading[knownBy];
  return isThisRoom && Array.isArray(stored?.fpFile) && Array.isArray(stored.numid)
    ? (stored as object as BoxRoomRecord)
    : null;
}

/** Adds a game to its private room's record, which the last one brings into the lobby's list. */
export function saveRoomGame(game: RoomGame): void {
  const { games, maxRound, file } = game;
  const curRound = games.length;
  const stored = unfinished(game);
  if (stored?.fpFile[curRound - 1]?.join() === file.join()) return;

  // The same room can begin another set of games.
  const goesOn = stored && curRound > 1 && stored.curRound <= curRound;
  const record = { ...(goesOn ? stored : newRoomRecord(game.heading)), maxRound, curRound };
  record.winLost = games.map(({ numid, score }) =>
    record.numid.map(player => score[numid.indexOf(player)] ?? 0),
  );
  record.fpFile[curRound - 1] = file;
  storeRecord(game.tempKey, record);
  if (game.isLast) append(boxRoomRecordsKey(), record, MOST_ROOM_RECORDS);
}
