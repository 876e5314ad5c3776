/** Measures load times in milliseconds, each under a key. */
export class Stopwatch {
  private starts = new Map<string | number, number>();
  private costs = new Map<string | number, number>();

  timeStart(key: string | number): void {
    this.starts.set(key, Date.now());
  }

  timeEnd(key: string | number): void {
    const start = this.starts.get(key);
    this.starts.delete(key);
    this.costs.set(key, start === undefined ? 0 : Date.now() - start);
  }

  /** The recorded time, or that from the start until now. */
  timeCost(key: string | number): number {
    if (!this.costs.get(key)) this.timeEnd(key);
    return this.costs.get(key)!;
  }

  /** As `timeCost`; then the key is free again. */
  timeCostOnce(key: string | number): number {
    const cost = this.timeCost(key);
    this.costs.delete(key);
    return cost;
  }
}
