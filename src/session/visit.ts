// What belongs to the player who is logged in, and goes with him.

const endings: (() => void)[] = [];
let logouts = 0;

/** Forgets the player. Whoever logs him out calls it. */
export function endVisit(): void {
  logouts++;
  for (const end of endings) end();
}

/**
 * What is known of the player: one record that is changed in place, and made anew at each logout. Whoever keeps it here
 * has nothing to forget himself.
 */
export function visitState<State extends object>(first: () => State): State {
  const state = first();
  endings.push(() => {
    for (const field of Object.keys(state)) Reflect.deleteProperty(state, field);
    Object.assign(state, first());
  });
  return state;
}

/** A timer that runs in the player's name: it starts anew at each call, and stops at his logout. */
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

/** For a reply that is meant for the player who is there now: after his logout it is dropped. */
export function inThisVisit<T>(take: (reply: T) => void): (reply: T) => void {
  const visit = logouts;
  return reply => void (visit === logouts && take(reply));
}
