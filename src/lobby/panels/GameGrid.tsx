/*
 * Builds the lobby's game area: a node with the caller's view that holds eight tappable tiles,
 * with the caller's tile component on each. The tiles start inactive and without a picture.
 */
import { type ComponentClass, Edges, part, Sprite } from '#engine';
import { withTap } from '#kit';
import { margin } from './margins';

interface Props {
  view: ComponentClass;
  tile: ComponentClass;
}

const TILES = 8;
/**
 * Height left free under margin.top; with the gap of 12, the grid begins 48 + 12 = 60 below it.
 */
const NOTICE = 48;

export const GameGrid = ({ view, tile }: Props) => (
  <node
    name="hallGameInfoLayer"
    component={view}
    with={[
      part(Edges, {
        ...{ left: margin.left, right: margin.edge, keepSafe: true },
        ...{ top: margin.top + NOTICE + 12, bottom: margin.bottom + 12 },
      }),
    ]}
  >
    {Array.from({ length: TILES }, (_, i) => (
      <node
        {...withTap({ on: 'onEnterGameBtn' }, { name: `gameBtn${i}`, size: [256, 204] })}
        component={tile}
        active={false}
      >
        <Sprite name="gameIcon" size={[256, 204]} />
      </node>
    ))}
  </node>
);
