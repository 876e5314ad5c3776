import { calls, RichText } from '#engine';
import { Piece } from '#kit';
import { BuyButton, Poster, Prizes } from '#lobby/base/offer/index';
import { DoubleGiftLayer } from './doubleGiftLayer';

export default (
  <Poster
    name="doubleGiftLayer"
    component={DoubleGiftLayer}
    tone="red"
    hero="double"
    title="乘胜追击"
    footnote="关闭后无法再次购买"
    help={calls<DoubleGiftLayer>('onBtnInfo')}
  >
    <Piece art="cell" size={[416, 50]} at={[0, 119]}>
      <RichText name="RichText_max" fontSize={30} bold at={[0, 2]} />
    </Piece>
    <Prizes />
    <BuyButton text="立即领取" />
  </Poster>
);
