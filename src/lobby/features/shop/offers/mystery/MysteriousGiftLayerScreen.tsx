import { calls } from '#engine';
import { Icon, Row, Struck, Text } from '#kit';
import { BuyButton, Poster, PriceTag, Prizes, Seal } from '#lobby/base/offer/index';
import { mysteriousGiftLayer } from './mysteriousGiftLayer';

interface PriceProps {
  name: string;
  caption: string;
  color: string;
  fontSize: number;
  x: number;
  Amount?: typeof Struck;
}

const Price = ({ name, caption, x, Amount = Text, ...look }: PriceProps) => (
  <Row name={name} component={PriceTag} spacing={6} at={[x, 0]}>
    <Text style="scene" outline="#2E1666" text={caption} {...look} />
    <Icon name="zuanshiTips" icon="diamond" width={34} />
    <Amount name="price" style="scene" outline="#2E1666" {...look} />
  </Row>
);

export default (
  <Poster
    name="mysteriousGiftLayer"
    component={mysteriousGiftLayer}
    binds={{ labelTime: 'footnote' }}
    tone="plum"
    hero="mystery"
    title="神秘礼包"
  >
    <node name="prices" at={[0, 120]} active={false}>
      <Price name="pricePre" caption="原价" color="#D9C8F5" fontSize={24} x={-100} Amount={Struck} />
      <Price name="priceNow" caption="现价" color="#FFE49A" fontSize={34} x={85} />
    </node>
    <Prizes />
    <Seal caption="多送" label="labelOff" at={[158, 40]} active={false} />
    <BuyButton />
    <BuyButton
      name="btnBuyFinish"
      looksOff
      text="已购买"
      on={calls<mysteriousGiftLayer>('onBtnBuyFinish')}
      active={false}
    />
    <Text name="saleCountdown" style="scene" outline="#2E1666" at={[-490, -232]} active={false} />
  </Poster>
);
