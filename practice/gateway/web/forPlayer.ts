import { SESSION } from '#framework/util/session';
import type { Player } from '../Player';
import type { Page } from './pages';
import { readSignedQuery, type SignedFields } from './signedQuery';

export const refused = (message: string) => ({ code: 1, message });

const bytesIn = (text: string): Buffer => Buffer.from(text.replace(/\W/g, ''), 'hex');

/** The bytes of a session's text. Its encoding only swaps bytes, so a second time brings them back. */
export function sessionIn(text: string): Buffer {
  const bytes = bytesIn(text);
  return bytes.length === 16 ? bytesIn(SESSION.sessionEncode(bytes)) : bytes;
}

/** A page for a player who proves with his session who he is. */
export const forPlayer =
  (answer: (player: Player, fields: SignedFields) => object): Page =>
  (query, { players }) => {
    const fields = readSignedQuery(query, 'param');
    const player = fields && players.withSession(sessionIn(String(fields.ssid)));
    return player ? answer(player, fields) : refused('登录信息已失效');
  };
