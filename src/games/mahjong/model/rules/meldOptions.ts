import { ENUM_CMF, type MahComb } from '../tiles/MahComb';
import { delMahs, isSubMahs, mahSequalEx, somesOnes } from '../tiles/MahRuleUtil';
import type { Tile } from '../tiles/tiles';
import type { MeldTables } from './meldTables';

type Tiles = readonly Tile[];

/** Whoever gets an option may change it, so it shares no list. */
const option = (flag: number, group: Tiles, ins: Tiles, from: number): MahComb => ({
  flag,
  mahs: [...group],
  reals: [...group],
  ins: [...ins],
  from,
});

/** The five tests that find the melds which a hand can make. While there are no tables, they find none. */
export function meldTests(tables: () => MeldTables | undefined) {
  const groups = (table: keyof MeldTables, tile: Tile) => tables()?.[table].get(tile) ?? [];

  const claimTest =
    (table: keyof MeldTables, flag: number) =>
    (hand: Tiles, tile: Tile, from: number): MahComb[] =>
      groups(table, tile)
        .filter(group => isSubMahs(hand, delMahs(group, [tile])))
        .map(group => option(flag, group, [tile], from));

  return {
    testChow: claimTest('chow', ENUM_CMF.CMF_CHOW),
    testPung: claimTest('pung', ENUM_CMF.CMF_PUNG),
    testMkong: claimTest('openKong', ENUM_CMF.CMF_MKONG),

    testCkong: (hand: Tiles, seat: number): MahComb[] =>
      somesOnes(hand)
        .flatMap(tile => groups('concealedKong', tile))
        .filter(kong => isSubMahs(hand, kong))
        .map(kong => option(ENUM_CMF.CMF_CKONG, kong, [], seat)),

    testTkong: (melds: readonly MahComb[], hand: Tiles): MahComb[] =>
      somesOnes(hand)
        .flatMap(tile => groups('openKong', tile))
        .flatMap(kong =>
          melds
            .filter(meld => mahSequalEx(meld.mahs ?? [], kong.slice(1)))
            .map(pung => option(ENUM_CMF.CMF_TKONG, kong, pung.mahs, pung.from)),
        ),
  };
}

export type MeldTests = ReturnType<typeof meldTests>;
