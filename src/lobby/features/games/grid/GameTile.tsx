import { ClipPlayer, type ComponentClass, calls, type NodeProps, part, Sprite } from '#engine';
import { Badge, Icon, Piece, ProgressBar, Text, withTap } from '#kit';
import type { GameButton } from './gameButton';
import type { GridTile } from './gridTile';

/** The size of a tile's picture; the last 4 of its height are shadow. */
export const tileSize: [width: number, height: number] = [256, 204];

interface Props extends NodeProps {
  view: ComponentClass;
}

/** It keeps to the tile's right edge. */
const Contest = ({ scale, ...props }: { name: string; text: string; scale: number }) => (
  <Badge {...props} scale={scale} at={[134 - 44 * scale, 94]} active={false} />
);

/** What a tile can tell of its game, over the picture. */
export const TileMarks = ({ scale = 1 }: { scale?: number }) => (
  <>
    <Contest name="matchTag" text="海选赛" scale={scale} />
    <Contest name="xianShangTag" text="线上赛" scale={scale} />
    <Piece
      art="panel-dark"
      {...withTap(
        { on: calls<GameButton>('onShowTipBtn') },
        { name: 'updateMask', size: [245, 140], at: [0, 26] },
      )}
      active={false}
    >
      <Text name="updateText" style="title" fontSize={40} at={[0, 38]} />
      <ProgressBar name="updateProgressNode" width={196} height={28} at={[0, -2]} />
      <Text name="updateIng" style="light" fontSize={32} text="下载中" at={[0, -42]} />
      <Text name="updateFinish" style="light" fontSize={32} text="下载完成" at={[0, -42]} active={false} />
      <Text name="decompressNode" style="light" fontSize={32} text="解压中" at={[0, -42]} active={false} />
    </Piece>
  </>
);

export const Ticket = (props: NodeProps) => (
  <Icon
    icon="ticket"
    width={56}
    {...props}
    active={false}
    with={[part(ClipPlayer, { defaultClip: 'pulse', playOnLoad: true })]}
  />
);

/** A game with its picture. */
export const GameTile = ({ view, ...props }: Props) => (
  <node
    {...withTap({ on: calls<GridTile>('onEnterGameBtn') }, { size: tileSize, ...props })}
    component={view}
  >
    <Sprite name="gameIcon" size={tileSize} />
    <Ticket name="ticketAni" at={[92, -12]} />
    <Sprite name="leftTopTipsNode" anchor={[0, 0.5]} at={[-134, 92]} active={false} />
    <TileMarks />
  </node>
);
