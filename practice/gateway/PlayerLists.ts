import type { Player } from './Player';
import type { World } from './World';

/**
 * A list of each player's, such as his purchases, for what also needs those of everybody, such as a ranking. Each is
 * saved by itself, so that a change costs the same however many players there are: what needs them all reads them once,
 * and then hears of each change. In one state of the world they would be read and written together.
 */
export class PlayerLists<Entry extends object> {
  /** `name` is theirs alone: they lie side by side in the store. */
  constructor(private readonly name: string) {}

  /** It is changed in place, and kept for no longer than any state. */
  of({ key, world }: Player): Entry[] {
    return world.store.use(this.name, key, kept => (Array.isArray(kept) ? kept : []));
  }

  /** What everybody's hold, each entry with its player's number. */
  all({ store }: World): [numid: number, entry: Entry][] {
    return store
      .statesOf(this.name)
      .flatMap(({ name, state }) =>
        entriesIn<Entry>(state).map((entry): [number, Entry] => [Number(name), entry]),
      );
  }
}

/** A damaged list must not keep the servers from starting. */
function entriesIn<Entry>(state: string): Entry[] {
  try {
    return JSON.parse(state);
  } catch {
    return [];
  }
}
