// The slow and obvious way to tell a winning hand: try every kind in the place of every wild tile.
// It is the measure for the client's search and for the judge, so it shares nothing with them.

const KINDS = [
  ...[16, 32, 48].flatMap(suit => [1, 2, 3, 4, 5, 6, 7, 8, 9].map(rank => suit + rank)),
  ...[65, 66, 67, 68, 81, 82, 83],
];
const WHITE = 83;
const FIRST_HONOUR = 65;

/** By tile code. */
type Counts = Int8Array;

function areSets(counts: Counts): boolean {
  // What three alike leave over must begin runs, which the next two kinds have to continue.
  let [owedNow, owedNext] = [0, 0];
  for (const kind of KINDS) {
    if (counts[kind] < owedNow) return false;
    const runs = (counts[kind] - owedNow) % 3;
    if (runs && (kind >= FIRST_HONOUR || kind % 16 > 7)) return false;
    owedNow = owedNext + runs;
    owedNext = runs;
  }
  return true;
}

const arePairs = (counts: Counts): boolean => KINDS.every(kind => counts[kind] % 2 === 0);

const areSetsAndPair = (counts: Counts): boolean =>
  KINDS.some(kind => {
    if (counts[kind] < 2) return false;
    counts[kind] -= 2;
    const isWin = areSets(counts);
    counts[kind] += 2;
    return isWin;
  });

function canBe(tiles: readonly number[], wild: number, isRight: (counts: Counts) => boolean): boolean {
  const counts = new Int8Array(WHITE + 1);
  for (const tile of tiles) if (tile !== wild) counts[tile === WHITE ? wild : tile]++;
  const tryFrom = (first: number, wilds: number): boolean => {
    if (!wilds) return isRight(counts);
    for (let i = first; i < KINDS.length; i++) {
      counts[KINDS[i]]++;
      const isFound = tryFrom(i, wilds - 1);
      counts[KINDS[i]]--;
      if (isFound) return true;
    }
    return false;
  };
  return tryFrom(0, tiles.filter(tile => tile === wild).length);
}

export const isComplete = (tiles: readonly number[], wild: number): boolean =>
  canBe(tiles, wild, counts => areSetsAndPair(counts) || (tiles.length === 14 && arePairs(counts)));

/** Whether these tiles are one wild tile beside complete sets, and whether beside six pairs. */
export function loneWildBeside(held: readonly number[], wild: number): { sets: boolean; pairs: boolean } {
  const at = held.indexOf(wild);
  const others = held.filter((_, i) => i !== at);
  return {
    sets: at >= 0 && canBe(others, wild, areSets),
    pairs: at >= 0 && held.length === 13 && canBe(others, wild, arePairs),
  };
}
