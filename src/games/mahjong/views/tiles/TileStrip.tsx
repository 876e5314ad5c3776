import type { NodeProps } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import { MjTile } from './CardMj';
import { breadthOf, groupSpots, type TileGroup } from './groupSpots';
import { TILE } from './layout';

interface Props extends NodeProps {
  groups: readonly TileGroup[];
  /** Its copies get the wild mark. */
  joker?: Tile;
  /** Between two groups, at scale 1. */
  gap?: number;
}

/** Groups of lying tiles from left to right. The node is as large as they are, around its `anchor`. */
export const TileStrip = ({ groups, joker, gap = 20, ...props }: Props) => {
  const widths = groups.map(group => breadthOf(group) * TILE.width);
  const widthOf = (count: number) => widths.slice(0, count).reduce((sum, width) => sum + width + gap, 0);
  const width = Math.max(0, widthOf(groups.length) - gap);
  const left = -width * (props.anchor?.[0] ?? 0.5);
  const marks = (tile: Tile) => ({ isWild: tile === joker });
  const spots = groups.flatMap((group, i) =>
    groupSpots({ marks, ...group }, [left + widthOf(i) + widths[i] / 2, TILE.depth / 2], 1),
  );
  return (
    <node name="tiles" size={[width, TILE.height]} {...props}>
      {spots.map(({ look, x, y }) => (
        <MjTile look={look} at={[x, y]} />
      ))}
    </node>
  );
};
