import { pfbm } from '#framework/ui/pfbm';
import { recordIn } from '#framework/util/jsonRecord';

/** What a refused login's `ext` tells of the account. */
export interface OldAccount {
  /** Its player number. */
  sk_numid?: number | string;
  /** The login that took its place, see `boundNotices` in the dialog; 0 or nothing for none. */
  usertype?: number;
  /** Name of the account that took its place. */
  userid?: string;
  mobile?: string;
}

/** An account that can't be upgraded any more, because it already belongs to another login. */
export const BoundTo = { account: -1, thirdLogin: -2 } as const;
export type BoundTo = (typeof BoundTo)[keyof typeof BoundTo];

/** Null for a text that is no such record. */
export const oldAccountIn = (ext: string): OldAccount | null => recordIn(ext);

/**
 * Opens the upgrade dialog with the `ext` of a refused login. It upgrades with the session text of that login, or
 * tells to which login the account belongs now. `account` is the name that the player has typed.
 */
export function openUpgrade(ext: string, session: string | BoundTo, account?: string): void {
  pfbm.async().ui('resetAccountLayer').show().callFun('onInitAccountData', ext, session, account).autoTop();
}
