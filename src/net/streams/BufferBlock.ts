const STEP = 2048;

/** A byte buffer that grows in steps and never shrinks; its valid bytes stand at the start. */
export class BufferBlock {
  private array = new Uint8Array(0);
  private bound = 0;

  insert(bytes: ArrayBuffer | Uint8Array): void {
    const added = bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes);
    const shortfall = this.bound + added.length - this.array.length;
    if (shortfall > 0) {
      const grown = new Uint8Array(this.array.length + STEP * (Math.floor(shortfall / STEP) + 1));
      grown.set(this.valid());
      this.array = grown;
    }
    this.array.set(added, this.bound);
    this.bound += added.length;
  }

  /** A copy of the valid bytes. */
  getArray(): Uint8Array {
    return this.valid().slice();
  }

  /** The valid bytes themselves, until the next change. */
  valid(): Uint8Array {
    return this.array.subarray(0, this.bound);
  }

  /** Drops the first `count` valid bytes. */
  shift(count: number): void {
    const dropped = Math.min(count, this.bound);
    this.array.copyWithin(0, dropped, this.bound);
    this.bound -= dropped;
  }

  clean(): void {
    this.bound = 0;
  }

  getBound(): number {
    return this.bound;
  }

  /** The capacity. */
  getLimit(): number {
    return this.array.length;
  }
}
