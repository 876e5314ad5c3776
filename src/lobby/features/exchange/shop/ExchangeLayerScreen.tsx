/*
 * Lays out the exchange shop: a rail of tabs on the left, product lists and rank panel beside it,
 * and a bar on top. Lists and rank panel share one place, and the panel starts hidden. The same
 * function builds the layer for both variants, which bring their own rail, ink and waiting
 * behaviour. The layout holds no logic; taps go to the views that are attached to the nodes.
 */
import { calls, Edges, part, Sprite } from '#engine';
import { art, Backdrop, CheckBox, Layer, nearBar, Text } from '#kit';
import { FitInside } from '#kit/fitInside';
import { Rail, RailTab, RailView, Shelves, shopArt } from '#lobby/base/offer/index';
import { categories } from '../model/categories';
import { exchangeArt } from '../pictures';
import { plain, skinned, type Variant } from '../variants';
import { RankPanel } from './ExchangeRank';
import { ExchangeLayer } from './exchangeLayer';
import { Pills } from './Pills';
import { ProductLists } from './productLists';
import { TopBar } from './TopBar';

/** In the order of `Tab`. */
const tabs = [
  { label: '福利活动', icon: art('icon-gift') },
  { label: '实物购买', icon: art('icon-shop') },
  { label: '视频会员', icon: art('icon-play') },
  { label: '游戏道具', icon: 'hall:res/texture/parts/rose' },
  { label: '福卡购买', icon: exchangeArt('icon-fuka') },
  { label: '排行榜', icon: art('icon-rank') },
];

/**
 * Both lists end at the same lower edge, -316. The small one is 548 high and centred at -42, so it
 * stops at 232 and leaves room for the bar of sub tabs, which begins at 244. The large one is 632
 * high and reaches up to 316, so it would run under that bar. The pills follow the order of
 * `categories`, so the index of a tapped pill is also that of its category.
 */
const Lists = ({ dimsWait }: { dimsWait: boolean }) => (
  <node name="lists" at={[115, -46]} with={[part(ProductLists, { dimsWait })]}>
    <Sprite name="subTabBar" src={shopArt('rail')} size={[1060, 66]} at={[0, 277]} active={false}>
      <Pills
        name="subTabs"
        captions={categories.map(({ caption }) => caption)}
        on={calls<ProductLists>('onBtnSubTab')}
        anchor={[0, 0.5]}
        at={[-522, 0]}
      />
      <CheckBox
        name="Button_EnoughBox"
        style="light"
        text="当前可购买"
        on={calls<ProductLists>('onBtnEnoughBox')}
        at={[338, 0]}
      />
    </Sprite>
    <Sprite name="scenery" src="hall:res/texture/scenery/teahouse" at={[0, -48]} active={false} />
    <Shelves name="smallList" columns={5} size={[1070, 548]} at={[0, -42]} />
    <Shelves name="largeList" columns={5} size={[1070, 632]} />
    <node name="Sprite_ExchangeContent_NoMsg" active={false} at={[-180, 0]}>
      <Sprite src={exchangeArt('goods-parcel')} opacity={170} at={[0, 30]} />
      <Text style="light" fontSize={28} text="暂无可购买的商品" at={[0, -90]} />
    </node>
  </node>
);

/**
 * The backdrop lies outside the node that keeps to the safe area, so it isn't held back by its
 * margins. Rail, lists and ranks sit in a box of 1334 by 750 that is fitted as a whole, which lets
 * their positions be fixed numbers. The bar comes last and is therefore drawn over the rest. Each
 * tab gets its position in `tabs` as index and as data, so moving an entry changes what its tap
 * reports.
 */
const shop = (variant: Variant) => (
  <Layer name="ExchangeLayer" with={[part(ExchangeLayer, { variant })]}>
    <Backdrop picture={shopArt('bg-shop')} keepsTop />
    <node with={[part(Edges, { left: 0, right: 0, top: 0, bottom: 0, keepSafe: true })]}>
      <node size={[1334, 750]} with={[part(FitInside), nearBar]}>
        <Rail plate={variant.rail} with={[part(RailView, { ink: variant.ink })]}>
          {tabs.map((tab, index) => (
            <RailTab {...tab} index={index} data={index} />
          ))}
        </Rail>
        <Text
          name="Sprite_IOSTips"
          style="scene"
          fontSize={20}
          text={'活动及奖品\n与设备厂商无关'}
          at={[-546, -306]}
          active={false}
        />
        <Lists dimsWait={variant.dimsWait} />
        <RankPanel name="Sprite_PaiHang" at={[115, -46]} active={false} />
      </node>
    </node>
    <TopBar variant={variant} />
  </Layer>
);

/**
 * Both variants are complete layouts, built when the module loads.
 */
export default shop(plain);
export const withSkin = shop(skinned);
