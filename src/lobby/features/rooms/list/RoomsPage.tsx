import { type ComponentClass, calls, Edges, Layout, type NodeProps, part, ScrollView } from '#engine';
import { Button, Money, Page, Piece, ProgressBar, RedDot, Row, Text, withTap } from '#kit';
import { ENUM_GAMETYPE, GameInfoList, gamesWith } from '#lobby/base/data/gameInfoList';
import { margin } from './margins';
import { Notices } from './Notices';
import { RoomGrid } from './roomGrid';
import type { RoomListView } from './roomListView';

/** The games that have rooms, in the order of their tabs. */
const games = gamesWith(game => game.type === ENUM_GAMETYPE.EGT_SHOW_ROOM);

const tab: [number, number] = [184, 60];

const GameTab = ({ gameId }: { gameId: number }) => {
  const { name } = GameInfoList[gameId]!;
  return (
    <Piece
      art="panel-dark"
      active={false}
      {...withTap(
        { on: calls<RoomListView>('onGameBtn'), data: gameId },
        { name: `Toggle${gameId}`, size: tab },
      )}
    >
      <Text style="lightStrong" text={name} size={[148, 40]} />
      <Piece art="tab-on" name="checkmark" size={tab} active={false}>
        <Text style="title" outline="" fontSize={26} text={name} size={[148, 40]} />
      </Piece>
      <Piece art="tab-on" name="updateMask" size={tab} active={false}>
        <ProgressBar name="ProgressBar" width={160} height={32} />
        <Text name="Label" style="number" fontSize={20} />
      </Piece>
    </Piece>
  );
};

/** The player's gold and diamonds. */
const Purses = () => (
  <node size={[620, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
    <Money icon="coin" label="sr" on={calls<RoomListView>('onBtnShop')} data="gold" at={[-165, 0]} />
    <RedDot name="storeRedPointNode" active={false} at={[-47, 20]} />
    <Money
      icon="diamond"
      label="yb"
      on={calls<RoomListView>('onBtnShop')}
      data="zuanshi"
      width={200}
      at={[90, 0]}
    />
  </node>
);

const Title = () => (
  <node size={[372, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
    <Piece art="panel-title" size={[280, 72]} at={[66, 0]}>
      <Text name="title" style="title" size={[180, 48]} />
    </Piece>
  </node>
);

interface Props {
  view: ComponentClass;
  /** The tile from which the others are copied. */
  tile: NodeProps['children'];
  /** What lies behind the rooms. */
  backdrop?: NodeProps['children'];
  /** On the quick start. */
  shine?: NodeProps['children'];
}

export const RoomsPage = ({ view, tile, backdrop, shine }: Props) => (
  <Page name="roomList" component={view} help={calls<RoomListView>('onBtnHelp')}>
    {backdrop}
    <ScrollView
      name="rooms"
      horizontal
      vertical={false}
      with={[part(Edges, { left: 0, right: 0, top: margin.top, bottom: margin.bottom, keepSafe: true })]}
    >
      <node
        name="content"
        with={[
          part(Layout, {
            type: 'grid',
            rows: 2,
            alignX: 'center',
            alignY: 'top',
            paddingLeft: margin.edge,
            paddingRight: margin.edge,
            spacingX: 18,
            spacingY: 20,
          }),
          part(RoomGrid),
        ]}
      />
    </ScrollView>
    <Row
      name="leftBtnList"
      spacing={8}
      size={[0, tab[1]]}
      with={[part(Edges, { left: margin.edge, top: margin.top, keepSafe: true })]}
    >
      {games.map(gameId => (
        <GameTab gameId={gameId} />
      ))}
    </Row>
    <Notices />
    <Button
      name="quickStartBtn"
      kind="gold"
      text="快速开始"
      size={[300, 92]}
      on={calls<RoomListView>('onQuickStartGameBtn')}
      with={[part(Edges, { right: margin.edge, bottom: 20, keepSafe: true })]}
    >
      {shine}
    </Button>
    <Title />
    <Purses />
    <node name="templates" active={false}>
      {tile}
    </node>
  </Page>
);
