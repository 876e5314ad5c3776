import { Player } from './Player';

const FIRST_NUMBER = 100_001;

/** Everybody who has ever logged in. */
export class Players {
  private readonly all: Player[] = [];
  /** By what they log in with: an account, a device, or a partner's session. */
  private readonly byIdentity = new Map<string, Player>();

  /** The player of an account, as soon as he has logged in once. */
  named(account: string): Player | undefined {
    return this.all.find(player => player.account === account);
  }

  numbered(numid: number): Player | undefined {
    return this.all.find(player => player.numid === numid);
  }

  withSession(session: Uint8Array): Player | undefined {
    return this.all.find(player => Buffer.compare(player.session, session) === 0);
  }

  /** Who logs in like this. Without an account, a new player is named after his number. */
  known(identity: string, account?: string): Player {
    const known = this.byIdentity.get(identity);
    if (known) return known;
    const numid = FIRST_NUMBER + this.all.length;
    const player = new Player(numid, account ?? `游客${numid}`);
    this.all.push(player);
    this.byIdentity.set(identity, player);
    return player;
  }
}
