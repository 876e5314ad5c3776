import { Icon, Row, Text } from '#kit';
import { BuyButton, Poster, Prizes, Seal } from '#lobby/base/offer/index';
import { OVER, RevengePropLayer } from './revengePropLayer';

export default (
  <Poster
    name="revengePropLayer"
    component={RevengePropLayer}
    tone="blue"
    hero="no-loss"
    title="对局免赔"
    line="输掉的金币还给您，再送一份"
  >
    <Prizes />
    <BuyButton text="立即领取" />
    <BuyButton name="btnOver" looksOff text={OVER} active={false} />
    <Seal caption="超值" label="Label_numScale" />
    <Row spacing={10} at={[-250, -322]}>
      <Icon icon="clock" width={40} />
      <Text name="Label_time" style="scene" fontSize={30} size={[90, 42]} />
    </Row>
  </Poster>
);
