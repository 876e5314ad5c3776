import { LoginData, UserData, UserType } from '#session/login/index';
import { type OldAccount, oldAccountIn } from '../account/upgrade';
import { upgradeRecord } from '../account/upgradeRecord';

/** The account into which the gateway has turned an old one, at a login with a digest. */
export type NewAccount = OldAccount & { userid: string; pwd: string };

/** Null unless the login's `ext` names the account and its password. */
export function newAccountIn(ext: string): NewAccount | null {
  const account = oldAccountIn(ext) as Partial<NewAccount> | null;
  return account?.userid && account.pwd ? (account as NewAccount) : null;
}

/** The record of the hand-over goes on with the new account, under both player numbers. */
export function keepInRecord({ userid, pwd, sk_numid }: NewAccount): void {
  const { numid } = UserData;
  const record = sk_numid && upgradeRecord.read(sk_numid);
  if (!record || !numid) return;
  const renewed = { ...record, newnumid: numid, newcustomer: userid, pwd };
  upgradeRecord.write(numid, renewed);
  upgradeRecord.write(sk_numid, renewed);
}

/** The next login is one with the new account. */
export function keepForNextLogin({ userid, pwd }: NewAccount): void {
  const { sessionid, numid } = LoginData.getLastLoginInfo();
  LoginData.setLastLoginInfo(UserType.userid, userid, pwd, sessionid, numid);
}
