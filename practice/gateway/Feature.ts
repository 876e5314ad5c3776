import type { Answers } from './answers';
import type { GateName } from './Player';
import type { Scripts } from './scripts';
import type { World } from './World';
import type { Pages } from './web/pages';

/** All that the servers do for one feature of the client. `features/index.ts` lists them. */
export interface Feature {
  /** To messages, by the gateway at which they arrive. */
  answers?: Partial<Record<GateName, Answers>>;
  scripts?: Scripts;
  pages?: Pages;
  /** Runs before the first player comes: the place to listen to the world's notices. */
  start?(world: World): void;
}
