import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import type { Player } from './Player';
import type { World } from './World';

/** A player on one of his links. */
export interface Caller {
  player: Player;
  link: PracticeLink;
  world: World;
}

type Reply = Message | readonly Message[] | undefined;
type Answer<M> = (message: M, caller: Caller) => Reply;

/** What a service answers to each class of messages. */
export type Answers = readonly (readonly [type: Function, answer: Answer<never>])[];

export const on = <M extends Message>(
  type: new (fields?: never) => M,
  answer: Answer<M>,
): Answers[number] => [type, answer];

/** Lets the service that knows the message answer it; nobody else hears of it. */
export function answering(...services: Answers[]) {
  const answers = new Map(services.flat());
  return (message: Message, caller: Caller): void => {
    const reply = answers.get(message.constructor)?.(message as never, caller) ?? [];
    for (const each of [reply].flat()) caller.link.send(each);
  };
}
