import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { UserInfoResult } from '#platform/weChat/runtime';
import { WXAuthType } from './codes';
import { ServerConfig } from './serverConfig';

type Partner = Record<'appid' | 'package_id' | 'platform_id' | 'channel', number | string>;

/**
 * WeChat's login code in the form that the gateway takes: signed with the partner client key, and with the player's
 * profile if he has given it.
 */
export function makeCode(
  authType: WXAuthType,
  { appid, package_id, platform_id, channel }: Partner,
  wechatCode: string,
  profile: UserInfoResult = {},
): string {
  const body = authType === WXAuthType.auth ? makeAuthCode(wechatCode, profile) : makeNoAuthCode(wechatCode);
  const text = `V2&${appid}&${package_id}&${platform_id}&${channel}&${body}`;
  return `${text}&${bytesToHex(md5(utf8ToBytes(text + ServerConfig.ST_DEV.vkr.clientkey)))}`;
}

const makeNoAuthCode = (code: string): string => `{"session":"${code}","v":2}`;

/** The gateway expects a backslash before each quote of the profile and nothing else escaped. */
const makeAuthCode = (code: string, { rawData = '', signature = '' }: UserInfoResult): string =>
  `{"session":"${code}","raw":"${rawData.replaceAll('"', '\\"')}","signature":"${signature}"}`;
