import * as read from '#framework/format/read';
import { base64decode } from '#framework/util/base64';
import { recordIn } from '#framework/util/jsonRecord';
import { LoginType, UserType } from '#session/login/index';
import type { UpgradeRecord } from '../account/upgradeRecord';

/** A player whom an older package of the app hands over to this one. */
interface HandOver {
  numid: number | string;
  record: UpgradeRecord;
  loginType: LoginType;
  userType: UserType;
  login: { account: string; psw: string };
}

/**
 * Reads what an older package has left on the clipboard: Base64 of a JSON record with the player's account and its
 * password, or with his number and the digest of his session. Null for any other text.
 */
export function readHandOver(text: string): HandOver | null {
  const given = recordIn(base64decode(text));
  if (!given) return null;
  const { isOldPacketUpdate, newcustomer, pwd, isOldPacketUpdateNew, ssidmd5 } = given;
  const [newnumid, numid] = [given.newnumid, given.numid].map(read.id);
  const addTime = Date.now();
  if (isOldPacketUpdate && newnumid) {
    const login = { account: String(newcustomer), psw: String(pwd) };
    const record = { ...given, addTime };
    return { numid: newnumid, record, login, loginType: LoginType.account, userType: UserType.userid };
  }
  if (!isOldPacketUpdateNew || !numid) return null;
  const login = { account: String(numid), psw: String(ssidmd5) };
  const record = { ...given, isOldPacketUpdate: true, newnumid: numid, addTime };
  return { numid, record, login, loginType: LoginType.sessionMD5, userType: UserType.sessionMD5 };
}
