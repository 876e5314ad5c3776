import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { Util } from '#framework/util';

export const readNewAccount = read.record({ uid: read.text });

/** The service's answer, or the HTTP client's record of a failure, which has neither of the texts. */
const readReply = read.partial({
  /** 0 for a new account. */
  code: read.code,
  data: readNewAccount,
  message: read.text,
  msg: read.text,
});
export type RegisterReply = read.Read<typeof readReply>;

export const upgradeAccountController = {
  /** Makes a new account in place of an old one, which the session of its refused login stands for. */
  registerNewAccount(
    session: string,
    oldNumber: number | string | undefined,
    account: string,
    password: string,
    callback: (reply?: RegisterReply) => void,
  ): void {
    const order = {
      skssid: session,
      sknumid: oldNumber,
      username: Util.URL.urlEncode(account),
      password,
      gameid: GameConfig.lobbyid,
      hardware: analyticsController.deviceID,
      channelid: GameConfig.channelid,
    };
    const url = `${deployment.accounts}/shuangkou/registernewaccount`;
    Net.ajax.postByAllUrl(url, Util.URL.signUrl(order, 1, 'param'), (_, reply) =>
      callback(reply ? readReply(reply) : undefined),
    );
  },
};
