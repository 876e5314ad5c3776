import type * as SrsProtocol from '#net/connection/srsMessages';
import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import { type Clock, RealClock } from './clock';
import { type DeriveKey, deriveSlowly } from './login/deriveKey';
import { Notices } from './notices';
import { defaultOptions, type Options } from './options';
import { Players } from './Players';
import { type Random, secretRandom, seededRandom } from './random';
import { Rooms } from './rooms/Rooms';
import type { Owner } from './stateOf';
import { Payments } from './store/Payments';
import { Store } from './store/Store';

/** The fields of the answer to a login that is refused. */
export type Refusal = NonNullable<ConstructorParameters<typeof SrsProtocol.RespPlayerConnect>[0]>;

export interface WorldSetup {
  clock?: Clock;
  /** Without one, all is forgotten at the end. */
  store?: Store;
  /** Makes chance repeat itself. */
  seed?: number;
  pace?: number;
  options?: Partial<Options>;
}

/** All that the gateways know, and what a test can make go wrong. */
export class World implements Owner {
  readonly key = 'world';
  readonly store: Store;
  readonly payments: Payments;
  readonly players = new Players(this);
  readonly rooms = new Rooms();
  readonly notices = new Notices();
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
  /** Hears of a fault in the servers' own code. */
  failed: (error: unknown) => void = error => console.error(error);
  deriveKey: DeriveKey = deriveSlowly;

  constructor({ clock, store = new Store(), seed, pace = 1, options }: WorldSetup = {}) {
    this.store = store;
    this.payments = new Payments(store);
    this.clock = clock ?? new RealClock(error => this.failed(error));
    this.random = seed === undefined ? secretRandom() : seededRandom(seed);
    this.pace = pace;
    this.options = { ...defaultOptions, ...options };
  }

  /** Where a picture of ours is now. Its address was kept, and the web services may listen elsewhere since. */
  currentUrl(kept: string): string {
    return kept.replace(/^http:\/\/[^/]+/, this.webUrl);
  }
}
