import { calls } from '#engine';
import { BuyButton, Poster, Prizes, Seal } from '#lobby/base/offer/index';
import { FirstChargeLayer } from './firstChargeLayer';

export default (
  <Poster
    name="firstChargeLayer"
    component={FirstChargeLayer}
    tone="red"
    hero="first"
    title="首充礼包"
    footnote="每人仅限购买一次"
  >
    <Prizes />
    <BuyButton text="立即领取" on={calls<FirstChargeLayer>('onBtnBugProp')} />
    <Seal text="超值" />
  </Poster>
);
