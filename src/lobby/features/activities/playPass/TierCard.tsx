import { Component, calls, component, fields, Label, Node, type NodeProps, Sprite } from '#engine';
import { exactAmount } from '#framework/format/amounts';
import { DarkPlate, Icon, Piece, Row, Struck, Text, TitlePlate, withTap } from '#kit';
import { showFace } from '#lobby/base/boxes/showFace';
import { moving, PriceTag, Seal, Stamp, shopArt } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/index';
import { discount, listPrice, TIER_NAMES } from './passTexts';
import { HEAD_FRAME } from './passView';
import type { Tier } from './playAwardController';
import type { PlayAwardInGameLayer } from './playAwardInGameLayer';
import type { PlayAwardLayer } from './playAwardLayer';

export const CARD_STEP = 326;

const tierHeap = (place: number): string => shopArt(`gold-${2 * place + 2}`);

@component('PassTierCard')
export class PassTierCard extends fields(Component, {
  uses: Label,
  level: Label,
  bonus: Node,
  bonusGold: Label,
  frame: Node,
  frameHolder: Node,
  frameDays: Label,
  onSale: Node,
  listPrice: Label,
  btnBuy: PriceTag,
  sealText: Label,
  stamp: Node,
}) {
  show(tier: Tier | undefined, isBought: boolean): void {
    this.node.active = !!tier;
    if (!tier) return;
    this.uses.text = `${tier.uses}次`;
    this.level.text = `x${tier.level}`;
    this.showExtras(tier);
    this.stamp.active = isBought;
    this.onSale.active = !isBought;
    this.listPrice.text = listPrice(tier);
    this.sealText.text = discount(tier);
    this.btnBuy.showPrice(tier.goods.parprice / 100, '抢购');
  }

  private showExtras({ bonusGold, frameDays }: Tier): void {
    this.bonus.active = bonusGold > 0;
    this.bonusGold.text = exactAmount(bonusGold);
    this.frame.active = frameDays > 0;
    this.frameDays.text = `${frameDays}天`;
    if (frameDays) showFace(this.frameHolder, { spine: PropConfig.getPropInfo(HEAD_FRAME)?.spine });
  }
}

const Extras = (props: NodeProps) => (
  <Row spacing={10} {...props}>
    <Text style="strong" fontSize={24} text="加赠" />
    <Row name="bonus" spacing={4}>
      <Icon icon="coin" width={36} />
      <Text name="bonusGold" style="amount" fontSize={28} />
    </Row>
    <Row name="frame" spacing={4}>
      <node name="frameHolder" size={[42, 42]} />
      <Text name="frameDays" style="amount" fontSize={28} />
    </Row>
  </Row>
);

/** One of the three tiers in the lobby's offer. */
export const TierCard = ({ place }: { place: number }) => (
  <node at={[(place - 1) * CARD_STEP, -10]}>
    <Piece
      art="cell-on"
      name={`tier${place}`}
      size={[300, 388]}
      component={PassTierCard}
      with={moving('appear', 0.07 * place)}
    >
      <Sprite src={tierHeap(place)} scale={0.66} at={[0, 96]} />
      <TitlePlate text={TIER_NAMES[place]} fontSize={26} size={[190, 52]} at={[0, 180]} />
      <Row spacing={8} at={[0, 12]}>
        <Text style="strong" fontSize={32} text="畅玩" />
        <Text name="uses" style="amount" fontSize={40} />
      </Row>
      <DarkPlate size={[264, 44]} at={[0, -34]}>
        <Row spacing={8}>
          <Text style="light" fontSize={22} text="每次补足至" />
          <Text name="level" style="light" color="#FFE49A" fontSize={26} />
        </Row>
      </DarkPlate>
      <Extras at={[0, -82]} />
      <node name="onSale">
        <Piece
          art="btn-gold"
          name="btnBuy"
          size={[264, 84]}
          at={[0, -146]}
          component={PriceTag}
          {...withTap({ on: calls<PlayAwardInGameLayer | PlayAwardLayer>('onBtnBuy'), data: place })}
        >
          <Row spacing={8} at={[0, 14]}>
            <Icon name="zuanshiTips" icon="diamond" width={36} />
            <Text name="price" style="gold" />
          </Row>
          <Struck name="listPrice" at={[0, -20]} color="#7A4A12" fontSize={20} />
        </Piece>
        <node scale={0.78} at={[112, 122]}>
          <Seal at={[0, 0]} />
        </node>
      </node>
      <Stamp text="已购买" scale={0.58} at={[0, -149]} />
    </Piece>
  </node>
);
