import { randomBytes } from 'node:crypto';
import type { Message } from '#net/messages/Message';
import type { PracticeLink } from '../link/PracticeLink';
import type { States } from './stateOf';
import type { World } from './World';

/** The gateways; a player has a link of his own to each. */
export type GateName = 'lobby' | 'im' | 'exchange';

/** Every field outlasts a restart, except the session, which is a secret, and what belongs to the running servers. */
export type SavedPlayer = Omit<Player, 'session' | 'links' | 'world' | 'send' | 'saved'>;

/** In characters. An account's name may be of any length, but the tables' messages have no room for that. */
const LONGEST_NICKNAME = 16;

/** What the features share of a player. What only one of them knows, it keeps with `stateOf`. */
export class Player {
  readonly areaid = 10;
  nickname: string;
  sex = 0;
  headid = 2;
  /** Of the portrait that was drawn from his photo, worn or not. */
  portraitUrl = '';
  gold = 286_500;
  diamonds = 388;
  /** Experience, and games won, lost and drawn. */
  record = { jy: 4200, win: 412, lost: 388, peace: 6 };
  /** Under his real name. */
  isRegistered = true;
  readonly states: States = {};

  /** Whoever has these bytes is the player, on every gateway. New ones end what was begun with the old. */
  session: Uint8Array = randomBytes(16);
  readonly links: Partial<Record<GateName, PracticeLink>> = {};

  constructor(
    readonly world: World,
    readonly numid: number,
    /** The account's name; a guest gets one, too. */
    readonly account: string,
  ) {
    this.nickname = [...account].slice(0, LONGEST_NICKNAME).join('');
  }

  send(message: Message, gate: GateName = 'lobby'): void {
    this.links[gate]?.send(message);
  }

  saved(): SavedPlayer {
    const { session, links, world, ...saved } = this;
    return saved;
  }
}
