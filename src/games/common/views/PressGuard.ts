/** Lets a press through, and none for so many ms after it. */
export class PressGuard {
  private openFrom = 0;

  constructor(private readonly ms: number) {}

  accepts(): boolean {
    if (Date.now() < this.openFrom) return false;
    this.openFrom = Date.now() + this.ms;
    return true;
  }
}
