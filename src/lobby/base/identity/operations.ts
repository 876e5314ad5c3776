import { deployment } from '#framework/config/deployment';
import type { Reader } from '#framework/format/read';
import { Net } from '#framework/http/net';
import { signUrl } from '#framework/util/signedQuery';
import { type Reply, replyWith } from '../requests/answers';

const address = (path: string): string => `${deployment.operations}/${path}`;
const seal = (fields: object): string => signUrl(fields, 1, 'param');

/**
 * Calls of the operations host. It answers with a `code`, 0 for success, and `data` or a `message`. What is sealed can
 * hold the player's session, so it must reach no log.
 */
export const operations = {
  get<T>(path: string, fields: object, data: Reader<T>, answer: (reply: Reply<T>) => void): void {
    Net.ajax.get(`${address(path)}?${seal(fields)}`, null, (_, reply) => answer(replyWith(data)(reply)));
  },

  post<T>(path: string, fields: object, data: Reader<T>, answer: (reply: Reply<T>) => void): void {
    Net.ajax.postByAllUrl(address(path), seal(fields), (_, reply) => answer(replyWith(data)(reply)));
  },
};
