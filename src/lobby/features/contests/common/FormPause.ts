const PAUSE_MS = 10_000;

/** Keeps a player from sending his details again at once. */
export class FormPause {
  private sentAt = Number.NEGATIVE_INFINITY;

  /** What he is told while it lasts. */
  get refusal(): string | undefined {
    return Date.now() - this.sentAt < PAUSE_MS ? '您修改过于频繁，请稍后再试！' : undefined;
  }

  begin(): void {
    this.sentAt = Date.now();
  }
}
