/** What is kept of a player or of a world, by the name that `stateOf` was given. */
export type States = Record<string, object>;

/** What comes back from JSON as it went in: no map, no set, no player. */
type Plain<T> = T extends Function ? never : T extends object ? { [Key in keyof T]: Plain<T[Key]> } : T;

const names = new Set<string>();

/**
 * State that a feature keeps of each player or of a whole world, made when it is first asked for. It is changed in
 * place, and outlasts a restart under its name. A field that is younger than the saved state begins as `first` says.
 */
export function stateOf<Owner extends { states: States }, State extends object>(
  name: string,
  first: (owner: Owner) => State & NoInfer<Plain<State>>,
): (owner: Owner) => State {
  if (names.has(name)) throw new Error(`Two states are called "${name}".`);
  names.add(name);
  return passingStateOf((owner: Owner) => {
    const state = completed(first(owner), owner.states[name]);
    owner.states[name] = state;
    return state;
  });
}

/** A saved list stands for itself. One in the place of a record, or the other way round, is of no use. */
function completed<State extends object>(fresh: State, saved?: object): State {
  if (!saved || Array.isArray(saved) !== Array.isArray(fresh)) return fresh;
  return Array.isArray(fresh) ? (saved as State) : Object.assign(fresh, saved);
}

/** State of the moment, such as a visit to a room. It can hold anything, and ends with the servers. */
export function passingStateOf<Owner extends object, State>(
  first: (owner: Owner) => State,
): (owner: Owner) => State {
  const states = new WeakMap<Owner, State>();
  return owner => {
    const state = states.get(owner) ?? first(owner);
    states.set(owner, state);
    return state;
  };
}
