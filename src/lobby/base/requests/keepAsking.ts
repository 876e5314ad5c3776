import { isUnanswered } from '#framework/http/net';
import { inThisVisit } from '#session/visit';
import type { Reply } from './answers';

/** Milliseconds until a lost question goes out again; each further time it is twice as long. */
const FIRST_WAIT = 5000;

interface Asker {
  isValid: boolean;
}

let persistent: Asker | undefined;

/**
 * The services' questions that `ask` sends go out again until they are answered or the asker has gone: an entry that
 * one of them shows would be missing without a word. Their callers hear of no lost one. It is no place for claims.
 */
export function keepAsking(asker: Asker, ask: () => void): void {
  const outer = persistent;
  persistent = asker;
  try {
    ask();
  } finally {
    persistent = outer;
  }
}

/** Sends a question, as often as its asker wants. */
export function sendQuestion<R extends Reply>(
  send: (answer: (reply: R) => void) => void,
  answer: (reply: R) => void,
): void {
  const asker = persistent;
  let wait = FIRST_WAIT;
  const ask = inThisVisit(() => {
    send(reply => {
      if (!asker || !isUnanswered(reply)) return answer(reply);
      setTimeout(() => asker.isValid && ask(), wait);
      wait *= 2;
    });
  });
  ask();
}
