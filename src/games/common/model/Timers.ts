/** Timers that end together. Unlike a component's they run on while the page is hidden, as the messages do. */
export class Timers {
  private readonly running = new Set<ReturnType<typeof setTimeout>>();

  /** Gives what cancels the timer. */
  after(seconds: number, fn: () => void): () => void {
    const timer = setTimeout(() => {
      this.running.delete(timer);
      fn();
    }, seconds * 1000);
    this.running.add(timer);
    return () => {
      clearTimeout(timer);
      this.running.delete(timer);
    };
  }

  cancel(): void {
    for (const timer of this.running) clearTimeout(timer);
    this.running.clear();
  }
}
