import { CardPower } from '#games/shuangkou/model/rules/cardCode';

const { CP_3, CP_A, CP_COUNT } = CardPower;

/** A play by its ranks alone. */
export interface Shape {
  rank: number;
  size: number;
  length: number;
}

export interface Arrangement {
  burden: number;
  shapes: readonly Shape[];
}

/** By the size of the groups. */
const SHORTEST_RUN = [0, 5, 3, 3];
/** A play of this rank is as likely to win a lead as to cost one. */
const EVEN_RANK = [0, 15.5, 14.5, 13];

/** About how many leads it takes to be rid of a play: one for a low play, none for one that wins the lead back. */
export function burdenOf({ rank, size, length }: Shape): number {
  if (length > 1) return size === 1 && length < 7 ? 0.8 - rank / 25 : 0.55 - rank / 30;
  return Math.max(-0.4, Math.min(1.15 - rank / 50, (EVEN_RANK[size] - rank) / 4));
}

/** Arranges cards outside bombs, given as counts by rank, as the lightest plays. Remembers what it has worked out. */
export class Arranger {
  private readonly known = new Map<number, Arrangement>();

  /** At most `wilds` are used to fill runs. */
  arrange(counts: readonly number[], wilds: number): Arrangement {
    const rank = counts.findIndex(count => count > 0);
    if (rank < 0) return { burden: 0, shapes: [] };
    let key = wilds;
    for (let at: number = CP_3; at < CP_COUNT; at++) key = key * 4 + counts[at];
    const best = this.known.get(key) ?? this.arrangeFrom(rank, counts, wilds);
    this.known.set(key, best);
    return best;
  }

  /** The lowest rank is either played whole or begins a run. */
  private arrangeFrom(rank: number, counts: readonly number[], wilds: number): Arrangement {
    const others = [...counts];
    others[rank] = 0;
    let best = this.after({ rank, size: counts[rank], length: 1 }, others, wilds);
    for (let size = 1; size <= 3; size++) {
      const rest = [...counts];
      let spent = 0;
      for (let top = rank; top <= CP_A; top++) {
        spent += Math.max(0, size - rest[top]);
        if (spent > wilds) break;
        rest[top] = Math.max(0, rest[top] - size);
        const length = top - rank + 1;
        if (length < SHORTEST_RUN[size]) continue;
        const option = this.after({ rank, size, length }, rest, wilds - spent);
        if (option.burden < best.burden) best = option;
      }
    }
    return best;
  }

  private after(shape: Shape, rest: number[], wilds: number): Arrangement {
    const { burden, shapes } = this.arrange(rest, wilds);
    return { burden: burden + burdenOf(shape), shapes: [shape, ...shapes] };
  }
}
