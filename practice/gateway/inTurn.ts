/**
 * Hands things on in the order in which they come. While a step answers a promise, those behind it wait for its end.
 * Whatever goes wrong ends up with `failed`.
 */
export function inTurn<T>(
  take: (thing: T) => void | Promise<void>,
  failed: (error: unknown) => void,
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
    waiting.push(thing);
    goOn();
  };
}
