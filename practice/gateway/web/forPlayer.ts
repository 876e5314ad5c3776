import type { Sent } from '#framework/format/read';
import { SESSION } from '#framework/util/session';
import { BUSY } from '../../serveHttp';
import { answerClaim } from '../claims';
import type { Player } from '../Player';
import type { Page } from './pages';
import { readSignedQuery, type SignedFields } from './signedQuery';

/**
 * The answer for a client that reads it with `R`: `accepted<typeof readGift>({ … })`. Without naming its reader,
 * nothing but a message can be sent.
 */
export const accepted = <R = never>(data?: Sent<R> | null, message = '') => ({ code: 0, data, message });
export const refused = (message: string) => ({ code: 1, message });

/** A payment that could not be saved. */
export const UNSAVED = refused(BUSY);

const bytesIn = (text: string): Buffer => Buffer.from(text.replace(/\W/g, ''), 'hex');

/** The bytes of a session's text. Its encoding only swaps bytes, so a second time brings them back. */
export function sessionIn(text: string): Buffer {
  const bytes = bytesIn(text);
  return bytes.length === 16 ? bytesIn(SESSION.sessionEncode(bytes)) : bytes;
}

/** Nothing leaves the request to the next feature at this address. */
type PlayerAnswer = (player: Player, fields: SignedFields, session: Uint8Array) => object | undefined;

const pageWith =
  (fieldsIn: (query: URLSearchParams) => SignedFields | undefined) =>
  (answer: PlayerAnswer): Page =>
  (query, { players }) => {
    const fields = fieldsIn(query);
    const session = sessionIn(String(fields?.ssid));
    const player = players.withSession(session);
    if (!fields || !player) return refused('登录信息已失效');
    return answerClaim(player, fields.reqid, () => answer(player, fields, session));
  };

/** A page for a player who proves who he is with the session in his signed query. */
export const forPlayer = pageWith(query => readSignedQuery(query, 'param'));

/** The same at the services that expect that query as "args". */
export const forPlayerByArgs = pageWith(query => readSignedQuery(query, 'args'));

/** The same for plain fields, in the address or in a form. */
export const forSession = pageWith(query => Object.fromEntries(query));
