import { credentials } from '#engine';
import { recordIn } from '#framework/util/jsonRecord';

/** What is known of an account that came from an older package. Unknown fields are kept as they are. */
export interface UpgradeRecord {
  newnumid?: number | string;
  /** Name of the new account. */
  newcustomer?: string;
  pwd?: string;
  /** The account still has the password that the upgrade gave it. */
  isOldPacketUpdate?: boolean;
  /** When the record was made, in ms. */
  addTime?: number;
  [field: string]: unknown;
}

const keyOf = (numid: number | string): string => `OLDPACKETUPDATE${numid}`;

/** One record a player number. It can hold a password or a session, so it never lies in the clear. */
export const upgradeRecord = {
  /** Exactly what was written; empty without a record. */
  text: (numid: number | string): string => credentials.getItem(keyOf(numid)) ?? '',

  /** Null without a record, and for one that is no JSON object. */
  read(numid: number | string): UpgradeRecord | null {
    return recordIn(this.text(numid));
  },

  write(numid: number | string, record: UpgradeRecord): void {
    credentials.setItem(keyOf(numid), JSON.stringify(record));
  },
};
