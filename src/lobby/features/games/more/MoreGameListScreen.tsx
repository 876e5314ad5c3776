import { calls, Edges, Layout, part, ScrollView, Skeleton, Sprite } from '#engine';
import { Backdrop, fill, Grid, Money, nearBar, Page } from '#kit';
import { HOSTESS, margin } from '#lobby/base/screens/margins';
import { MovingWallpaper } from '#lobby/base/wallpaper/index';
import { Hostess } from '#lobby/features/inventory/index';
import { CollectionTile, lobbyArt } from '../grid/CollectionGrid';
import { tileSize } from '../grid/GameTile';
import { QuickStartButton, quickStartShine } from '../grid/QuickStartButton';
import { GAP, MoreGameList, TILE } from './moreGameList';

const scale = TILE / tileSize[0];
const between = { top: 130, bottom: 130, keepSafe: true };
const lamps = [
  [-63, -258, 150],
  [103, -306, 210],
  [273, -216, 130],
] as const;

/** Beside the hostess. A single game has a gold ring. */
const Few = () => (
  <node name="few" with={[fill]}>
    {lamps.map(([x, y, width]) => (
      <Sprite src="hall:res/texture/scenery/lamp" size={[width, width / 2]} at={[x, y]} />
    ))}
    <Hostess />
    <node with={[part(Edges, { left: HOSTESS, right: margin.edge, ...between })]}>
      <node name="stand" at={[0, 30]} with={[nearBar]}>
        <Sprite
          name="ring"
          src={lobbyArt('ring')}
          size={[TILE + 10, (tileSize[1] - 4) * scale + 10]}
          at={[0, 2 * scale]}
        />
        <Grid name="shelf" columns={3} spacing={GAP} size={[3 * (TILE + GAP) - GAP, 0]} alignX="center" />
      </node>
    </node>
  </node>
);

const Many = () => (
  <node name="many" with={[fill]}>
    <Sprite color="#2E1438" opacity={107} with={[fill]} />
    <ScrollView
      name="games"
      horizontal
      vertical={false}
      with={[part(Edges, { left: 0, right: 0, ...between })]}
    >
      <node
        name="content"
        size={[0, 490]}
        with={[
          part(Layout, {
            type: 'grid',
            rows: 2,
            resize: 'container',
            alignY: 'center',
            spacingX: GAP,
            spacingY: 24,
          }),
          nearBar,
        ]}
      />
    </ScrollView>
  </node>
);

export default (
  <Page name="moreGameList" component={MoreGameList} title="更多游戏">
    <Backdrop name="lobbyBgNode" picture="bg-lobby" size={[1500, 750]} />
    <MovingWallpaper name="lobbyAniBg" active={false} with={[part(Edges, { horizontalCenter: 0 })]} />
    <Few />
    <Many />
    <node size={[620, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <Money icon="coin" label="sr" on={calls<MoreGameList>('onBtnShop')} data="gold" at={[-90, 0]} />
      <Money
        icon="diamond"
        label="yb"
        on={calls<MoreGameList>('onBtnShop')}
        data="zuanshi"
        width={226}
        at={[178, 0]}
      />
    </node>
    <QuickStartButton>
      <Skeleton name="quickStartGameAni" puppet={quickStartShine} startAnimation="animation2" />
    </QuickStartButton>
    <node name="templates" active={false}>
      <CollectionTile name="gameItem" scale={scale} />
    </node>
  </Page>
);
