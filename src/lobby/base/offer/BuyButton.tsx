import { Component, calls, component, fields, type Handler, Label, Node, type NodeProps } from '#engine';
import { Icon, Piece, Row, Struck, Text, withTap } from '#kit';
import { HallData } from '../data/hallData';
import { moving } from './motion';

export const DIAMONDS_PER_YUAN = 10;

/** The words on a buy button. */
@component('PriceTag')
export class PriceTag extends fields(Component, { zuanshiTips: Node, price: Label }) {
  /** In yuan, or in diamonds where the offers are paid with them. */
  showPrice(yuan: number, words = '', afterDiamonds = words): void {
    if (HallData.isExchangeRechargeMode()) this.showDiamonds(yuan * DIAMONDS_PER_YUAN, afterDiamonds);
    else this.showText(`${yuan}元${words}`);
  }

  showDiamonds(count: number, words = ''): void {
    this.showText(`${count}${words}`);
    this.zuanshiTips.active = true;
  }

  showText(text: string): void {
    this.price.text = text;
    this.price.node.active = !!text;
    this.zuanshiTips.active = false;
  }
}

interface Props extends NodeProps {
  /** Name of the button's node, which holds the `PriceTag`. */
  name?: string;
  on?: Handler;
  /** Stands behind the price. */
  text?: string;
  /** It is grey then and stands still, but a tap on it can tell why. */
  looksOff?: boolean;
  /** Its price is struck out. */
  isFree?: boolean;
}

/** A poster's one large button. */
export const BuyButton = ({
  on = calls<{ onBtnBuy(): void }>('onBtnBuy'),
  text,
  looksOff = false,
  isFree,
  at = [0, -192],
  ...props
}: Props) => (
  <node at={at} with={looksOff ? [] : moving('pulse')}>
    <Piece
      art="btn-gold"
      name="btnBuy"
      size={[340, 92]}
      component={PriceTag}
      {...withTap({ on, looksOff }, props)}
    >
      <Row spacing={10} at={[0, 3]}>
        <Icon name="zuanshiTips" icon="diamond" width={46} active={false} />
        {isFree ? (
          <Struck name="price" fontSize={26} color="#8A5A1E" active={false} />
        ) : (
          <Text name="price" style="gold" fontSize={34} active={false} />
        )}
        {text ? <Text name="caption" style="gold" fontSize={34} text={text} /> : null}
      </Row>
    </Piece>
  </node>
);
