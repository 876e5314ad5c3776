import { calls, Edges, Layout, part, ScrollView } from '#engine';
import { Backdrop, Money, Page } from '#kit';
import { MovingWallpaper } from '#lobby/base/wallpaper/index';
import { CollectionTile } from '../grid/CollectionGrid';
import { QuickStartButton } from '../grid/QuickStartButton';
import { MoreGameList } from './moreGameList';

const EDGE = 24;

export default (
  <Page name="moreGameList" component={MoreGameList} title="更多游戏">
    <Backdrop name="lobbyBgNode" picture="bg-lobby" size={[1500, 750]} />
    <MovingWallpaper name="lobbyAniBg" active={false} with={[part(Edges, { horizontalCenter: 0 })]} />
    <ScrollView
      name="games"
      horizontal
      vertical={false}
      with={[part(Edges, { left: 0, right: 0, top: 130, bottom: 130, keepSafe: true })]}
    >
      <node
        name="content"
        size={[0, 428]}
        with={[
          part(Layout, {
            type: 'grid',
            rows: 2,
            resize: 'container',
            alignY: 'center',
            paddingLeft: EDGE,
            paddingRight: EDGE,
            spacingX: 28,
            spacingY: 20,
          }),
        ]}
      />
    </ScrollView>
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
    <QuickStartButton />
    <node name="templates" active={false}>
      <CollectionTile name="gameItem" />
    </node>
  </Page>
);
