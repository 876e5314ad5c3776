import { copyFileSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { Store } from './Store';

/** What older servers have kept, in one JSON text. */
interface SavedWorld {
  /** By the digest of what they log in with. */
  players: Record<string, SavedPlayer>;
  states: Record<string, object> & { auditionPeriods?: Periods };
}

interface SavedPlayer {
  areaid: number;
  numid: number;
  account: string;
  portraitUrl: string;
  states: Record<string, object> & {
    audition?: object;
    cancellation?: { endsAt: number };
    onlineEntrant?: { hasPlayed: boolean; score: number };
    portrait?: { name: string };
  };
}

type Period = 'year' | 'month';
type Part = { score?: number; pastScore?: number; isNewStar: boolean; waiting: object[] };
type Audition = Record<Period, Part> & { details?: object; resetsLeft: number };
type Periods = Record<Period, { tallies: Record<number, object>; past: Record<number, number> }>;

const FIRST_NUMBER = 100_001;
const RESETS_A_YEAR = 3;

/** Makes a store of such a text, of which a copy stays. False when it is damaged. */
export function takeOver(text: string, file: string): boolean {
  const world = parse(readFileSync(text, 'utf8'));
  if (!world) return false;
  const draft = `${file}.new`;
  for (const part of [draft, `${draft}-wal`]) rmSync(part, { force: true });
  const store = new Store(draft);
  fill(store, world);
  // Without room for all of them, the text stays where it is.
  store.save();
  store.close();
  copyFileSync(text, `${text}.old`);
  renameSync(draft, file);
  if (text !== file) rmSync(text);
  return true;
}

function fill(store: Store, { players, states }: SavedWorld): void {
  const put = (owner: string, name: string, state: object) => void store.use(owner, name, () => state);
  const lists = {
    numbers: { next: FIRST_NUMBER },
    cancellations: {} as Record<number, number>,
    onlineScores: {} as Record<number, number>,
  };
  const { auditionPeriods: periods } = states;
  for (const period of Object.values(periods ?? {})) Object.assign(period, { tallies: {}, past: {} });

  for (const [digest, { areaid, numid, states: his, ...shared }] of Object.entries(players)) {
    const { audition, cancellation, onlineEntrant, portrait } = his;
    lists.numbers.next = Math.max(lists.numbers.next, numid + 1);
    if (cancellation?.endsAt) lists.cancellations[numid] = cancellation.endsAt;
    if (onlineEntrant?.hasPlayed) lists.onlineScores[numid] = onlineEntrant.score;
    if (audition && periods) his.audition = splitAudition(audition as Audition, numid, periods);
    if (portrait?.name) {
      const name = `${numid}-${portrait.name}`;
      shared.portraitUrl = shared.portraitUrl.replace(portrait.name, name);
      portrait.name = name;
    }
    put(digest, 'login', { numid });
    put(String(numid), 'player', { ...shared, digest });
    for (const [name, state] of Object.entries(his)) put(String(numid), name, state);
  }
  for (const [name, state] of Object.entries({ ...states, ...lists })) put('world', name, state);
}

/** His scores go to the world's list, and his prizes stay with him. */
function splitAudition({ details, resetsLeft, ...parts }: Audition, numid: number, periods: Periods) {
  for (const period of ['year', 'month'] as const) {
    const { score, pastScore, isNewStar } = parts[period];
    const resets = period === 'year' ? RESETS_A_YEAR - resetsLeft : 0;
    if (score !== undefined) periods[period].tallies[numid] = { score, isNewStar, resets };
    if (pastScore !== undefined) periods[period].past[numid] = pastScore;
  }
  return { details, waiting: { year: parts.year.waiting, month: parts.month.waiting } };
}

function parse(text: string): SavedWorld | undefined {
  try {
    const saved: unknown = JSON.parse(text);
    return isWorld(saved) ? saved : undefined;
  } catch {
    return undefined;
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isPlayer = (value: unknown): boolean =>
  isRecord(value) && typeof value.numid === 'number' && isRecord(value.states);

const isWorld = (value: unknown): value is SavedWorld =>
  isRecord(value) &&
  isRecord(value.states) &&
  isRecord(value.players) &&
  Object.values(value.players).every(isPlayer);
