import { ENUM_CMF, type Group } from '#games/mahjong/model/tiles/MahComb';
import { countMah, delMahs, somesOnes } from '#games/mahjong/model/tiles/MahRuleUtil';
import { getRank, isNumberTile, type Tile, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';

// What wins is decided here, apart from the client's search on purpose: a fault there must not move any gold.

/** One way in which a hand has won. */
export interface Shape {
  isSevenPairs: boolean;
  /** All was complete but for a lone wild tile, so that any tile would have done. */
  isBaoTou: boolean;
  groups: Group[];
}

type Tiles = readonly Tile[];

const { CMF_CCHOW, CMF_CPUNG, CMF_DOUBLE, CMF_JOKCMB } = ENUM_CMF;

/** The tile that plays a face in a run. */
const playing = (face: Tile, wild: Tile): Tile => (face === wild ? WHITE_DRAGON : face);

function runsWith(tile: Tile, wild: Tile): Tile[][] {
  const face = tile === WHITE_DRAGON ? wild : tile;
  if (!isNumberTile(face)) return [];
  return [0, 1, 2]
    .filter(below => getRank(face) - below >= 1 && getRank(face) - below <= 7)
    .map(below => [0, 1, 2].map(step => playing(face - below + step, wild)));
}

/** Takes a group out of the tiles, with wild ones for what is missing. */
function take(tiles: Tiles, wild: Tile, flag: number, reals: Tile[]): [Group, Tile[]] | undefined {
  const left = [...tiles];
  const mahs: Tile[] = [];
  for (const real of reals) {
    const tile = left.includes(real) ? real : wild;
    if (!left.includes(tile)) return undefined;
    mahs.push(...left.splice(left.indexOf(tile), 1));
  }
  return [{ flag, mahs, reals }, left];
}

function asSets(tiles: Tiles, wild: Tile): Group[] | undefined {
  if (!tiles.length) return [];
  const tile = tiles.find(each => each !== wild) ?? wild;
  const tries = [take(tiles, wild, tile === wild ? CMF_JOKCMB : CMF_CPUNG, [tile, tile, tile])];
  if (tile !== wild) tries.push(...runsWith(tile, wild).map(run => take(tiles, wild, CMF_CCHOW, run)));
  for (const taken of tries) {
    const others = taken && asSets(taken[1], wild);
    if (others) return [taken[0], ...others];
  }
}

function asPairs(tiles: Tiles, wild: Tile): Group[] | undefined {
  if (!tiles.length) return [];
  const tile = tiles.find(each => each !== wild) ?? wild;
  const taken = take(tiles, wild, CMF_DOUBLE, [tile, tile]);
  const others = taken && asPairs(taken[1], wild);
  return others && [taken[0], ...others];
}

function asSetsAndPair(tiles: Tiles, wild: Tile): Group[] | undefined {
  for (const tile of somesOnes(tiles)) {
    const pair = take(tiles, wild, CMF_DOUBLE, [tile, tile]);
    const sets = pair && asSets(pair[1], wild);
    if (sets) return [...sets, pair[0]];
  }
}

const FORMS = [
  { isSevenPairs: false, complete: asSets, whole: asSetsAndPair },
  { isSevenPairs: true, complete: asPairs, whole: asPairs },
];

/** Who has a meld can't have seven pairs. */
const formsFor = (held: Tiles) => FORMS.filter(form => !form.isSevenPairs || held.length === 13);

function besideLoneWild(held: Tiles, wild: Tile, { complete }: (typeof FORMS)[number]): Group[] | undefined {
  return held.includes(wild) ? complete(delMahs(held, [wild]), wild) : undefined;
}

/** `held` are the concealed tiles of a seat that is not on turn. */
export const isBaoTou = (held: Tiles, wild: Tile): boolean =>
  formsFor(held).some(form => besideLoneWild(held, wild, form));

/** How these tiles win with one more: as sets and a pair, as seven pairs, as both or not at all. */
export function winningShapes(held: Tiles, tile: Tile, wild: Tile): Shape[] {
  const lastPair: Group = { flag: CMF_DOUBLE, mahs: [tile, wild], reals: [tile, tile] };
  return formsFor(held).flatMap(form => {
    const complete = besideLoneWild(held, wild, form);
    const groups = complete ? [...complete, lastPair] : form.whole([...held, tile], wild);
    return groups ? [{ isSevenPairs: form.isSevenPairs, isBaoTou: !!complete, groups }] : [];
  });
}

/** Of seven pairs: the kinds that are there three or four times, and four wild tiles that no other kind needs. */
export function quadsIn(tiles: Tiles, wild: Tile): number {
  const counts = somesOnes(tiles)
    .filter(tile => tile !== wild)
    .map(tile => countMah(tiles, tile));
  const spareWilds = countMah(tiles, wild) - counts.filter(count => count % 2).length;
  return [...counts, spareWilds].filter(count => count >= 3).length;
}
