import { localStore } from '#engine';
import { UserData } from '../userData';

/** The bytes of a recorded game. */
export type Replay = number[];

/** A game at a table for gold. The tables keep the newest 50 on the device. */
export interface GoldRecord {
  gameid: number;
  gamename?: string;
  basescore?: number;
  /** The player's own result. */
  winLost?: number;
  /** In milliseconds. */
  date: number;
  fpFile: Replay;
}

/** All games at a private table. Lists go by player, in the same order everywhere. */
export interface BoxRoomRecord {
  gameid: number;
  gamename?: string;
  /** In milliseconds, of the first game's end. */
  date: number;
  roomid: string;
  /** The server's number of a card room; of a mahjong room the same as `date`. */
  recordID?: number;
  basescore?: number;
  maxRound?: number;
  /** How many games were played. */
  curRound: number;
  name: string[];
  numid: number[];
  areaid?: number[];
  /** Scores by game. */
  winLost: number[][];
  /** By game; some can be missing. */
  fpFile: (Replay | null | undefined)[];
  /** Its place in the list that shows it, 1 for the newest. It is never stored. */
  index?: number;
}

export const goldRecordsKey = (): string => `Record${UserData.numid}`;
export const boxRoomRecordsKey = (): string => `BoxRoomRecord${UserData.numid}`;

/** The list that the device keeps under a key, the oldest record first; null where the stored text is no list. */
export function storedRecords<R>(key: string): R[] | null {
  try {
    const records = JSON.parse(localStore.getItem(key) || '[]');
    return Array.isArray(records) ? records : null;
  } catch {
    return null;
  }
}

/** For showing them: what is no list counts as none. */
export const readRecords = <R>(key: string): R[] => storedRecords<R>(key) ?? [];

/** A record from elsewhere, or an error. One that lacks these two would break every list that shows it. */
export function parseGoldRecord(text: string): GoldRecord {
  const record = JSON.parse(text);
  if (!record?.gameid || !Array.isArray(record.fpFile)) throw new Error('this is no recorded game');
  return record;
}
