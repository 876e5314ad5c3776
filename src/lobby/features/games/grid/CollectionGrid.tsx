import { calls, type NodeProps, part, Skeleton, Sprite } from '#engine';
import { Badge, Button, Column, Icon, Piece, ProgressBar, Row, Text, withTap } from '#kit';
import { FitInside } from '#kit/fitInside';
import { margin } from '#lobby/base/screens/margins';
import { moreGameItem } from '../more/moreGameItem';
import { moreGamePage } from '../more/moreGamePage';
import { TopGameItem } from '../more/topGameItem';
import { TopGamePage } from '../more/topGamePage';
import { gridPlace } from './GameGrid';
import { Ticket, TileMarks, tileSize } from './GameTile';
import { BIG_TILES, GameItem } from './gameItem';
import { HallGameInfoLayer } from './hallGameInfoLayer';

const GAP = 20;
const scaled = (scale: number): [number, number] => [tileSize[0] * scale, tileSize[1] * scale];

/** The large tiles are as wide as three in a row, the small ones as four. */
const large = 1.06;
const small = 0.775;
const width = 3 * scaled(large)[0] + 2 * GAP;
const height = scaled(large)[1] + GAP + scaled(small)[1];

interface TileProps extends NodeProps {
  scale?: number;
}

/** A tile of the collection edition. The first ones show their games in motion. */
export const CollectionTile = ({ scale = 1, ...props }: TileProps) => (
  <node
    {...withTap({ on: calls<GameItem>('onEnterGameBtn') }, { size: scaled(scale), ...props })}
    component={GameItem}
  >
    <node scale={scale}>
      <Sprite name="smallIcon" size={tileSize} active={false} />
      <Skeleton name="bigAniIcon" size={tileSize} active={false} />
      <Ticket name="ticketSmallAni" at={[92, -12]} />
      <Ticket name="ticketBigAni" at={[92, -12]} />
      <Sprite name="rigthSmallTipsNode" anchor={[0, 0.5]} at={[-134, 92]} active={false} />
      <Sprite name="rigthBigTipsNode" anchor={[0, 0.5]} at={[-134, 92]} active={false} />
      <TileMarks />
    </node>
  </node>
);

/** How far the download of an entry is, over its picture. */
const Download = ({ size }: { size: [number, number] }) => (
  <Piece
    art="panel-dark"
    {...withTap({ on: calls<GameItem>('onShowTipBtn') }, { name: 'mask', size })}
    active={false}
  >
    <Text name="progressLabel" style="number" at={[0, 14]} />
    <ProgressBar name="progressBar" width={size[0] - 24} height={20} at={[0, -16]} />
  </Piece>
);

/** Its game can have a tile of the grid as well. */
const Recommended = () => (
  <node name="TopGamePage" component={TopGamePage} size={scaled(large)}>
    <Row name="layout" size={scaled(large)} />
    <node
      {...withTap({ on: calls<GameItem>('onEnterGameBtn') }, { name: 'gameBaseItem', size: scaled(large) })}
      component={TopGameItem}
      active={false}
    >
      <node name="spine" size={scaled(large)} />
      <Badge text="今日推荐" at={[88, 100]} />
      <Download size={scaled(large)} />
    </node>
  </node>
);

const entry: [number, number] = [112, 90];

const Further = () => (
  <node name="MoreGamePage" component={moreGamePage} size={[entry[0], 360]}>
    <Column name="layout" spacing={8} size={[entry[0], 290]} at={[0, 35]} />
    <node
      {...withTap({ on: calls<TopGameItem>('onEnterGameBtn') }, { name: 'gameBaseItem', size: entry })}
      component={moreGameItem}
      active={false}
    >
      <Sprite name="icon" size={entry} />
      <Download size={entry} />
    </node>
    <Button
      name="moreBtn"
      text="更多"
      size={[entry[0], 56]}
      on={calls<moreGamePage>('onBtnMore')}
      at={[0, -150]}
    />
  </node>
);

const tiles = Array.from({ length: 5 }, (_, i) => (
  <CollectionTile name={`gameBtn${i}`} scale={i < BIG_TILES ? large : small} active={false} />
));

/** The games of the collection edition, with the strips beside them. */
export const CollectionGrid = () => (
  <node
    name="hallGameInfoLayer"
    component={HallGameInfoLayer}
    with={[gridPlace(margin.left + margin.mascot)]}
  >
    <Row spacing={GAP} alignX="center" size={[width + GAP + entry[0], height]} with={[part(FitInside)]}>
      <Column spacing={GAP} size={[width, height]}>
        <Row spacing={GAP} alignX="center" size={[width, scaled(large)[1]]}>
          {tiles.slice(0, BIG_TILES)}
          <Recommended />
        </Row>
        <Row spacing={GAP} alignX="center" size={[width, scaled(small)[1]]}>
          {tiles.slice(BIG_TILES)}
          <node
            {...withTap(
              { on: calls<HallGameInfoLayer>('onMoreGameBtn') },
              { name: 'moreGameBtn', size: scaled(small) },
            )}
            active={false}
          >
            <Sprite src="hall:res/texture/moreGames/folder" size={scaled(small)} />
            <Icon icon="plus" width={72} at={[0, 21]} />
          </node>
        </Row>
      </Column>
      <Further />
    </Row>
  </node>
);
