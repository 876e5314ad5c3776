import { calls, Edges, part, Sprite } from '#engine';
import { withTap } from '#kit';
import { margin } from '#lobby/base/screens/margins';
import { gameMore } from '../more/gameMore';
import { GameTile, tileSize } from './GameTile';
import { gameItem_DVSK } from './gameItem_DVSK';
import { HallGameInfoLayer_DVSK } from './hallGameInfoLayer_DVSK';

/** With more games, the last place leads to the others. */
const TILES = 8;
const NOTICE = 48;

/** Between the panels: below the marquee and above the quick start. */
const place = part(Edges, {
  left: margin.left,
  right: margin.edge,
  keepSafe: true,
  top: margin.top + NOTICE + 12,
  bottom: margin.bottom + 12,
});

const small = 0.29;
const [width, height] = tileSize.map(length => length * small);

/** A folder with the pictures of the first games in it. */
const MoreGames = () => (
  <node
    {...withTap({ on: calls<gameMore>('onBtnOpenMoreGame') }, { name: 'gameMoreBtn', size: tileSize })}
    component={gameMore}
    active={false}
  >
    <Sprite src="hall:res/texture/moreGames/folder" size={tileSize} />
    <node name="ZW_More_List" at={[0, 26]}>
      {[0, 1, 2, 3].map(i => (
        <Sprite
          name={`icon${i}`}
          size={[width, height]}
          at={[(i % 2 ? 1 : -1) * (width / 2 + 5), (i < 2 ? 1 : -1) * (height / 2 + 4)]}
        />
      ))}
    </node>
  </node>
);

/** The games in the middle of the lobby. */
export const GameGrid = () => (
  <node name="hallGameInfoLayer" component={HallGameInfoLayer_DVSK} with={[place]}>
    {Array.from({ length: TILES }, (_, i) => (
      <GameTile name={`gameBtn${i}`} view={gameItem_DVSK} active={false} />
    ))}
    <MoreGames />
  </node>
);
