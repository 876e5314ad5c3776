import { Component, calls, component, fields, Label, type NodeProps, Sprite } from '#engine';
import { prizeAmount } from '#framework/format/amounts';
import { CloseButton, Piece, PriceButton, Text } from '#kit';
import { Headline, moving, PosterText, shopArt } from '#lobby/base/offer/index';
import type { Gift } from '../replies';
import type { DaJiangSai } from './daJiangSai';
import { percent } from './footer';

@component('GiftPosterView')
export class GiftPosterView extends fields(Component, {
  ZW_Product_Gold: Label,
  ZW_Product_JiaCheng: Label,
  price: Label,
}) {
  show({ gold, addition, price }: Gift): void {
    this.ZW_Product_Gold.text = `100钻+${prizeAmount(gold)}金币`;
    this.ZW_Product_JiaCheng.text = `加成\n${percent(addition)}`;
    this.price.text = `${price}元`;
  }
}

/** The match's gift, beside the board. While it is there, the screen's close button is its. */
export const GiftPoster = (props: NodeProps) => (
  <node name="ZW_Product_Info_Bg" component={GiftPosterView} active={false} {...props}>
    <Sprite name="poster" src="hall:res/texture/daJiangSai/poster" with={moving('fade', 0.15)}>
      <Headline tone="red" text="限定礼包" fontSize={46} at={[0, 222]} />
      <Piece art="rays" size={[260, 260]} opacity={190} at={[0, 66]} with={moving('turn')} />
      <node at={[0, 66]}>
        <node with={moving('float')}>
          <Sprite src={shopArt('gold-4')} scale={0.8} at={[-14, 16]} />
          <Sprite src={shopArt('diamond-3')} scale={0.7} at={[44, -30]} />
        </node>
      </node>
      <PosterText name="ZW_Product_Gold" tone="red" size={[236, 42]} at={[0, -68]} />
      <Sprite src={shopArt('seal-discount')} angle={-10} scale={0.76} at={[-62, -142]}>
        <Text name="ZW_Product_JiaCheng" style="red" fontSize={28} lineHeight={31} />
      </Sprite>
      <Text style="light" fontSize={22} align="left" text={'今日每局\n比赛积分'} at={[44, -140]} />
      <PriceButton
        name="ZW_Product_Price"
        kind="jade"
        price=""
        on={calls<DaJiangSai>('onBtnBuyProduct')}
        at={[0, -232]}
      />
      <CloseButton at={[124, 296]} />
    </Sprite>
  </node>
);
