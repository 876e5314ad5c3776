import { isUnanswered } from '#framework/http/net';
import { presentAsker } from '#session/links/keepAsking';
import { inThisVisit } from '#session/visit';
import type { Reply } from './answers';

/** Milliseconds until a lost question goes out again; each further time it is twice as long, up to the longest. */
const FIRST_WAIT = 5000;
const LONGEST_WAIT = 120_000;

/** Asks a service's page, as often as its asker wants. */
export function sendQuestion<R extends Reply>(
  send: (answer: (reply: R) => void) => void,
  answer: (reply: R) => void,
): void {
  const asker = presentAsker();
  let wait = FIRST_WAIT;
  const ask = inThisVisit(() => {
    send(reply => {
      if (!asker || !isUnanswered(reply)) return answer(reply);
      setTimeout(() => asker.isValid && ask(), wait);
      wait = Math.min(2 * wait, LONGEST_WAIT);
    });
  });
  ask();
}
