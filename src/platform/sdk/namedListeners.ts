type Listener<First> = (first: First, message: string) => unknown;

/**
 * Calls one of several listeners; a failure must not stop the others. `first` tells what the result is and may be
 * logged. The message may not, since it can hold a session, and neither may the error's own text, which can quote it.
 */
export function callListener<First, Message>(
  name: string,
  listener: (first: First, message: Message) => unknown,
  first: First,
  message: Message,
): unknown {
  try {
    return listener(first, message);
  } catch (error) {
    console.error('listener failed', `${name} ${first} ${(error as Error).name}`);
  }
}

/**
 * Those who wait for a host's results, by the name of their function: a later one of the same name takes the earlier
 * one's place, so that a screen which opens again does not hear everything twice.
 */
export class NamedListeners<First> extends Map<string, Listener<First>> {
  /** Every listener hears every result and picks its own; one that answers true has heard enough. */
  deliver(first: First, message: string, announce?: (name: string) => void): void {
    // Who joins during the delivery waits for the next result.
    for (const name of [...this.keys()]) {
      const listener = this.get(name);
      if (!listener) continue;
      announce?.(name);
      const isDone = callListener(name, listener, first, message);
      if (isDone && this.get(name) === listener) this.delete(name);
    }
  }
}
