import { type ComponentClass, Edges, Layout, Mask, type NodeProps, part, ScrollView } from '#engine';
import { Button, Icon, Money, Page, Piece, ProgressBar, RedDot, Row, SignButton, Text, withTap } from '#kit';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { margin } from './margins';
import { RoomGrid } from './roomGrid';

/** The games that have rooms, in the order of their tabs. */
const games = [42038, 42061, 42059, 42228, 42205, 42092, 42208, 42210, 42225, 42083];

const tab: [number, number] = [184, 60];

const GameTab = ({ gameId }: { gameId: number }) => {
  const { name } = GameInfoList[gameId]!;
  return (
    <Piece
      art="panel-dark"
      active={false}
      {...withTap({ on: 'onGameBtn', data: gameId }, { name: `Toggle${gameId}`, size: tab })}
    >
      <Text style="lightStrong" text={name} size={[160, 40]} />
      <Piece art="tab-on" name="checkmark" size={tab} active={false}>
        <Text style="title" outline="" fontSize={26} text={name} size={[160, 40]} />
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
    <Money icon="coin" label="sr" on="onBtnShop" data="gold" at={[-165, 0]} />
    <RedDot name="storeRedPointNode" active={false} at={[-47, 20]} />
    <Money icon="diamond" label="yb" on="onBtnShop" data="zuanshi" width={200} at={[90, 0]} />
  </node>
);

const Title = () => (
  <node size={[372, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
    <Piece art="panel-title" size={[280, 72]} at={[66, 0]}>
      <Text name="title" style="title" size={[180, 48]} />
    </Piece>
  </node>
);

const hidden = { active: false };

/** How long an offer lasts. */
const TimeLeft = ({ name }: { name: string }) => (
  <Piece art="progress-bg" name="timeBg" size={[104, 28]} at={[0, 41]}>
    <Text name={name} style="number" fontSize={20} size={[96, 26]} />
  </Piece>
);

/** Which room suits the player, the contests, and the offers of the landlord game. Small screens scroll it. */
const Notices = () => (
  <ScrollView
    name="notices"
    horizontal
    vertical={false}
    contentName="entries"
    with={[
      part(Mask),
      part(Edges, { left: margin.edge, right: margin.quickStart, bottom: 8, keepSafe: true }),
    ]}
    size={[0, 112]}
  >
    <Row name="entries" spacing={16}>
      <Piece art="panel-dark" name="recommended" size={[440, 64]}>
        <Icon icon="star" width={40} at={[-184, 0]} />
        <Text style="light" text="推荐" anchor={[0, 0.5]} at={[-154, 0]} />
        <Text
          name="quickStartGameLabel"
          style="lightStrong"
          color="#FFE49A"
          align="left"
          size={[300, 40]}
          anchor={[0, 0.5]}
          at={[-94, 0]}
        />
      </Piece>
      <Piece art="panel-dark" name="auditionInfo" size={[330, 64]} {...hidden}>
        <Text style="light" text="比赛积分" anchor={[0, 0.5]} at={[-148, 0]} />
        <Text name="auditionScore" style="number" anchor={[0, 0.5]} at={[-42, 0]} />
        <Button name="resetScoreNode" text="重置" size={[96, 56]} on="onBtnResetScoreCB" at={[110, 0]} />
      </Piece>
      <SignButton name="auditionBtn" icon="trophy" text="海选赛" on="onBtnAudition" {...hidden}>
        <RedDot name="auditionBtnRed" at={[34, 40]} />
      </SignButton>
      <SignButton name="daJiangSai" icon="crown" text="大奖赛" on="onBtnDaJiangSai" {...hidden} />
      <SignButton name="xianShangSai" icon="rank" text="线上赛" on="onBtnShuangKouSai" {...hidden} />
      <SignButton name="dvddzIcon" icon="friends" text="斗地主" on="onGotoGameBtn" {...hidden} />
      <SignButton name="infiniteCoinsBtn" icon="coin" text="无限金币" on="onBtnInfiniteCoins" {...hidden}>
        <TimeLeft name="infiniteCoinsTime" />
      </SignButton>
      <SignButton
        name="LiabilityFreeGiftBtn"
        icon="gift"
        text="无损礼包"
        on="onBtnLiabilityFreeGift"
        {...hidden}
      >
        <TimeLeft name="LiabilityFreeGiftTime" />
      </SignButton>
    </Row>
  </ScrollView>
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
  <Page name="roomList" component={view} help="onBtnHelp">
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
            alignY: 'center',
            paddingLeft: margin.edge,
            paddingRight: margin.edge,
            spacingX: 25,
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
      on="onQuickStartGameBtn"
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
