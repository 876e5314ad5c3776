import { calls } from '#engine';
import { BuyButton, Poster, Prizes, Seal } from '#lobby/base/offer/index';
import { LiabilityFreeGift } from './liabilityFreeGift';

export default (
  <Poster
    name="liabilityFreeGift"
    component={LiabilityFreeGift}
    binds={{ labelTotal: 'line', labelCountDown: 'footnote' }}
    tone="blue"
    hero="no-loss"
    title="系统包赔"
  >
    <Prizes />
    <BuyButton on={calls<LiabilityFreeGift>('onBtnGet')} />
    <Seal caption="超值" label="labelOff" active={false} />
  </Poster>
);
