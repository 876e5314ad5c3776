import { connect } from '#net/connection/Connect';
import { atEachLogin } from '../login/atEachLogin';
import { visitState } from '../visit';

/** It may be asked twice, so it is no place for claims and purchases. */
export interface Question<Answer extends unknown[]> {
  /** Sends it; `heard` takes the answer. */
  ask(heard: (...answer: Answer) => void): void;
  /** Called once, with the first answer. */
  answer?(...answer: Answer): void;
  /** Nobody waits for it any more: the view has gone, or the answer came another way. */
  isOver?(): boolean;
}

/** How each open question goes out. */
const open = visitState(() => ({ questions: new Set<() => void>() }));

atEachLogin.add(() => {
  for (const ask of [...open.questions]) ask();
});

let isSending = false;
/** Whatever is sent just now goes out on each link anyway. */
export const goesOutOnEachLink = (): boolean => isSending;

export const isLinked = (): boolean => !!connect.socket?.isLoggedIn;

/** Asks as soon as there is a link to the lobby's server, and on each new one, until the answer comes or the player goes. */
export function askOnEachLink<Answer extends unknown[]>({ ask, answer, isOver }: Question<Answer>) {
  const stop = () => void open.questions.delete(send);
  const isOpen = () => {
    if (open.questions.has(send) && !isOver?.()) return true;
    stop();
    return false;
  };
  const heard = (...reply: Answer) => {
    if (!isOpen()) return;
    stop();
    answer?.(...reply);
  };
  const send = () => {
    if (!isOpen()) return;
    isSending = true;
    try {
      ask(heard);
    } finally {
      isSending = false;
    }
  };

  open.questions.add(send);
  if (isLinked()) send();
  return { stop, isOpen };
}
