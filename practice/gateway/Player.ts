import { randomBytes } from 'node:crypto';
import type { Message } from '#net/messages/Message';
import { keepNewest } from '../keepNewest';
import type { PracticeLink } from '../link/PracticeLink';
import type { States } from './stateOf';
import type { World } from './World';

/** The gateways; a player has a link of his own to each. */
export type GateName = 'lobby' | 'im' | 'exchange';

/** Those on which a player can be logged in. */
const MOST_DEVICES = 20;

/** These end with the servers; every other field outlasts a restart. */
type Passing = 'device' | 'sessions' | 'links' | 'world';
export type SavedPlayer = Omit<Player, Passing | 'session' | 'sessionOn' | 'send' | 'saved'>;

/** In characters. An account's name may be far longer, but the tables' messages have no room for that. */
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

  /** The one on which he is in the lobby, or was last. */
  device = '';
  /** By device. Whoever has the bytes of one is the player, on every gateway and web page. */
  readonly sessions = new Map<string, Uint8Array>();
  readonly links: Partial<Record<GateName, PracticeLink>> = {};

  constructor(
    readonly world: World,
    readonly numid: number,
    /** The account's name; a guest gets one, too. */
    readonly account: string,
  ) {
    this.nickname = [...account].slice(0, LONGEST_NICKNAME).join('');
  }

  /** That of the device on which he plays. */
  get session(): Uint8Array {
    return this.sessionOn(this.device);
  }

  /** A device keeps its session until a new password ends it, or many others have come since. */
  sessionOn(device: string): Uint8Array {
    const session = this.sessions.get(device) ?? randomBytes(16);
    this.sessions.delete(device);
    this.sessions.set(device, session);
    keepNewest(this.sessions, MOST_DEVICES);
    return session;
  }

  send(message: Message, gate: GateName = 'lobby'): void {
    this.links[gate]?.send(message);
  }

  saved(): SavedPlayer {
    const { device, sessions, links, world, ...saved } = this;
    return saved;
  }
}
