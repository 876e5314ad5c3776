import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { randomId } from '#framework/util/randomId';
import { UserData } from './userData';

/** Where the device keeps the numbers of claims and orders, over a reload and a logout. */
const KEPT = 'claims';
/** So many ms later he wants it again, and no longer the answer. */
const LONGEST_WAIT = 600_000;
const MOST_TOLD = 50;

const readKept = read.record({
  /** Those without an answer, by a digest of what is claimed: it can be a player's address. */
  open: read.table(read.record({ reqid: read.text, time: read.number })),
  /** Those of which the player has seen what they bring, the latest last. The servers may tell it again. */
  told: read.list(read.text),
});
type Kept = read.Read<typeof readKept>;

const kept = (): Kept => readKept(readLocalDataByNumid(UserData.numid, KEPT));
const keep = (changes: Partial<Kept>): void => saveLocalDataByNumid(UserData.numid, KEPT, changes);

const digestOf = (what: string): string => bytesToHex(md5(utf8ToBytes(what)));

/** The number under which this was claimed in the last visit, if no word of it has come since, or else a new one. */
export function openClaim(what: string): string {
  const { open } = kept();
  const name = digestOf(what);
  const known = open[name];
  if (known && Date.now() - known.time < LONGEST_WAIT) return known.reqid;
  const reqid = randomId();
  keep({ open: { ...open, [name]: { reqid, time: Date.now() } } });
  return reqid;
}

export function closeClaim(reqid: string): void {
  const open = Object.entries(kept().open).filter(([, one]) => one?.reqid !== reqid);
  keep({ open: Object.fromEntries(open) });
}

export const noteTold = (number: string): void => keep({ told: [...kept().told, number].slice(-MOST_TOLD) });

export const wasTold = (number: string): boolean => kept().told.includes(number);
