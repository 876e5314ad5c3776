/**
 * Hands things on in the order in which they come. While a step answers a promise, those behind it wait for its end.
 * Whatever goes wrong ends up with `failed`, and what comes while `most` are waiting, with `refuse`.
 */
export function inTurn<T>(
  take: (thing: T) => void | Promise<void>,
  failed: (error: unknown) => void,
  most = Number.POSITIVE_INFINITY,
  refuse = (): void => {},
): (thing: T) => void {
  const waiting: T[] = [];
  let isBusy = false;

  function goOn(): void {
    while (!isBusy && waiting.length) {
      try {
        const step = take(waiting.shift() as T);
        if (!step) continue;
        isBusy = true;
        step.catch(failed).finally(() => {
          isBusy = false;
          goOn();
        });
      } catch (error) {
        failed(error);
      }
    }
  }

  return thing => {
    if (waiting.length >= most) return refuse();
    waiting.push(thing);
    goOn();
  };
}
