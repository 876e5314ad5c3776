import type { Message } from '../messages/Message';
import { ImProtocol } from '../services/ImProtocol';
import { PlayerPlaceProtocol } from '../services/PlayerPlaceProtocol';
import { ToolProtocol } from '../services/ToolProtocol';

export type ReplyCallback = (reply: any) => void;

/**
 * Which class answers a request, where pushed messages too can carry a number that is waited for. The reply to any
 * other request is known by the number alone.
 */
const ANSWERS = new Map<Function, Function>([
  [ToolProtocol.ReqAwardInfo, ToolProtocol.RespAwardInfo],
  [ToolProtocol.ReqCurrencyInfo, ToolProtocol.RespCurrencyInfo],
  [ToolProtocol.ReqPlayerCnt, ToolProtocol.RespPlayerCnt],
  [ToolProtocol.ReqPlayerHeadData, ToolProtocol.RespPlayerHeadData],
  [PlayerPlaceProtocol.ReqPlayerPlace, PlayerPlaceProtocol.RespPlayerPlace],
  [ImProtocol.ReqSubscribe, ImProtocol.RespSubScribe],
]);

interface Waiting {
  callback: ReplyCallback;
  target: unknown;
  answer?: Function;
}

/** The requests of one transport that wait for their replies, by the number that a reply brings back. */
export class Requests {
  private last = 0;
  private readonly callbacks = new Map<number, Waiting>();

  /** The next number: 1, 2, 3 … */
  next(): number {
    return ++this.last;
  }

  add(request: Message, callback: ReplyCallback, target: unknown): void {
    this.callbacks.set(request.askid!, { callback, target, answer: ANSWERS.get(request.constructor) });
  }

  /** Hands a reply to the callback that waits for it; false when none does. */
  answer(reply: Message): boolean {
    const waiting = this.callbacks.get(reply.askid!);
    if (!waiting || (waiting.answer && waiting.answer !== reply.constructor)) return false;
    this.callbacks.delete(reply.askid!);
    waiting.callback.call(waiting.target, reply);
    return true;
  }

  /** No reply can come any more. The numbers go on, so that none of an earlier link meets a new request. */
  drop(): void {
    this.callbacks.clear();
  }
}
