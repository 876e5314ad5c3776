import { randomInt } from 'node:crypto';
import type { SrsProtocol } from '#net/connection/SrsProtocol';
import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import { type Clock, RealClock } from './clock';
import { Notices } from './notices';
import { defaultOptions, type Options } from './options';
import { Players } from './Players';
import { type Random, seededRandom } from './random';
import { Rooms } from './rooms/Rooms';
import type { States } from './stateOf';

type Refusal = ConstructorParameters<typeof SrsProtocol.RespPlayerConnect>[0];

export interface WorldSetup {
  clock?: Clock;
  seed?: number;
  pace?: number;
  options?: Partial<Options>;
}

/** All that the gateways know, and what a test can make go wrong. */
export class World {
  readonly players = new Players(this);
  readonly rooms = new Rooms();
  readonly notices = new Notices();
  readonly states: States = {};
  readonly clock: Clock;
  readonly options: Options;
  random: Random;
  /** How long pauses last: 1 as people like them, 0.1 a tenth of that. Time limits stay as they are. */
  pace: number;
  /** Where the web services listen, for a script that names a picture. */
  webUrl = '';

  /** The answer to every login from now on: `{ flag: 72 }`. */
  refusal?: Refusal;
  /** Sees every message of a client before the services. True keeps it from them, so that no answer comes. */
  intercept: (message: Message, link: PracticeLink) => boolean = () => false;

  constructor({ clock = new RealClock(), seed = randomInt(2 ** 32), pace = 1, options }: WorldSetup = {}) {
    this.clock = clock;
    this.random = seededRandom(seed);
    this.pace = pace;
    this.options = { ...defaultOptions, ...options };
  }
}
