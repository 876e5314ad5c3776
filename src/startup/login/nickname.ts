import { md5 } from '@noble/hashes/legacy.js';
import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { urlEncode } from '#framework/http/urls';
import { Bytes2Str } from '#framework/util/byteTexts';
import { UserData } from '#session/login/index';

const readAnswer = read.record({ code: read.code });

/**
 * Gives the player the name that he has in WeChat. When it fails, the next login tries again. Session and signature
 * travel in the query: the address must reach no log.
 */
export function reqChangeUserNickName(nickname: string): void {
  const { userInfo } = deployment;
  if (!userInfo.address) return;
  const ssid = `{${UserData.ssid}}`;
  const ip = UserData.ip || '0.0.0.0';
  const signed = `clientIp=${ip}nick=${nickname}ssid=${ssid}${userInfo.key}`;
  const signature = Bytes2Str(md5(new TextEncoder().encode(signed)));
  const query = `ssid=${ssid}&clientIp=${urlEncode(ip)}&nick=${urlEncode(nickname)}&signature=${signature}`;
  Net.ajax.get(`${userInfo.address}/uInfo/ChangeNick.ashx?${query}`, null, (error, answer) => {
    if (error || readAnswer(answer).code !== 0) return;
    UserData.nickname = nickname;
    UserData.wx_authorize = false;
  });
}
