import { calls, Sprite } from '#engine';
import { Piece, Text, withTap } from '#kit';
import { Seal } from '#lobby/base/offer/index';
import { MonthCardShop } from './monthCardShop';
import { AgreementLinks } from './terms/AgreementLinks';

export const ShopSide = () => (
  <node name="Node_unBuy" component={MonthCardShop} active={false}>
    <node name="totals" />
    <node at={[0, -208]}>
      <Text name="Label_start" style="quiet" at={[-256, 0]}>
        <Sprite color="#6B4A2E" size={[112, 2]} />
      </Text>
      <Piece
        art="btn-gold"
        name="Button_buy"
        size={[320, 88]}
        {...withTap({ on: calls<MonthCardShop>('onBtnBuy') })}
      >
        <Text name="Label_count" style="gold" fontSize={34} at={[0, 3]} />
      </Piece>
      <Seal at={[196, 14]} />
      <Piece
        art="btn-jade"
        name="Button_subscribe"
        size={[260, 88]}
        at={[182, 0]}
        {...withTap({ on: calls<MonthCardShop>('onBtnBuySubscribe') })}
      >
        <Text name="subscribePrice" style="jade" fontSize={32} at={[0, 3]} />
        <Text name="renewal" style="amount" fontSize={20} size={[336, 28]} at={[-36, 57]} />
      </Piece>
    </node>
    <AgreementLinks at={[0, -276]} />
  </node>
);
