import { beginningComponent } from '#engine/lifecycle';
import { connect } from '#net/connection/Connect';
import type { ReplyCallback } from '#net/connection/requests';
import type { Message } from '#net/messages/Message';
import { inThisVisit } from '../visit';
import { askOnEachLink, goesOutOnEachLink } from './askOnEachLink';

export interface Asker {
  isValid: boolean;
}

let asker: Asker | undefined;
export const presentAsker = (): Asker | undefined => asker;

/**
 * The services' questions that `ask` sends go out again until they are answered or the asker has gone: an entry that
 * one of them shows would be missing without a word. Their callers hear of no lost one. It is no place for claims.
 */
export function keepAsking(who: Asker, ask: () => void): void {
  const outer = asker;
  asker = who;
  try {
    ask();
  } finally {
    asker = outer;
  }
}

/**
 * Asks the lobby's server. What a view asks as it begins, it needs: when the link is lost with the question, that is
 * asked again on the next one.
 */
export function askServer(question: Message, answer: ReplyCallback): void {
  const who = asker ?? beginningComponent();
  const take = inThisVisit(answer);
  if (!who || goesOutOnEachLink()) return connect.send(question, take);
  askOnEachLink({
    ask: heard => connect.send(question, heard),
    answer: take,
    isOver: () => !who.isValid,
  });
}
