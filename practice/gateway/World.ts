import type { SrsProtocol } from '#net/connection/SrsProtocol';
import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import { Players } from './Players';
import { Rooms } from './rooms/Rooms';

type Refusal = ConstructorParameters<typeof SrsProtocol.RespPlayerConnect>[0];

/** All that the gateways know, and what a test can make go wrong. */
export class World {
  readonly players = new Players();
  readonly rooms = new Rooms();

  /** The answer to every login from now on: `{ flag: 72 }`. */
  refusal?: Refusal;
  /** Sees every message of a client before the services. True keeps it from them, so that no answer comes. */
  intercept: (message: Message, link: PracticeLink) => boolean = () => false;
}
