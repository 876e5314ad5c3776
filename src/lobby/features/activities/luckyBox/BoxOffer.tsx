import { Component, calls, component, fields, Label, Node, type NodeProps, Button as Tap } from '#engine';
import { minutesClock } from '#framework/format/times';
import { Button, Icon, Piece, Row, Text } from '#kit';
import { showFace } from '#lobby/base/boxes/showFace';
import { HallData } from '#lobby/base/data/hallData';
import {
  DIAMONDS_PER_YUAN,
  Fitted,
  Headline,
  moving,
  PosterText,
  propPicture,
} from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/propConfig';
import { isOnItsWay } from '#lobby/base/purchase/index';
import { Countdown } from '#lobby/base/screens/countdown';
import type { Product } from '#platform/payment/product';
import type { Box } from './box';
import { extrasOf } from './boxTexts';
import type { LuckyBoxLayer } from './luckyBoxLayer';

export const TONE = 'plum';
export const BOX_NAME = '幸运宝盒';

/** A prop beside the gold. */
export const Extra = ({ prop, amount }: { prop: number; amount: string }) => (
  <Piece art="cell-on" name={`Sprite_award${prop}`} size={[148, 116]}>
    <Fitted picture={propPicture(prop)} size={[100, 70]} at={[0, 16]} />
    <Row spacing={6} at={[0, -35]}>
      <Text style="quiet" fontSize={20} text={PropConfig.getPropInfo(prop)?.name} />
      {amount ? <Text name="count" style="amount" fontSize={20} text={amount} /> : null}
    </Row>
  </Piece>
);

/** What the open box holds and costs, and how long it can be had. */
@component('BoxOfferView')
export class BoxOfferView extends fields(Component, {
  contents: Node,
  terms: Node,
  gold: Label,
  value: Label,
  extras: Node,
  price: Label,
  oldPrice: Label,
  diamondMark: [Node],
  btnBuy: Tap,
  countdown: Label,
}) {
  /** He can still buy it. */
  isOpen = false;
  goods?: Product;
  private readonly clock = new Countdown(this, left => this.showTime(left));

  show(box: Box): void {
    this.goods = { id: box.pid, name: BOX_NAME, parprice: 100 * box.price, itemqty: box.gold };
    const inDiamonds = HallData.isExchangeRechargeMode();
    const priced = (yuan: number) => (inDiamonds ? yuan * DIAMONDS_PER_YUAN : `${yuan}元`);
    this.node.active = true;
    this.gold.text = String(box.gold);
    this.value.text = `价值:${box.ext.value}元`;
    this.price.text = `现价:${priced(box.price)}`;
    this.oldPrice.text = `原价:${priced(box.old_price)}`;
    for (const mark of this.diamondMark) mark.active = inDiamonds;
    this.btnBuy.node.getComponentInChildren(Label)!.text = `领取${box.discount}折优惠`;
    this.extras.destroyAllChildren();
    for (const extra of extrasOf(box)) {
      const cell = (<Extra {...extra} />).build();
      const spine = PropConfig.getPropInfo(extra.prop)?.spine;
      this.extras.addChild(cell);
      if (spine) showFace(cell.find('picture')!, { spine });
    }
    this.clock.start(box.countdown - 1, true);
  }

  hide(): void {
    this.clock.stop();
    this.isOpen = this.node.active = this.contents.active = this.terms.active = false;
  }

  private showTime(left: number): void {
    const isSold = isOnItsWay(this.goods);
    this.isOpen = left > 0 && !isSold;
    this.btnBuy.interactable = left >= 0 && !isSold;
    if (isSold) return this.clock.hold();
    this.countdown.text = `限时领取：${minutesClock(Math.max(0, left))}`;
  }
}

export const BoxOffer = (props: NodeProps) => (
  <node component={BoxOfferView} {...props}>
    <node name="contents" active={false} with={moving('appear')}>
      <Row spacing={10} at={[0, 112]}>
        <Icon icon="coin" width={58} />
        <Headline name="gold" tone={TONE} fontSize={54} />
      </Row>
      <PosterText name="value" tone={TONE} fontSize={24} at={[0, 60]} />
      <Row name="extras" spacing={12} at={[0, -22]} />
    </node>
    <node name="terms" active={false} with={moving('fade')}>
      <Row spacing={8} at={[0, -108]}>
        <Text name="oldPrice" style="light" color="#D9C8F5" />
        <Icon name="diamondMark1" icon="diamond" width={28} />
        <node size={[16, 1]} />
        <Text name="price" style="title" fontSize={30} outline="#2E1666" />
        <Icon name="diamondMark2" icon="diamond" width={34} />
      </Row>
      <Button
        name="btnShakeRe"
        text="再开一次"
        on={calls<LuckyBoxLayer>('onBtnShakeRe')}
        size={[184, 76]}
        at={[-146, -170]}
      />
      <Button
        name="btnBuy"
        kind="gold"
        on={calls<LuckyBoxLayer>('onBtnBuy')}
        size={[284, 80]}
        at={[96, -170]}
      />
      <PosterText name="countdown" tone={TONE} fontSize={22} size={[280, 32]} at={[96, -228]} />
    </node>
  </node>
);
