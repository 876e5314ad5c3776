// What belongs to the player who is logged in, and goes with him.

const endings: (() => void)[] = [];
let visits = 0;

/** Forgets the player: at his logout, and before another one takes his place. */
export function endVisit(): void {
  visits++;
  for (const end of endings) end();
}

/**
 * What is known of the player: one record that is changed in place, and made anew for the next one. Whoever keeps it
 * here has nothing to forget himself. In a class the functions are methods: one in a field would stay with the object
 * that it was made for.
 */
export function visitState<State extends object>(first: () => State): State {
  const state = first();
  endings.push(() => {
    for (const field of Object.keys(state)) Reflect.deleteProperty(state, field);
    Object.assign(state, first());
  });
  return state;
}

/** The same for some fields of a record that otherwise stays. */
export function visitFields<Owner extends object>(owner: Owner, first: () => Partial<Owner>): void {
  endings.push(() => void Object.assign(owner, first()));
}

/** A timer that runs in the player's name: it starts anew at each call, and stops when he goes. */
export function visitTimer() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  endings.push(stop);
  return {
    stop,
    get isRunning() {
      return timer !== undefined;
    },
    after(ms: number, then: () => void): void {
      stop();
      timer = setTimeout(() => {
        timer = undefined;
        then();
      }, ms);
    },
    every(ms: number, then: () => void): void {
      stop();
      timer = setInterval(then, ms);
    },
  };
}

/** For a reply that is meant for the player who is there now: once he has gone it is dropped. */
export function inThisVisit<Reply extends unknown[]>(take: (...reply: Reply) => void): typeof take {
  const visit = visits;
  return (...reply) => {
    if (visit === visits) take(...reply);
  };
}
