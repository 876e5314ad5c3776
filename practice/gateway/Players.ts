import { createHash } from 'node:crypto';
import { Player, type SavedPlayer } from './Player';
import type { World } from './World';

const FIRST_NUMBER = 100_001;

/** The card table shows no more of a name than two characters and two digits. */
const guestName = (numid: number): string => `游客${String(numid - FIRST_NUMBER + 1).padStart(2, '0')}`;

/** A device's id or a partner's session is enough to log in, so neither is kept as it is. */
const digestOf = (identity: string): string => createHash('sha256').update(identity).digest('hex');

/** Everybody who has ever logged in. */
export class Players {
  /** By the digest of what they log in with: an account, a device, or a partner's session. */
  private readonly byIdentity = new Map<string, Player>();

  constructor(private readonly world: World) {}

  get all(): Player[] {
    return [...this.byIdentity.values()];
  }

  /** The player of an account, as soon as he has logged in once. */
  named(account: string): Player | undefined {
    return this.all.find(player => player.account === account);
  }

  numbered(numid: number): Player | undefined {
    return this.all.find(player => player.numid === numid);
  }

  withSession(session: Uint8Array): Player | undefined {
    const isIt = (known: Uint8Array) => Buffer.compare(known, session) === 0;
    return this.all.find(({ sessions }) => [...sessions.values()].some(isIt));
  }

  /** Who logs in like this. Without an account, a new player is named after his number. */
  known(identity: string, account?: string): Player {
    const digest = digestOf(identity);
    const known = this.byIdentity.get(digest);
    if (known) return known;
    const numid = this.all.reduce((free, player) => Math.max(free, player.numid + 1), FIRST_NUMBER);
    const player = new Player(this.world, numid, account ?? `游客${numid}`);
    if (!account) player.nickname = guestName(numid);
    this.byIdentity.set(digest, player);
    return player;
  }

  /** Forgets all about a player. A blank keeps his number taken, under which devices still have their marks. */
  remove(player: Player): void {
    for (const link of Object.values(player.links)) link.close();
    for (const [digest, known] of this.byIdentity) if (known === player) this.byIdentity.delete(digest);
    const blank = new Player(this.world, player.numid, `已注销${player.numid}`);
    this.byIdentity.set(digestOf(`removed ${player.numid}`), blank);
  }

  saved(): Record<string, SavedPlayer> {
    return Object.fromEntries([...this.byIdentity].map(([digest, player]) => [digest, player.saved()]));
  }

  restore(players: Record<string, SavedPlayer>): void {
    for (const [digest, saved] of Object.entries(players))
      this.byIdentity.set(digest, Object.assign(new Player(this.world, saved.numid, saved.account), saved));
  }
}
