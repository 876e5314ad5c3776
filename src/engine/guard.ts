/** Runs one callee of a frame. A failure is reported and must not take the rest of the frame with it. */
export function guarded<A extends unknown[]>(self: unknown, fn: (...args: A) => void, ...args: A): void {
  try {
    fn.apply(self, args);
  } catch (error) {
    report(error);
  }
}

/** In a page it counts as uncaught, as if nobody had stepped in. */
export function report(error: unknown): void {
  if (typeof reportError === 'function') reportError(error);
  else console.error(error);
}
