/** A row of a ranking. Only a made-up rival has a name of his own here. */
export interface Standing {
  numid: number;
  nickname?: string;
  score: number;
}

const inOrder = (a: Standing, b: Standing): number => b.score - a.score || a.numid - b.numid;

/** Players by their scores, the best first. However many they are, a new score finds its place at once. */
export class Ranking {
  private readonly rows: Standing[];
  private readonly scores: Map<number, number>;

  constructor(standings: readonly Standing[] = []) {
    this.rows = [...standings].sort(inOrder);
    this.scores = new Map(standings.map(({ numid, score }) => [numid, score]));
  }

  get size(): number {
    return this.rows.length;
  }

  scoreOf(numid: number): number | undefined {
    return this.scores.get(numid);
  }

  top(most: number): Standing[] {
    return this.rows.slice(0, most);
  }

  /** How many stand above such a row. */
  countAbove(row: Standing): number {
    let [low, high] = [0, this.rows.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (inOrder(this.rows[middle], row) < 0) low = middle + 1;
      else high = middle;
    }
    return low;
  }

  set(numid: number, score: number): void {
    const before = this.scores.get(numid);
    if (before !== undefined) this.rows.splice(this.countAbove({ numid, score: before }), 1);
    this.rows.splice(this.countAbove({ numid, score }), 0, { numid, score });
    this.scores.set(numid, score);
  }
}
