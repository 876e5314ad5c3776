import { unseenTiles } from '#games/mahjong/model/rules/unseenTiles';
import { delMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { getRank, isNumberTile, type Tile } from '#games/mahjong/model/tiles/tiles';
import type { SeatView } from '../rules/seatView';
import { tilesMissing } from './tilesMissing';

/** How far a tile is from the middle of a suit, where it has the most neighbours. */
const remoteness = (tile: Tile): number => (isNumberTile(tile) ? Math.abs(getRank(tile) - 5) : 5);

/** The discard that leaves the fewest tiles missing, and among these the most unseen tiles that would help. */
export function bestDiscard({ tiles, seats, wild, rights }: SeatView): Tile {
  const open = seats.flatMap(({ melds, discards }) => [...discards, ...melds.flatMap(meld => meld.mahs)]);
  const unseen = [...unseenTiles([...tiles, ...open], wild)];
  const plain = rights.discards.filter(tile => tile !== wild);
  const choices = (plain.length ? plain : rights.discards).map(tile => {
    const left = delMahs(tiles, [tile]);
    return { tile, left, missing: tilesMissing(left, wild) };
  });
  const fewest = Math.min(...choices.map(choice => choice.missing));
  const usefulTo = (left: Tile[]) =>
    unseen.reduce(
      (sum, [tile, copies]) => (tilesMissing([...left, tile], wild) < fewest ? sum + copies : sum),
      0,
    );
  return choices
    .filter(({ missing }) => missing === fewest)
    .map(({ tile, left }) => ({ tile, useful: usefulTo(left) }))
    .sort((a, b) => b.useful - a.useful || remoteness(b.tile) - remoteness(a.tile))[0].tile;
}
