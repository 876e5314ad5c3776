import * as read from '#framework/format/read';
import { strToObj } from '#framework/format/requestText';

/** A script's reply, cut at every "|": its name, its payload, and what nobody reads. */
export type ScriptReply = string[];

/** How a payload is written. It throws at one that is written otherwise. */
export type Format = (payload: string) => unknown;

/** The members of a JSON object without its braces. */
export const members: Format = strToObj;

/** Such as flag=0,"count=3 */
export const pairs: Format = payload => JSON.parse(`{"${payload.replaceAll('=', '":')}}`);

/** What a reply says, for a reader. Of one that can't be made out only the name is logged, and nothing comes back. */
export function readPayload([name, payload]: ScriptReply, format: Format = JSON.parse): unknown {
  try {
    return format(payload);
  } catch {
    console.error('unreadable script reply:', name);
    return undefined;
  }
}

/** The plainest of replies: a flag, as a rule 0 for success, and perhaps a number. */
export const readFlagged = read.record({ flag: read.code, info: read.maybe(read.number) });
