import { calls } from '#engine';
import { BuyButton, Poster, Seal } from '#lobby/base/offer/index';
import { DaySaleChargeLayer } from './daySaleChargeLayer';

const BUTTON: [number, number] = [0, -200];

export default (
  <Poster
    name="daySaleCharge"
    component={DaySaleChargeLayer}
    binds={{ srGetLabel: 'line', downCountLabel: 'footnote' }}
    tone="jade"
    hero="daily"
    title="每日特惠"
    help={calls<DaySaleChargeLayer>('onBtnHelp')}
  >
    <node name="pool" at={[0, 36]} />
    <BuyButton name="payGetBtn" text="抽一次" on={calls<DaySaleChargeLayer>('onBtnPay')} at={BUTTON} />
    <BuyButton
      name="freeGetBtn"
      text="免费抽一次"
      on={calls<DaySaleChargeLayer>('onBtnFreeGet')}
      isFree
      at={BUTTON}
      active={false}
    />
    <BuyButton name="tomorrowGetBtn" looksOff text="明日免费抽" on="" at={BUTTON} active={false} />
    <Seal text="特惠" at={[200, -202]} />
  </Poster>
);
