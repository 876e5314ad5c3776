import { calls, Edges, part } from '#engine';
import { art, fill, Money, Page, Piece, RedDot, Text, withTap } from '#kit';
import { Fitted } from '#lobby/base/offer/index';
import { BEAD, TOKEN, treasureArt, Wine } from '../items/parts';
import { Box } from './Box';
import { DrawPage, Round } from './DrawPage';
import { Marquee } from './Marquee';
import { ShopPage } from './ShopPage';
import { TaskPage } from './TaskPage';
import { TreasureView } from './treasureView';

const TAB: [number, number] = [204, 84];
const tabs = [
  ['迎新寻宝', treasureArt('chest-jade-shut')],
  ['活动任务', art('icon-task')],
  ['福利商店', TOKEN],
];

const Tabs = () => (
  <node size={[204, 750]} with={[part(Edges, { left: 24, verticalCenter: 0, keepSafe: true })]}>
    {tabs.map(([text, picture], i) => (
      <Wine
        {...withTap(
          { on: calls<TreasureView>('onBtnLeftPage'), data: i },
          { name: `tab${i}`, size: TAB, at: [0, 193 - 96 * i] },
        )}
      >
        <Text style="lightStrong" fontSize={28} text={text} at={[28, 1]} />
        <Piece art="cell-on" name="chosen" size={TAB}>
          <Text style="gold" fontSize={28} text={text} at={[28, 1]} />
        </Piece>
        <Fitted picture={picture} size={[54, 54]} at={[-63, 1]} />
        <RedDot name="redPoint" at={[94, 34]} />
      </Wine>
    ))}
  </node>
);

const Purses = () => (
  <node size={[800, 112]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
    <Money
      icon="diamond"
      label="diamonds"
      on={calls<TreasureView>('onBtnShop')}
      data="zuanshi"
      width={200}
      at={[-325, 0]}
    />
    <Money icon="coin" label="gold" on={calls<TreasureView>('onBtnShop')} data="gold" at={[-76, 0]} />
    <Money
      name="beadPurse"
      icon={BEAD}
      label="beads"
      on={calls<TreasureView>('onBtnBeads')}
      width={200}
      at={[173, 0]}
    />
  </node>
);

export default (
  <Page
    name="TreasureView"
    component={TreasureView}
    title="新春寻宝"
    background={treasureArt('bg-new-year')}
    shade={false}
    help={calls<TreasureView>('onBtnRule')}
  >
    <Box />
    <node name="front" with={[fill]}>
      <DrawPage />
      <TaskPage />
      <ShopPage />
      <Tabs />
      <Round
        name="btnFeedback"
        icon="service"
        text="反馈"
        on={calls<TreasureView>('onBtnFeedback')}
        left={20}
      />
      <Purses />
      <Marquee />
    </node>
  </Page>
);
