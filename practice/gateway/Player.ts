import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import { keptFields } from './keptFields';
import type { Owner } from './stateOf';
import type { Store } from './store/Store';
import type { World } from './World';

/** The gateways; a player has a link of his own to each. */
export type GateName = 'lobby' | 'im' | 'exchange';

const shared = () => ({
  /** The account's name; a guest gets one, too. */
  account: '',
  /** The digest of what he logs in with. */
  digest: '',
  nickname: '',
  sex: 0,
  headid: 2,
  /** Of the portrait drawn from his photo, worn or not. `world.currentUrl` tells where it is now. */
  portraitUrl: '',
  gold: 286_500,
  diamonds: 388,
  /** Experience, and games won, lost and drawn. */
  record: { jy: 0, win: 0, lost: 0, peace: 0 },
  /** Under his real name. */
  isRegistered: true,
});

/** What the features share of a player. What only one of them knows, it keeps with `stateOf`. */
export class Player extends keptFields('player', shared) implements Owner {
  readonly areaid = 10;
  readonly key: string;
  store: Store;

  // These end with the servers.
  readonly links: Partial<Record<GateName, PracticeLink>> = {};
  /** With those that another has replaced, and that his client has yet to let go. */
  readonly allLinks = new Set<PracticeLink>();

  constructor(
    readonly world: World,
    readonly numid: number,
  ) {
    super();
    this.key = String(numid);
    this.store = world.store;
  }

  /** During a payment it waits until that is on the disk. */
  send(message: Message, gate: GateName = 'lobby'): void {
    this.world.payments.tell(() => this.links[gate]?.send(message));
  }
}
