/** How long a reply may take, in ms. */
const PATIENCE = 5000;

/** Lets no second request out while the first waits for its reply. */
export class OneAtATime {
  private waitsUntil = 0;

  /** False while the one before is under way. */
  begin(): boolean {
    if (Date.now() < this.waitsUntil) return false;
    this.waitsUntil = Date.now() + PATIENCE;
    return true;
  }

  end(): void {
    this.waitsUntil = 0;
  }
}
