import { type MeldTests, meldTests } from '#games/mahjong/model/rules/meldOptions';
import { meldTables } from '#games/mahjong/model/rules/meldTables';
import { ENUM_JOKER_TYPE } from '#games/mahjong/model/tiles/Constants';
import { type Tile, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import { TURNED_UP, type Wall } from './wall';

export const wildTileOf = (wall: Wall, nJokerType: number): Tile =>
  nJokerType === ENUM_JOKER_TYPE.TYPE_JOKER_SEL ? wall.tiles[TURNED_UP] : WHITE_DRAGON;

/** The tiles that play the wild tile's face. */
export const substitutesFor = (wild: Tile): Tile[] => (wild === WHITE_DRAGON ? [] : [WHITE_DRAGON]);

const testsByWild = new Map<Tile, MeldTests>();

/** The legal melds are those that the client offers its player. */
export function meldTestsFor(wild: Tile): MeldTests {
  if (!testsByWild.has(wild)) {
    const tables = meldTables([wild], substitutesFor(wild));
    testsByWild.set(
      wild,
      meldTests(() => tables),
    );
  }
  return testsByWild.get(wild)!;
}
