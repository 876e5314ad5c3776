import { LoginData } from '#session/login/index';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';

/** Whether the player still logs in with the password that the upgrade of his old account has given him. */
export function hasGivenPassword(): boolean {
  const { numid, updateAccout: newcustomer, updatePwd: pwd } = UserData;
  if (newcustomer && pwd) {
    const record = { ...upgradeRecord.read(numid), newcustomer, pwd, isOldPacketUpdate: true };
    upgradeRecord.write(numid, record);
  }
  const record = upgradeRecord.read(numid);
  if (!record?.isOldPacketUpdate || !record.pwd) return false;
  return record.pwd === LoginData.getLastLoginInfo().psw;
}
