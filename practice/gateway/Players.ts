import { sha256 } from '../digests';
import { Player } from './Player';
import { deviceWith, handOverOf, numberIn } from './sessions';
import { type Owner, stateOf } from './stateOf';
import type { World } from './World';

const FIRST_NUMBER = 100_001;

/** In characters. An account's name may be far longer, but the tables' messages have no room for that. */
const LONGEST_NICKNAME = 16;

/** The card table shows no more of a name than two characters and two digits. */
const guestName = (numid: number): string => `游客${String(numid - FIRST_NUMBER + 1).padStart(2, '0')}`;

/** What the owner of an account logs in with. */
export const accountIdentity = (account: string): string => `account ${account}`;

/**
 * Who logs in with the identity of a digest; 0 for nobody yet. A device's id or a partner's session is enough to log in,
 * so neither is kept as it is.
 */
const loginOf = stateOf('login', (_: Owner) => ({ numid: 0 }));

const numbersIn = stateOf('numbers', (_: World) => ({ next: FIRST_NUMBER }));

/** Everybody who has ever logged in. */
export class Players {
  /** Those who have been asked for since the servers have started. Tables and links know them by these objects. */
  private readonly met = new Map<number, Player>();

  constructor(private readonly world: World) {}

  /** Those who have a link to any of the gateways. */
  get present(): Player[] {
    return [...this.met.values()].filter(({ links }) => links.lobby ?? links.im ?? links.exchange);
  }

  /** The player of an account, as soon as he has logged in once. */
  named(account: string): Player | undefined {
    return this.numbered(this.login(sha256(accountIdentity(account))).numid);
  }

  numbered(numid: number): Player | undefined {
    return this.isTaken(numid) ? this.meet(numid) : undefined;
  }

  withSession(session: Uint8Array): Player | undefined {
    const player = this.numbered(numberIn(session));
    return player && deviceWith(player, handOverOf(session)) ? player : undefined;
  }

  /** Who logs in like this. Without an account, a new player is named after his number. */
  known(identity: string, account?: string): Player {
    const digest = sha256(identity);
    const login = this.login(digest);
    login.numid ||= this.freeNumber();
    const { numid } = login;
    const player = this.meet(numid);
    if (player.digest) return player;
    const nickname = account ? [...account].slice(0, LONGEST_NICKNAME).join('') : guestName(numid);
    return Object.assign(player, { digest, account: account ?? `游客${numid}`, nickname });
  }

  /** Forgets all about a player. A blank keeps his number taken, under which devices still have their marks. */
  remove(player: Player): void {
    for (const link of player.allLinks) link.close();
    this.login(player.digest).numid = 0;
    // A table that still knows him must not write under his number.
    player.store = this.world.store.release(player.key);
    this.met.delete(player.numid);
    const name = `已注销${player.numid}`;
    Object.assign(this.meet(player.numid), { account: name, nickname: name });
  }

  private isTaken(numid: number): boolean {
    return this.met.has(numid) || this.world.store.knows(String(numid));
  }

  private freeNumber(): number {
    const numbers = numbersIn(this.world);
    // Should the count ever be lost, nobody may become another player.
    while (this.isTaken(numbers.next)) numbers.next++;
    return numbers.next++;
  }

  private login(digest: string) {
    return loginOf({ store: this.world.store, key: digest });
  }

  private meet(numid: number): Player {
    const player = this.met.get(numid) ?? new Player(this.world, numid);
    this.met.set(numid, player);
    return player;
  }
}
