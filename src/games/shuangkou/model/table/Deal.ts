/**
 * The own cards are on their way to the player. What the game says meanwhile waits, so that the table is never ahead
 * of them, and goes on in its order when they lie.
 */
export class Deal {
  private held: (() => void)[] = [];
  private onEnd: (() => void) | undefined;

  get isRunning(): boolean {
    return !!this.onEnd;
  }

  begin(onEnd: () => void): void {
    this.onEnd = onEnd;
  }

  /** Handles a message, or keeps it back. */
  take(handle: () => void): void {
    if (this.isRunning) this.held.push(handle);
    else handle();
  }

  end(): void {
    if (!this.onEnd) return;
    const waiting = [this.onEnd, ...this.held];
    this.cancel();
    for (const handle of waiting) {
      try {
        this.take(handle);
      } catch (error) {
        // As on the link, where a message that fails costs no other one.
        console.error('a message that waited for the deal has failed', error);
      }
    }
  }

  cancel(): void {
    this.held = [];
    this.onEnd = undefined;
  }
}
