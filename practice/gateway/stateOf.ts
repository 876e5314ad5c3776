/** State that a service keeps of each player or of a whole world, made when it is first asked for. */
export function stateOf<Owner extends object, State>(
  first: (owner: Owner) => State,
): (owner: Owner) => State {
  const states = new WeakMap<Owner, State>();
  return owner => {
    const state = states.get(owner) ?? first(owner);
    states.set(owner, state);
    return state;
  };
}
