import { strToObj } from '#framework/format/requestText';

/** A script's reply, cut at every "|": its name, its payload, and what nobody reads. */
export type ScriptReply = string[];

type Reader = (payload: string) => any;

/** The members of a JSON object without its braces. */
export const members: Reader = strToObj;

/** Such as flag=0,"count=3 */
export const pairs: Reader = payload => JSON.parse(`{"${payload.replaceAll('=', '":')}}`);

/** What a reply says. Of one that can't be read only the name is logged, and nothing comes back. */
export function readPayload([name, payload]: ScriptReply, read: Reader = JSON.parse): any {
  try {
    return read(payload);
  } catch {
    console.error('unreadable script reply:', name);
    return undefined;
  }
}
