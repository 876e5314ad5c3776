/** The three messages that bring a player to the table, in the order in which they make sense. */
export const Stage = { data: 0, state: 1, entry: 2 } as const;

/** Keeps a message about one player back until those of the stages before it have been handled. */
export class Arrival {
  /** How many stages have been passed. */
  private passed = 0;
  /** By stage. A later message takes the place of an earlier one. */
  private readonly held = new Map<number, () => void>();

  get isOver(): boolean {
    return this.passed > Stage.entry;
  }

  take(stage: number, handle: () => void): void {
    if (stage > this.passed) {
      this.held.set(stage, handle);
      return;
    }
    handle();
    this.passed = Math.max(this.passed, stage + 1);
    const next = this.held.get(stage + 1);
    this.held.delete(stage + 1);
    if (next) this.take(stage + 1, next);
  }
}
