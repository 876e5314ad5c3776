import { deployment } from '#framework/config/deployment';
import { isUnanswered } from '#framework/http/net';
import { isLinked } from './links/askOnEachLink';
import { keepAsking } from './links/keepAsking';
import { LoginManager } from './login/LoginManager';
import { closeClaim, noteTold, openClaim } from './openClaims';
import { inThisVisit, visitState } from './visit';

/** Milliseconds in which a second tap belongs to the first. It would close at once what a fast answer opens. */
const DOUBLE_TAP = 400;
/** Milliseconds until a claim whose answer is lost comes again; each further time it is twice as long. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;
/** Milliseconds for a popup to come up and be seen. Whoever leaves earlier is told once more the next time. */
const TO_BE_SEEN = 1000;

/** Where no service would know it again. */
export const NO_ANSWER = '没有收到结果，请稍后查看';

interface Heard {
  code: number;
  message?: string;
  /** Nobody asks any more. If it was done all the same, the lobby says so, or else he would pay again. */
  isGivenUp?: boolean;
}

interface Claim {
  reqid: string;
  answer(reply: Heard): unknown;
  /** Whether the player was shown the answer; nothing until it has come. */
  isShown?: boolean;
  /** Run when the answer has come. */
  after: ((isShown: boolean) => void)[];
}

/** Those of this visit. */
const made = visitState(() => ({ claims: new Map<string, Claim>(), open: new Map<string, Claim>() }));

/** His link is lost: by now he may be logged in elsewhere, and have claimed the same there. */
const isAway = (): boolean => !!LoginManager.getInstance().loginComp && !isLinked();

/**
 * Sends what gives the player something or takes it, until the answer comes. The services know a claim that comes again
 * by its `reqid`, and answer as before. Whoever claims the same meanwhile, as after a double tap or on a screen that was
 * opened again, gets the answer in place of the first. He says false when there is nobody any more to show it, and gives
 * a promise when he will show it later.
 */
export function claim<Reply extends Heard>(
  what: string,
  send: (reqid: string, heard: (reply: Reply) => void) => void,
  answer: (reply: Reply) => unknown,
): void {
  const answerLatest = answer as Claim['answer'];
  const open = made.open.get(what);
  if (open) return void (open.answer = answerLatest);

  const own: Claim = { reqid: openClaim(what), answer: answerLatest, after: [] };
  made.claims.set(own.reqid, own);
  made.open.set(what, own);
  let pause = FIRST_PAUSE;
  const since = performance.now();
  const ask = inThisVisit(() => send(own.reqid, hear));
  const askAgain = inThisVisit(() => void (isAway() ? setTimeout(askAgain, FIRST_PAUSE) : ask()));
  const hear = inThisVisit((reply: Reply) => {
    const tooSoon = since + DOUBLE_TAP - performance.now();
    if (tooSoon > 0) return void setTimeout(hear, tooSoon, reply);
    const isLost = isUnanswered(reply);
    if (isLost && !reply.isGivenUp && deployment.answersAgain) {
      setTimeout(askAgain, pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE);
      return;
    }
    if (made.open.get(what) === own) made.open.delete(what);
    let shown: unknown;
    // What is asked now shows what he has got.
    keepAsking({ isValid: true }, () => {
      shown = own.answer(isLost ? { ...reply, message: NO_ANSWER } : reply);
    });
    if (reply.isGivenUp) end(false);
    else if (shown instanceof Promise) shown.then(inThisVisit(end));
    else end(shown);
  });
  const end = (shown?: unknown) => {
    closeClaim(own.reqid);
    if (shown === false) settle(false);
    else setTimeout(inThisVisit(settle), TO_BE_SEEN, true);
  };
  const settle = (isShown: boolean) => {
    own.isShown = isShown;
    if (isShown) noteTold(own.reqid);
    for (const then of own.after) then(isShown);
  };
  ask();
}

/** Calls back when a claim has its answer. Where nobody has made it in this visit, nothing was shown. */
export function afterClaim(reqid: string, then: (isShown: boolean) => void): void {
  const own = made.claims.get(reqid);
  if (own && own.isShown === undefined) own.after.push(then);
  else then(!!own?.isShown);
}
