import { calls, Edges, Layout, type NodeProps, part, Skeleton, Sprite } from '#engine';
import { Badge, Column, fill, Icon, nearBar, Piece, ProgressBar, Row, Text, withTap } from '#kit';
import { FitInside } from '#kit/fitInside';
import { HOSTESS, margin } from '#lobby/base/screens/margins';
import { moreGameItem } from '../more/moreGameItem';
import { moreGamePage } from '../more/moreGamePage';
import { TopGameItem } from '../more/topGameItem';
import { TopGamePage } from '../more/topGamePage';
import { Ticket, TileMarks, tileSize } from './GameTile';
import { BIG_TILES, GameItem } from './gameItem';
import { HallGameInfoLayer } from './hallGameInfoLayer';

export const lobbyArt = (name: string): string => `hall:res/texture/lobby/${name}`;

const scaled = (scale: number): [number, number] => [tileSize[0] * scale, tileSize[1] * scale];

/** Three large tiles in a row, and four small ones beside the further games. */
const AREA: [number, number] = [864, 370];
const large = 275 / tileSize[0];
const small = 165 / tileSize[0];

interface TileProps extends NodeProps {
  scale?: number;
}

/** Makes up for the scale of a small tile, so that its marks stay readable. */
const legible = (scale: number): number => Math.max(1, 1 / scale);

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
      <Sprite
        name="rigthSmallTipsNode"
        anchor={[0, 0.5]}
        scale={legible(scale)}
        at={[-134, 92]}
        active={false}
      />
      <Sprite name="rigthBigTipsNode" anchor={[0, 0.5]} at={[-134, 92]} active={false} />
      <TileMarks scale={legible(scale)} />
    </node>
  </node>
);

/** How far the download of an entry is, over its picture. */
const Download = ({ width }: { width: number }) => (
  <Piece
    art="panel-dark"
    {...withTap({ on: calls<GameItem>('onShowTipBtn') }, { name: 'mask', with: [fill] })}
    active={false}
  >
    <Text name="progressLabel" style="number" at={[0, 14]} />
    <ProgressBar name="progressBar" width={width - 24} height={20} at={[0, -16]} />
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
      {/* Its picture has a gold ring around the tile. */}
      <node name="spine" size={[270 * large, 218 * large]} />
      {/* Beside many further games the tile is smaller. */}
      <Badge text="今日推荐" scale={1.25} at={[58, 106]} />
      <Download width={scaled(large)[0]} />
    </node>
  </node>
);

const entry: [number, number] = [130, 90];

/** The first of the further games on a plate that grows upwards, and the way to all of them. */
const Further = () => (
  <Sprite
    name="MoreGamePage"
    src={lobbyArt('plate')}
    component={moreGamePage}
    size={[144, 131]}
    anchor={[1, 0]}
    with={[
      part(Edges, { right: 0, bottom: 0 }),
      part(Layout, { type: 'column', resize: 'container', paddingTop: 7 }),
    ]}
  >
    <Column name="layout" spacing={8} />
    <node
      {...withTap({ on: calls<TopGameItem>('onEnterGameBtn') }, { name: 'gameBaseItem', size: entry })}
      component={moreGameItem}
      active={false}
    >
      <Sprite name="icon" size={[124, 71]} with={[part(Edges, { top: 3 })]} />
      <Sprite src={lobbyArt('entry-frame')} with={[fill]} />
      <Text name="caption" style="title" fontSize={20} size={[122, 28]} with={[part(Edges, { bottom: 1 })]} />
      <Download width={entry[0]} />
    </node>
    <node {...withTap({ on: calls<moreGamePage>('onBtnMore') }, { name: 'moreBtn', size: [144, 54] })}>
      <Piece art="btn-jade" size={[entry[0], 40]}>
        <Text style="jade" fontSize={21} text="更多" />
      </Piece>
    </node>
  </Sprite>
);

const tiles = Array.from({ length: 5 }, (_, i) => (
  <CollectionTile name={`gameBtn${i}`} scale={i < BIG_TILES ? large : small} active={false} />
));

const MoreGames = () => (
  <node
    {...withTap(
      { on: calls<HallGameInfoLayer>('onMoreGameBtn') },
      { name: 'moreGameBtn', size: scaled(small) },
    )}
    active={false}
  >
    <Sprite src="hall:res/texture/moreGames/folder" size={scaled(small)} />
    <Icon icon="plus" width={60} at={[0, 20]} />
  </node>
);

/** The games of the collection edition, with the strips beside them. */
export const CollectionGrid = () => (
  <node
    name="hallGameInfoLayer"
    component={HallGameInfoLayer}
    with={[part(Edges, { left: HOSTESS, right: margin.edge, top: 172, bottom: 184, keepSafe: true })]}
  >
    <node
      size={AREA}
      anchor={[1, 0.5]}
      with={[part(Edges, { right: 0 }), part(FitInside, { largest: 1.12 }), nearBar]}
    >
      <Row
        name="largeGames"
        spacing={20}
        alignX="center"
        size={[AREA[0], scaled(large)[1]]}
        anchor={[0, 0.5]}
        with={[part(Edges, { left: 0, top: 0 })]}
      >
        <Recommended />
        {tiles.slice(0, BIG_TILES)}
      </Row>
      <Row
        name="smallGames"
        spacing={14}
        alignX="center"
        size={[702, scaled(small)[1]]}
        anchor={[0, 1]}
        with={[part(Edges, { left: 0, top: 239 })]}
      >
        {tiles.slice(BIG_TILES)}
        <MoreGames />
      </Row>
      <Further />
    </node>
  </node>
);
