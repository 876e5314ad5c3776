import { calls } from '#engine';
import { Button, Piece, Row, Struck, Text } from '#kit';
import { PrizeCell, Seal, Stamp } from '#lobby/base/offer/index';
import { Pager } from './parts';
import { VipLimitBuyLayer } from './vipLimitBuyLayer';

export const PacksTab = () => (
  <node name="vipLimitBuyLayer" component={VipLimitBuyLayer} active={false}>
    <Pager />
    <Piece art="cell-on" size={[848, 478]} at={[0, -37]}>
      <node name="pack">
        <Row name="items" spacing={20} at={[0, 52]}>
          <PrizeCell />
          <PrizeCell />
          <PrizeCell />
          <PrizeCell />
        </Row>
        <Seal caption="加赠" label="moreNumLabel" at={[350, 172]} />
        <Row spacing={8} at={[-268, -150]}>
          <Text style="quiet" fontSize={26} text="原价" />
          <Struck name="priceLabel" fontSize={26} color="#6B4A2E" />
        </Row>
      </node>
      <Button
        name="onQuickBuyBtn"
        kind="gold"
        on={calls<VipLimitBuyLayer>('onGetQuickAwardBtn')}
        size={[300, 88]}
        at={[0, -150]}
      />
      <Stamp name="isGetBtn" text="已购买" scale={1} at={[0, -146]} />
      <Text name="tip" style="amount" fontSize={26} at={[268, -150]} />
    </Piece>
  </node>
);
