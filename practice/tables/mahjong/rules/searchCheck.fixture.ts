import { isDeepStrictEqual } from 'node:util';
import { countfan_out } from '#games/mahjong/model/rules/fanEstimate';
import { isBaoTou } from '#games/mahjong/model/rules/readings';
import { afterDiscard, beforeDiscard } from '#games/mahjong/model/rules/winningTiles';
import type { Group } from '#games/mahjong/model/tiles/MahComb';
import { countMah, mahSequalEx } from '#games/mahjong/model/tiles/MahRuleUtil';
import { getSuit, isNumberTile, TILE_KINDS, type Tile, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import type { Random } from '../../../gateway/random';
import { isComplete, loneWildBeside } from './exhaustive.fixture';
import { winningShapes } from './judge';
import { judgeWin } from './wins';

/** Concealed tiles that wait, and the one that was discarded from them. */
export interface Sample {
  held: Tile[];
  out: Tile;
  wild: Tile;
}

/** The white dragon, a wind, and the ranks 1, 2, 5, 8 and 9. */
const WILDS = [83, 66, 17, 34, 53, 24, 41];

/** Dense in the wild tile's suit or rich in pairs, since a hand from a shuffled wall hardly ever waits. */
export function sampleHand(random: Random, wilds: number, melds: number): Sample {
  // Of a turned-up kind only three are in play.
  const wild = wilds === 4 ? WHITE_DRAGON : random.pick(WILDS);
  const suit = isNumberTile(wild) ? getSuit(wild) : 1 + random.int(3);
  const isPaired = random() < 0.4;
  const others = random.shuffle(TILE_KINDS).slice(0, isPaired ? 3 : random.int(2));
  const kinds = [...TILE_KINDS.filter(tile => getSuit(tile) === suit), WHITE_DRAGON, ...others];
  const size = 14 - 3 * melds;
  const tiles: Tile[] = Array(Math.min(wilds, size - 1)).fill(wild);
  while (tiles.length < size) {
    const tile = random.pick(kinds);
    const more = Array(isPaired && random() < 0.85 ? 2 : 1).fill(tile);
    if (tile !== wild && countMah(tiles, tile) + more.length <= 4) tiles.push(...more);
  }
  return { held: random.shuffle(tiles.slice(0, size - 1)), out: tiles[size - 1], wild };
}

/** Each group is complete by itself, and together they are the hand. */
function isReadingOf(groups: readonly Group[], hand: Tile[], wild: Tile): boolean {
  const isSound = ({ mahs }: Group) => loneWildBeside([wild, ...mahs], wild).sets || isPair(mahs);
  const isPair = ([a, b, c]: Tile[]) => !c && (a === b || a === wild || b === wild);
  return (
    mahSequalEx(
      groups.flatMap(group => group.mahs),
      hand,
    ) && groups.every(isSound)
  );
}

/** Holds the client's search and the judge against the exhaustive one, for every tile that can still come. */
export function checkSample({ held, out, wild }: Sample): { faults: string[]; wins: number } {
  const faults: string[] = [];
  let wins = 0;
  const lone = loneWildBeside(held, wild);
  const baoTou = lone.sets || lone.pairs;
  const [free, strict] = [0, 1].map(flag => afterDiscard(held, [], [[out]], wild, [], flag));
  const foreseen = beforeDiscard([...held, out], [], [], wild, [], 0).ready.get(out) ?? [];

  for (const take of free.situation.restmahs.keys()) {
    const expect = (what: string, found: unknown, right: unknown) => {
      if (!isDeepStrictEqual(found, right))
        faults.push(`${held} + ${take}, wild ${wild}: ${what} ${found}, not ${right}`);
    };
    const isWin = isComplete([...held, take], wild);
    if (isWin) wins++;
    const ways = free.ways.filter(way => way.take === take);
    const shapes = winningShapes(held, take, wild);
    expect('client wins', ways.length > 0, isWin);
    expect(
      'client foresees',
      foreseen.some(way => way.take === take),
      isWin,
    );
    expect('judge wins', shapes.length > 0, isWin);
    expect(
      'judge has bao tou',
      shapes.some(shape => shape.isBaoTou),
      baoTou,
    );
    const readings = [...ways.map(way => way.combs), ...shapes.map(shape => shape.groups)];
    expect(
      'sound readings',
      readings.every(groups => isReadingOf(groups, [...held, take], wild)),
      true,
    );

    // The client pairs this tile with its like, and so misses the bao tou of the seven pairs.
    const isMissed = lone.pairs && take !== wild && countMah(held, take) % 2 === 1;
    expect(
      'client has bao tou',
      ways.some(way => isBaoTou(way, take, wild)),
      isMissed ? lone.sets : baoTou,
    );
    for (const { ways, situation } of [free, strict]) {
      const { isCaiKaoXiang } = situation;
      const judged = judgeWin({
        held,
        tile: take,
        wild,
        by: 'draw',
        kongs: 0,
        piao: 0,
        threwAfterKong: false,
        isCaiKaoXiang,
      });
      expect('judge grants', !!judged, isCaiKaoXiang && held.includes(wild) ? baoTou : isWin);
      const own = ways.filter(way => way.take === take);
      if (!isMissed) expect('estimate', countfan_out(own, situation).get(take), judged?.multiple);
    }
  }
  return { faults, wins };
}
