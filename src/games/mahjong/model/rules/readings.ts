import { ENUM_CMF, type Group } from '../tiles/MahComb';
import { getSuit, type Tile } from '../tiles/tiles';
import { swapFace } from './faces';
import { countIn, type Pile, pilesOf, weightOf } from './piles';
import { setFinder } from './suitSets';

/** The kinds of complete hands: this game knows sets with a pair, and seven pairs. */
export const sep_type = {
  SEPTYPE_NONE: 0,
  SEPTYPE_3N2: 1,
  SEPTYPE_2N: 2,
  SEPTYPE_2N1: 3,
  SEPTYPE_BUDA: 4,
  SEPTYPE_BUKAO: 5,
  SEPTYPE_ZUHELONG: 6,
  SEPTYPE_CAISHENHUI: 7,
  SEPTYPE_13YAO: 8,
  SEPTYPE_COUNT: 9,
} as const;

/** One way to read a complete hand. Readings share their groups. */
export interface Reading {
  /** One of `sep_type`. */
  septype: number;
  /** The pair comes first. */
  combs: readonly Group[];
}

/** A hand, counted: the jokers apart, all others as the faces that they play. */
interface Counted {
  jokers: number;
  piles: Pile[];
  /** Each once. */
  faces: Tile[];
}

const { CMF_DOUBLE, CMF_JOKCMB, CMF_JOKDBL } = ENUM_CMF;

/**
 * Makes the search for one joker: from the tiles of a waiting hand, and then the tile that it takes, to the readings.
 * It gives one for each pair, since the fans don't depend on how the sets are cut.
 */
export function readingFinder(joker: Tile): (standing: readonly Tile[]) => (take: Tile) => Reading[] {
  const setsOf = setFinder(joker);
  const jokerPair: Group = { flag: CMF_JOKDBL, mahs: [joker, joker], reals: [joker, joker] };
  const jokerSet: Group = { flag: CMF_JOKCMB, mahs: [joker, joker, joker], reals: [joker, joker, joker] };

  function pairOf(face: Tile, held: number): Group {
    const tile = swapFace(face, joker);
    return { flag: CMF_DOUBLE, mahs: [tile, held === 2 ? tile : joker], reals: [tile, tile] };
  }

  function aroundPair(pair: Group, piles: Pile[], spareJokers: number): Reading {
    const combs = [pair];
    for (const pile of piles) combs.push(...setsOf(pile).groups);
    for (let left = spareJokers; left > 0; left -= 3) combs.push(jokerSet);
    return { septype: sep_type.SEPTYPE_3N2, combs };
  }

  function setsAndPair({ jokers, piles, faces }: Counted): Reading[] {
    const readings: Reading[] = [];
    const needs = piles.map(pile => setsOf(pile).jokers);
    const spare = needs.reduce((left, need) => left - need, jokers);
    // With a joker for a third tile any pair would be a set, so no hand is short of more than one.
    if (spare < -1) return readings;
    for (const held of [2, 1]) {
      for (const face of faces) {
        const suit = getSuit(face);
        if (countIn(piles[suit], face) < held) continue;
        const rest = piles[suit] - held * weightOf(face);
        const left = spare + needs[suit] - setsOf(rest).jokers - (2 - held);
        if (left < 0) continue;
        const others = piles.map((pile, at) => (at === suit ? rest : pile));
        readings.push(aroundPair(pairOf(face, held), others, left));
      }
    }
    if (spare >= 2) readings.push(aroundPair(jokerPair, piles, spare - 2));
    return readings;
  }

  /** Like tiles pair with each other wherever they can, so there is one such reading at most. */
  function sevenPairs({ jokers, piles, faces }: Counted): Reading[] {
    const count = (face: Tile) => countIn(piles[getSuit(face)], face);
    const spare = faces.reduce((left, face) => left - (count(face) % 2), jokers);
    if (spare < 0) return [];
    const combs: Group[] = [];
    for (const face of faces) {
      for (let left = count(face); left > 0; left -= 2) combs.push(pairOf(face, Math.min(left, 2)));
    }
    for (let left = spare; left > 0; left -= 2) combs.push(jokerPair);
    return [{ septype: sep_type.SEPTYPE_2N, combs }];
  }

  function withTile({ jokers, piles, faces }: Counted, tile: Tile): Counted {
    if (tile === joker) return { jokers: jokers + 1, piles, faces };
    const face = swapFace(tile, joker);
    const more = [...piles];
    more[getSuit(face)] += weightOf(face);
    return { jokers, piles: more, faces: faces.includes(face) ? faces : [...faces, face] };
  }

  return standing => {
    if (standing.length % 3 !== 1) return () => [];
    const counted = standing.reduce(withTile, { jokers: 0, piles: pilesOf([]), faces: [] });
    return take => {
      const hand = withTile(counted, take);
      return standing.length === 13 ? setsAndPair(hand).concat(sevenPairs(hand)) : setsAndPair(hand);
    };
  };
}

/** The tile that completes the hand makes a pair with a joker. */
export const isBaoTou = ({ combs }: Reading, take: Tile, joker: Tile): boolean =>
  combs.some(({ mahs }) => mahs.length === 2 && mahs[0] === take && mahs[1] === joker);
