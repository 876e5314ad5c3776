import { deployment } from '#framework/config/deployment';
import { Net, type NetCallback } from '#framework/http/net';
import { signUrl } from '#framework/util/signedQuery';

const address = (path: string): string => `${deployment.operations}/${path}`;
const seal = (fields: object): string => signUrl(fields, 1, 'param');

/**
 * Calls of the operations host. It answers with a `code`, 0 for success, and `data` or a `message`. What is sealed can
 * hold the player's session, so it must reach no log.
 */
export const operations = {
  get(path: string, fields: object, callback: NetCallback): void {
    Net.ajax.get(`${address(path)}?${seal(fields)}`, null, callback);
  },

  post(path: string, fields: object, callback: NetCallback): void {
    Net.ajax.postByAllUrl(address(path), seal(fields), callback);
  },
};
