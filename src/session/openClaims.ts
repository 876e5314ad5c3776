import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { randomId } from '#framework/util/randomId';
import { UserData } from './userData';

/** Where the device keeps the numbers of claims that nobody has answered yet, over a reload and a logout. */
const KEPT = 'claims';
/** So many ms later he wants it again, and no longer the answer. */
const LONGEST_WAIT = 600_000;

/** By a digest of what is claimed, which can be a player's address. */
const readKept = read.record({
  open: read.table(read.record({ reqid: read.text, time: read.number })),
});

const kept = () => readKept(readLocalDataByNumid(UserData.numid, KEPT)).open;
const keep = (open: ReturnType<typeof kept>): void => saveLocalDataByNumid(UserData.numid, KEPT, { open });

const digestOf = (what: string): string => bytesToHex(md5(utf8ToBytes(what)));

/** The number under which this was claimed in the last visit, if no answer has come since, or else a new one. */
export function openClaim(what: string): string {
  const open = kept();
  const name = digestOf(what);
  const known = open[name];
  if (known && Date.now() - known.time < LONGEST_WAIT) return known.reqid;
  const reqid = randomId();
  keep({ ...open, [name]: { reqid, time: Date.now() } });
  return reqid;
}

/** The player knows what has become of it. */
export function endClaim(reqid: string): void {
  const open = Object.entries(kept()).filter(([, one]) => one?.reqid !== reqid);
  keep(Object.fromEntries(open));
}
