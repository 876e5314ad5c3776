import { tellLinkLost } from '../login/GatewayLink';
import { LoginManager } from '../login/LoginManager';
import { askOnEachLink, isLinked, type Question } from './askOnEachLink';

/** A question that must have an answer. `isOver` is asked every second. */
interface UrgentQuestion<Answer extends unknown[]> extends Question<Answer> {
  /** Seconds from one time to the next while no answer comes; 5. */
  every?: number;
  /** Seconds without an answer after which the player is told; 30. A table may be silent for ever. */
  patience?: number;
}

/**
 * Asks on each link, and again while no answer comes. When none comes although there is a link, or when no link will
 * come, the player is told as after the last failed reconnect. Gives the way to stop.
 */
export function insist<Answer extends unknown[]>(question: UrgentQuestion<Answer>): () => void {
  const { every = 5, patience = 30 } = question;
  let silence = 0;
  let askAgain = () => {};

  const { isOpen, stop } = askOnEachLink<Answer>({
    ...question,
    ask(heard) {
      silence = 0;
      askAgain = () => question.ask(heard);
      askAgain();
    },
  });
  const clock = setInterval(() => {
    if (!isOpen()) return clearInterval(clock);
    if (!isLinked()) return;
    silence++;
    if (silence === patience) tellLinkLost();
    else if (silence % every === 0) askAgain();
  }, 1000);
  if (!isLinked() && LoginManager.getInstance().isCutOff) tellLinkLost();
  return stop;
}
