import { localStore } from '#engine';
import { storedRecord, storeRecord } from '#framework/util/jsonRecord';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  type Replay,
  readRecords,
  storedRecords,
} from '#session/rooms/gameRecords';
import { RoomData } from '#session/rooms/index';
import { showNotice } from '../boxes';

const MOST_GOLD_RECORDS = 50;
/** Characters, of the five million for which a browser's store has room. */
const MOST_ROOM_TEXT = 2_000_000;

/** In milliseconds, but whole seconds. */
export const recordDate = (): number => Math.floor(Date.now() / 1000) * 1000;

/** A stored text that is no list is left as it is. */
function append<R>(key: string, record: R, shorten: (records: R[]) => R[]): void {
  const earlier = storedRecords<R>(key);
  if (earlier) localStore.setItem(key, JSON.stringify(shorten([...earlier, record])));
}

/** Where they take too much room, the oldest lose their replays, and all keep their scores. */
function withoutOldReplays(records: readonly BoxRoomRecord[]): BoxRoomRecord[] {
  let length = 0;
  const keepWithin = (record: BoxRoomRecord) => {
    length += JSON.stringify(record).length;
    return length > MOST_ROOM_TEXT ? { ...record, fpFile: [] } : record;
  };
  return [...records].reverse().map(keepWithin).reverse();
}

/** A player who comes back is sent the last game again. If it has ended without him, he is told how. */
export function saveGoldGame(game: Omit<GoldRecord, 'gamename' | 'date'>, hasSeenEnd = true): void {
  if (readRecords<GoldRecord>(goldRecordsKey()).at(-1)?.fpFile?.join() === game.fpFile.join()) return;
  const gamename = RoomData.getRoomInfo().info?.[game.gameid]?.name ?? '';
  const record: GoldRecord = { ...game, gamename, date: recordDate() };
  append(goldRecordsKey(), record, records => records.slice(-MOST_GOLD_RECORDS));
  if (!hasSeenEnd) showNotice(`上一局已结束，您的输赢：${game.winLost}金币，可在战绩中查看录像。`);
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
  /** Of this game. A room that is dismissed ends with one that is over already, and sends none. */
  file?: Replay;
}

function newRoomRecord(heading: Heading): BoxRoomRecord {
  const gamename = RoomData.getRoomInfo().Friend?.[RoomData.getBoxRoomIndex() ?? '']?.name ?? '';
  const gameid = RoomData.getCurGameId();
  return { ...heading, gameid, gamename, date: recordDate(), curRound: 0, winLost: [], fpFile: [] };
}

const rowsFor = ({ games }: RoomGame, players: readonly number[]): number[][] =>
  games.map(({ numid, score }) => players.map(player => score[numid.indexOf(player)] ?? 0));

/** The record that the game goes on with. The same room can begin another set of games, also while the player is away. */
function unfinishedRoom(game: RoomGame): BoxRoomRecord | null {
  const { tempKey, heading, knownBy } = game;
  const stored = storedRecord(tempKey) as Partial<BoxRoomRecord> | null;
  const isSameRoom = stored?.[knownBy] === heading[knownBy] && `${stored?.numid}` === `${heading.numid}`;
  const isSameSet = `${stored?.winLost}` === `${rowsFor(game, heading.numid).slice(0, stored?.curRound)}`;
  return isSameRoom && isSameSet && Array.isArray(stored?.fpFile) ? (stored as BoxRoomRecord) : null;
}

/** Adds a game to its private room's record, which the last one brings into the lobby's list. */
export function saveRoomGame(game: RoomGame): void {
  const { tempKey, heading, games, maxRound, file } = game;
  const curRound = games.length;
  const stored = unfinishedRoom(game);
  const isCounted = stored?.curRound === curRound && stored.maxRound === maxRound;
  const saved = stored?.fpFile[curRound - 1];
  if (file ? saved?.join() === file.join() : isCounted) return;

  const goesOn = stored && (curRound > 1 || !file);
  const record = { ...(goesOn ? stored : newRoomRecord(heading)), maxRound, curRound };
  record.winLost = rowsFor(game, record.numid);
  if (file) record.fpFile[curRound - 1] = file;
  storeRecord(tempKey, record);
  // A player who comes back hears of the room's end before he gets its last replay.
  const isListed = isCounted && !saved;
  const shorten = (records: BoxRoomRecord[]) =>
    withoutOldReplays(isListed ? [...records.slice(0, -2), record] : records);
  if (game.isLast) append(boxRoomRecordsKey(), record, shorten);
}
