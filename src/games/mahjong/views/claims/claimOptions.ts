import type { MeldTests } from '../../model/rules/meldOptions';
import { KONG_POWERS, ENUM_ACTION_POWER as POWER } from '../../model/tiles/Constants';
import { ENUM_CMF, type MahComb } from '../../model/tiles/MahComb';
import { delMahs, isFull, mahSequal, somesOnes } from '../../model/tiles/MahRuleUtil';
import type { Tile } from '../../model/tiles/tiles';

/** What the player's claims depend on. The seats are the server's. */
interface ClaimSituation {
  seat: number;
  hand: readonly Tile[];
  melds: readonly MahComb[];
  joker: Tile;
  discard: Tile;
  discarder: number;
}

export type Claim = 'chow' | 'pung' | 'kong';
export type Seal = 'win' | Claim | 'pass';

/** From left to right. */
const SEAL_POWERS: [Seal, number][] = [
  ['win', POWER.POWER_ID_HU],
  ['chow', POWER.POWER_ID_CHOW],
  ['pung', POWER.POWER_ID_PUNG],
  ['kong', KONG_POWERS],
  ['pass', POWER.POWER_ID_CANCEL],
];

export const SEALS: readonly Seal[] = SEAL_POWERS.map(([seal]) => seal);

export const sealsFor = (powers: readonly number[]): Seal[] =>
  SEAL_POWERS.filter(([, bits]) => powers.some(power => power & bits)).map(([seal]) => seal);

function kongOptions(tests: MeldTests, { seat, hand, melds, discard, discarder }: ClaimSituation): MahComb[] {
  // On the own turn the last discard is no longer to be had.
  const claimed = isFull(hand) ? [] : tests.testMkong(hand, discard, discarder);
  const kinds = [claimed, tests.testCkong(hand, seat), tests.testTkong(melds, hand)];
  return (kinds.find(kongs => kongs.length) ?? []).sort((a, b) => a.mahs[0] - b.mahs[0]);
}

/** The melds that each claim could make, in the order in which they are offered. */
export function claimOptions(tests: MeldTests, situation: ClaimSituation): Record<Claim, MahComb[]> {
  const { hand, joker, discard, discarder } = situation;
  return {
    chow: tests
      .testChow(hand, discard, discarder)
      .filter(
        ({ mahs }, i, all) =>
          !mahs.includes(joker) && !all.slice(0, i).some(one => mahSequal(one.mahs, mahs)),
      ),
    pung: tests.testPung(hand, discard, discarder).slice(0, 1),
    kong: kongOptions(tests, situation),
  };
}

const ownTiles = ({ flag, mahs, ins }: MahComb): Tile[] =>
  flag === ENUM_CMF.CMF_TKONG ? [mahs[0]] : delMahs(mahs, ins);

/** The tiles of the hand that the claims behind these seals would use. */
export function tilesToRaise(seals: readonly Seal[], options: Record<Claim, MahComb[]>): Tile[] {
  const used = (claim: Claim) => (seals.includes(claim) ? options[claim].flatMap(ownTiles) : []);
  return [...used('kong'), ...used('pung'), ...somesOnes(used('chow'))];
}
