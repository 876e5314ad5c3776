import { calls, Edges, part, Skeleton, Sprite } from '#engine';
import { Backdrop, Button, Layer, nearBar, Piece, PlainBar, Tabs, Text } from '#kit';
import { FitInside } from '#kit/fitInside';
import { Purses, shopArt } from '#lobby/base/offer/index';
import { cardArt } from './awardLook';
import { Cards } from './CardFan';
import { HeldSide } from './held/HeldSide';
import { MonthCardLayer } from './monthCardLayer';
import { MonthCardConfig, WeekCardConfig } from './monthConfig';
import { mascot, purchase } from './puppets';
import { ShopSide } from './ShopSide';
import { showAutoRenewal } from './terms/autoRenewal';

const BAR = 86;

const Speech = () => (
  <Sprite name="speech" src={cardArt('speech')} size={[372, 150]} at={[-268, -206]}>
    <Text name="promise" at={[0, 38]} />
    <Text name="Label_awardTotal" style="amount" fontSize={42} at={[0, -12]} />
    <Text
      name="Label_Buy"
      text={'完成每日任务并领奖可增\n加累计任务奖励进度哦！'}
      lineHeight={40}
      at={[0, 12]}
    />
  </Sprite>
);

export default (
  <Layer name="monthCardLayer" component={MonthCardLayer}>
    <Backdrop picture={shopArt('bg-shop')} keepsTop />
    <node with={[part(Edges, { left: 0, right: 0, top: 0, bottom: 0, keepSafe: true })]}>
      <node size={[1334, 750]} with={[part(FitInside), nearBar]}>
        <Cards at={[-316, 60]} />
        <Skeleton name="Sprite_player" puppet={mascot} scale={0.46} at={[-560, -220]} />
        <Speech />
        <Piece art="panel" size={[700, 612]} at={[290, -46]}>
          <Tabs
            name="Button_menu"
            items={{ Button_week: WeekCardConfig.name, Button_month: MonthCardConfig.name }}
            on={calls<MonthCardLayer>('onBtnMenu')}
            tab={[305, 64]}
            gap={14}
            at={[0, 246]}
          />
          <ShopSide />
          <HeldSide />
        </Piece>
      </node>
    </node>
    <PlainBar title="周卡月卡" />
    <node size={[820, BAR]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <Button name="Button_xfxy" text="自动续费协议" on={showAutoRenewal} size={[240, 64]} at={[-270, 0]} />
      <Purses at={[140, 0]} />
    </node>
    <Layer name="buyShade" dim={0.7} active={false}>
      <Skeleton name="Sprite_buy" puppet={purchase} />
    </Layer>
  </Layer>
);
