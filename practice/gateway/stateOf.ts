import type { Store } from './store/Store';

/** A player or a world. */
export interface Owner {
  readonly store: Store;
  /** Its name in the store. */
  readonly key: string;
}

/** What comes back from JSON as it went in: no map, no set, no player. */
export type Plain<T> = T extends Function
  ? never
  : T extends object
    ? { [Key in keyof T]: Plain<T[Key]> }
    : T;

const names = new Set<string>();

/**
 * State that a feature keeps of each player or of a whole world, made when it is first asked for. It is changed in
 * place, and outlasts a restart under its name. Ask for it again after each `await` and in each timer: by then it may
 * have been saved and forgotten. A field that is younger than the saved state begins as `first` says.
 */
export function stateOf<O extends Owner, State extends object>(
  name: string,
  first: (owner: O) => State & NoInfer<Plain<State>>,
): (owner: O) => State {
  if (names.has(name)) throw new Error(`Two states are called "${name}".`);
  names.add(name);
  return owner => owner.store.use(owner.key, name, kept => completed(first(owner), kept));
}

/** A saved list stands for itself. One in the place of a record, or the other way round, is of no use. */
function completed<State extends object>(fresh: State, kept?: object): State {
  if (!kept || Array.isArray(kept) !== Array.isArray(fresh)) return fresh;
  return Array.isArray(fresh) ? (kept as State) : Object.assign(fresh, kept);
}

/** State of the moment, such as a visit to a room. It can hold anything, and ends with the servers. */
export function passingStateOf<O extends object, State>(first: (owner: O) => State): (owner: O) => State {
  const states = new WeakMap<O, State>();
  return owner => {
    const state = states.get(owner) ?? first(owner);
    states.set(owner, state);
    return state;
  };
}
