import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Net, type NetCallback } from '#framework/http/net';
import { urlEncode } from '#framework/http/urls';
import { signUrl } from '#framework/util/signedQuery';
import { ClientType } from '../login/codes';
import { UserData } from '../userData';

/**
 * The session, the name and the identity number travel in the query: an address made here must reach no log.
 */
const address = (operation: string, fields: object): string => {
  const player = { ssid: `{${UserData.ssid}}`, numid: UserData.numId };
  return `${deployment.realName}/user/${operation}?${signUrl({ ...player, ...fields }, 1, 'param')}`;
};

/** Reads the player's registration. */
export function fetchRegistration(callback: NetCallback): void {
  Net.ajax.get(address('getrealname', {}), null, callback);
}

/** Registers the player. The service answers with a `code`, 0 for success, and a `message` for him. */
export function register(idcard: string, name: string, source: unknown, callback: NetCallback): void {
  const fields = {
    idcard,
    realname: urlEncode(name),
    clienttype: ClientType.mobile,
    channelid: GameConfig.channelid,
    source,
    forever: '1',
  };
  Net.ajax.postByAllUrl(address('setrealname', fields), '', callback);
}
