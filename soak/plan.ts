import { seededRandom } from '../practice/gateway/random';

/** One sitting of the player, and so many taps in it. The same order gives the same sitting. */
export interface Order {
  seed: number;
  taps: number;
  /** He goes from table to table. */
  atTables?: boolean;
  /** He goes to a table and back while the line fails him, and each such trip counts as a tap. */
  onTrips?: boolean;
  /** He buys and claims while all goes wrong, and each such life counts as a tap. */
  onPurchases?: boolean;
  /** Then he wants nothing else, and with `isCalm` nothing goes wrong. */
  wish?: string;
  isCalm?: boolean;
  /** Prints every tap, every message and all that the client logs. */
  trace?: boolean;
}

const HOSTS = ['web', 'android', 'ios', 'wechat', 'webview', 'desktop'] as const;
/** Those that take money, as often as he comes with them. The mini-game sells in a way of its own. */
const SHOPS = ['web', 'web', 'android', 'ios', 'webview'] as const;
const EDITIONS = ['dvsk', 'trov'] as const;
/** The names by which the servers tell their kinds of players. */
const KINDS = ['new', 'newbroke', 'broke', 'back', 'regular', 'noname', 'new'] as const;
const WINDOWS = [
  [1334, 750],
  [844, 390],
  [1024, 768],
] as const;

const NEW_YEAR = Date.parse('2027-01-01T00:00+08:00') / 1000;
const YEAR = 365 * 24 * 3600;

/** What a seed decides before the client starts. */
export function planOf({ seed, onTrips, onPurchases }: Order) {
  const random = seededRandom(seed);
  const luck = () => seededRandom(random.int(2 ** 32));
  const hosts = onTrips ? (['web'] as const) : onPurchases ? SHOPS : HOSTS;
  return {
    host: hosts[seed % hosts.length],
    edition: random.pick(EDITIONS),
    /** The only game of a desktop window. */
    shellGame: random.pick(['42038', '42092']),
    window: random.pick(WINDOWS),
    guestsAre: onTrips ? 'regular' : KINDS[seed % KINDS.length],
    store: random.pick(['pays', 'pays', 'hasty', 'forgets', 'cancels', 'silent'] as const),
    begin: NEW_YEAR + random.int(YEAR),
    world: {
      seed: random.int(2 ** 32),
      pace: random.pick([0.1, 0.3, 1]),
      options: { pickDeals: random() < 0.1, offersForDiamonds: random() < 0.2 },
    },
    /** Each has chance of his own, so that a change in one leaves the others as they were. */
    luck: { client: luck(), line: luck(), player: luck() },
  };
}

export type Plan = ReturnType<typeof planOf>;
