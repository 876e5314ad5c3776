import * as read from '#framework/format/read';

/** What an activity's service answers. Any code but 0 means that there is nothing to show. */
export interface Reply<T = unknown> {
  code: number;
  data?: T;
  message?: string;
  /** Why no answer has come. */
  describe?: string;
}

export type OnReply<T = unknown> = (code: number, data?: T, reply?: Reply<T>) => unknown;

/** Tells of a success before the caller gets the reply, which he does in any case. */
export const telling =
  <T>(tell: (reply: Reply<T>) => void, answer?: (reply: Reply<T>) => unknown) =>
  (reply: Reply<T>): unknown => {
    if (reply.code === 0) tell(reply);
    return answer?.(reply);
  };

/** For a caller who takes a reply in its parts. */
export const inParts =
  <T>(answer?: OnReply<T>) =>
  (reply: Reply<T>): unknown =>
    answer?.(reply.code, reply.data, reply);

const words = read.optional(read.text);

/** Some services call their message `msg`. */
export const replyWith =
  <T>(data: read.Reader<T>): read.Reader<Reply<T>> =>
  value => {
    const readReply = read.record({
      // With -1 some services say their last word.
      code: read.numberOr(1),
      data: read.optional(data),
      message: words,
      msg: words,
      describe: words,
    });
    // Some refusals are a bare text.
    const { message, msg, ...reply } = readReply(typeof value === 'string' ? { message: value } : value);
    return { ...reply, message: message || (msg ?? message) };
  };
