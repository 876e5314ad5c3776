import { connect } from '#net/connection/Connect';
import { atEachLogin } from '../login/atEachLogin';
import { tellLinkLost } from '../login/GatewayLink';
import { LoginManager } from '../login/LoginManager';
import { visitState } from '../visit';

/** A question that must have an answer. It may be asked twice, so it is no place for claims and purchases. */
export interface Question<Answer extends unknown[]> {
  /** Sends it; `heard` takes the answer. */
  ask(heard: (...answer: Answer) => void): void;
  /** Called once, with the first answer. */
  answer?(...answer: Answer): void;
  /** Nobody waits for it any more: the view has gone, or the answer came another way. Looked at every second. */
  isOver?(): boolean;
  /** Seconds from one time to the next while no answer comes; 5. */
  every?: number;
  /** Seconds without an answer after which a link counts as useless; 30. A table may be silent for ever. */
  patience?: number;
}

const open = visitState(() => ({
  /** How each open question begins on a new link. */
  questions: new Set<() => void>(),
  /** A link has been replaced because it answered nothing, and no answer has come since. */
  isDoubted: false,
}));

atEachLogin.add(() => {
  for (const begin of [...open.questions]) begin();
});

const isLinked = (): boolean => !!connect.socket?.isLoggedIn;

/** It can be dead without anybody's knowing, as after a tunnel. */
function replaceLink(): void {
  open.isDoubted = true;
  connect.socket?.close();
}

/**
 * Asks as soon as there is a link to the lobby's server, and on each new one, until the answer comes or the player
 * goes. Only time with a living link counts. When it has been useless, or no link will come, the player is told as
 * after the last failed reconnect. Gives the way to stop.
 */
export function insist<Answer extends unknown[]>(question: Question<Answer>): () => void {
  const { ask, answer, isOver, every = 5, patience = 30 } = question;
  let silence = 0;

  const stop = () => {
    clearInterval(clock);
    open.questions.delete(begin);
  };
  const isOpen = () => {
    if (open.questions.has(begin) && !isOver?.()) return true;
    stop();
    return false;
  };
  const heard = (...reply: Answer) => {
    if (!isOpen()) return;
    stop();
    open.isDoubted = false;
    answer?.(...reply);
  };
  const begin = () => {
    silence = 0;
    if (isOpen()) ask(heard);
  };
  const tick = () => {
    if (!isOpen() || !isLinked()) return;
    silence++;
    if (silence === patience) tellLinkLost();
    else if (silence === patience / 2 && !open.isDoubted) replaceLink();
    else if (silence % every === 0) ask(heard);
  };

  const clock = setInterval(tick, 1000);
  open.questions.add(begin);
  if (isLinked()) begin();
  else if (LoginManager.getInstance().isCutOff) tellLinkLost();
  return stop;
}
