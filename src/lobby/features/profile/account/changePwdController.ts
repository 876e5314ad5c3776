import { hostOf } from '#framework/config/serviceHost';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { signUrl } from '#framework/util/signedQuery';
import { sessionText } from '#lobby/base/requests/activityClient';
import { type Reply, replyWith, telling } from '#lobby/base/requests/answers';
import { LoginData } from '#session/login/index';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';

export const isChanged = ({ code, data }: Reply): boolean => code === 0 && !!data;

/** The answer may come after a logout: then the remembered login can be somebody else's. */
function keepPassword(numid: number, pwd: string): void {
  const record = upgradeRecord.read(numid);
  upgradeRecord.write(numid, { ...record, pwd, isOldPacketUpdate: false, isAuthSvrMessage: true });
  const last = LoginData.getLastLoginInfo();
  if (Number(last.numid) === numid)
    LoginData.setLastLoginInfo(last.type, last.account, pwd, last.sessionid, last.numid);
  // Or the top panel would write the record anew, with the issued password.
  if (Number(UserData.numid) === numid) UserData.updateAccout = UserData.updatePwd = undefined;
}

class ChangePwdController extends ControllerChannel<{ changePwdByOldPwd: [data: unknown] }> {
  readonly className = 'changePwdController';

  /** The stored passwords follow the service's, whether or not a screen still waits, and also after a logout. */
  changePwdByOldPwd(done: ((reply: Reply) => void) | undefined, oldpwd: string, newpwd: string): void {
    const numid = Number(UserData.numId);
    const fields = { ssid: sessionText(), numid, oldpwd, newpwd };
    const tell = (reply: Reply) => {
      if (isChanged(reply)) keepPassword(numid, newpwd);
      this.HandleMsg('changePwdByOldPwd', reply.data);
    };
    const take = telling(tell, done);
    // An `ActivityClient` would drop an answer that comes after the logout.
    const url = `${hostOf('operations')}/user/resetpwdbyoldpwd`;
    Net.ajax.postByAllUrl(url, signUrl(fields, 1, 'param'), (_, reply) => take(replyWith(read.later)(reply)));
  }
}

export const changePwdController = new ChangePwdController();
