import { calls, Edges, part } from '#engine';
import { Backdrop, Layer, nearBar, PlainBar, RoundButton } from '#kit';
import { FitInside } from '#kit/fitInside';
import { Purses } from '#lobby/base/offer/index';
import { shopArt } from '#lobby/base/offer/shopArt';
import { StoreChangeBg } from './storeChangeBg';
import { StoreLayer } from './storeLayer';
import { TabRail } from './TabRail';

const BAR = 86;

export default (
  <Layer name="StoreLayer" component={StoreLayer}>
    <node component={StoreChangeBg}>
      <Backdrop picture={shopArt('bg-shop')} keepsTop />
    </node>
    <node with={[part(Edges, { left: 0, right: 0, top: 0, bottom: 0, keepSafe: true })]}>
      <node size={[1334, 750]} with={[part(FitInside), nearBar]}>
        <TabRail />
        <node name="pages" size={[1080, 640]} at={[115, -46]} />
      </node>
    </node>
    <PlainBar title="商城" />
    <node name="barRight" size={[700, BAR]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <Purses on={calls<StoreLayer>('onBtnTopUI')} at={[-102, 0]} />
      <RoundButton name="btnService" icon="service" on={calls<StoreLayer>('onServiceBtn')} at={[203, 0]} />
      <RoundButton name="ChargeBtn_Tip" icon="help" on={calls<StoreLayer>('onBtnTips')} at={[289, 0]} />
    </node>
  </Layer>
);
