/*
 * Lists the player's purchases and opens the details of their delivery. Enabling the dialog sends
 * the request, and the answer reaches `onUpdateData` as an event. That stores the purchases and
 * sets the length of the list, which has `fillRow` draw the rows. Each button carries the index of
 * its row, by which `onBtnDelivery` finds the purchase again, so rows and `purchases` must keep
 * the same order.
 */
import { calls, component, fields, Label, List, Node, Sprite, Button as Tap, type Touch } from '#engine';
import { formatDateTimeString } from '#framework/format/dateTexts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog, Piece, refill, ScrollList, Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { shopArt } from '#lobby/base/offer/shopArt';
import { openFeature } from '#lobby/base/screens/openFeature';
import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { awaitReply } from '../awaitReply';
import { exchangeLink } from '../model/link';
import { DeliveryState, deliveryOf, type Purchase, stateOf } from '../model/records';
import { exchangeArt, ProductPicture } from '../pictures';

/**
 * States that are missing here get no stamp.
 */
const stamps: Partial<Record<number, string>> = {
  [DeliveryState.waiting]: '待发货',
  [DeliveryState.dispatched]: '已发货',
  [DeliveryState.delivered]: '已发放',
};

/** What the player has bought. The answer comes by way of the shop. */
@activeUIEmit
@component('ExchangeHistroy')
export class ExchangeHistroy extends fields(baseUI, { scrollView: List, noRecords: Node }) {
  private purchases: Purchase[] = [];

  /**
   * Asks again whenever the dialog is enabled, so purchases made since the last time show up. One
   * request covers up to 50 records.
   */
  override onEnable(): void {
    super.onEnable();
    exchangeLink.ReqExchangeHistroy({ nCount: 50, nExcID: 0, nExcType: 0, nType: 1 });
    awaitReply(false);
  }

  /**
   * The method is handed out on its own, so it is bound; otherwise `this` would be lost when the
   * event calls it.
   */
  override hears() {
    return { onUpdateData: this.onUpdateData.bind(this) };
  }

  onUpdateData({ eHistroy }: ExchangeProtocol.RespExchangeHistroy): void {
    // Must be set before `numItems`, because filling the rows reads from it.
    this.purchases = eHistroy;
    this.noRecords.active = !eHistroy.length;
    this.scrollView.numItems = eHistroy.length;
    // A scroll still under way would carry on after the jump to the top, so it is stopped first.
    this.scrollView.stopAutoScroll();
    this.scrollView.scrollToTop();
  }

  /**
   * Writes both outcomes of each choice, hidden as well as shown and empty as well as filled. A
   * row that served another purchase before thus keeps nothing of it.
   */
  fillRow(row: Node, index: number): void {
    const purchase = this.purchases[index];
    const { szName, szUrl, nCnt, nStart } = purchase;
    const stamp = stamps[stateOf(purchase)];
    const kind = deliveryOf(purchase)?.kind;
    const write = (name: string, text: string) => (row.find(name)!.getComponent(Label)!.text = text);
    refill(row.find('picture')!, [<ProductPicture url={szUrl} size={[90, 80]} />]);
    // Three pieces read as the name followed by *3, while a single piece shows the name alone.
    write('Label_name', nCnt > 1 ? `${szName}*${nCnt}` : szName);
    // The time comes in seconds and is turned into milliseconds.
    write('Label_time', formatDateTimeString(Number(nStart) * 1000));
    write('Label_state', stamp ?? '');
    // The state label is a child of the stamp and vanishes with it.
    row.find('Sprite_icon')!.active = !!stamp;
    row.find('Button_data')!.active = kind === 'card';
    row.find('Button_ext')!.active = kind === 'parcel';
    // Both buttons get the index, though at most one of them is visible.
    for (const button of row.getComponentsInChildren(Tap)) button.data = index;
  }

  /**
   * Works out the delivery afresh from the purchase. A parcel opens the tracking dialog, and a
   * card opens the card dialog if its data is there. In other cases the tap does nothing but
   * click.
   */
  onBtnDelivery(_touch: Touch, index: number): void {
    playClick();
    const delivery = deliveryOf(this.purchases[index]);
    if (delivery?.kind === 'parcel')
      openFeature('ExchangeHistroyEMS').playAnimation().callFun('onShowRecordEMSUI', delivery.expressnum);
    else if (delivery?.card)
      openFeature('ExchangeHistroyJD').playAnimation().callFun('onShowRecordCardUI', delivery.card);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeHistroy: ExchangeHistroy;
  }
}

/**
 * The two buttons share one place. That works because a delivery has a single kind, so `fillRow`
 * shows one of them or neither.
 */
const RecordRow = () => (
  <Piece art="cell" name="listItem" size={[860, 104]}>
    <node name="picture" at={[-364, 0]} />
    <Text name="Label_name" style="strong" fontSize={28} align="left" size={[360, 38]} at={[-120, 18]} />
    <Text name="Label_time" style="quiet" align="left" size={[360, 30]} at={[-120, -22]} />
    <Sprite name="Sprite_icon" src={shopArt('stamp-claimed')} angle={12} scale={0.62} at={[146, 0]}>
      <Text name="Label_state" bold fontSize={36} color="#C9352A" />
    </Sprite>
    <Button
      name="Button_data"
      text="查看卡密"
      on={calls<ExchangeHistroy>('onBtnDelivery')}
      size={[180, 64]}
      at={[322, 0]}
    />
    <Button
      name="Button_ext"
      text="查看物流"
      on={calls<ExchangeHistroy>('onBtnDelivery')}
      size={[180, 64]}
      at={[322, 0]}
    />
  </Piece>
);

/**
 * `noRecords` starts hidden, so the player isn't told that there are no purchases before the
 * answer has come.
 */
export default (
  <Dialog name="ExchangeHistroy" component={ExchangeHistroy} title="购买记录" size={[960, 600]}>
    <ScrollList
      name="scrollView"
      render={calls<ExchangeHistroy>('fillRow')}
      spacingY={8}
      size={[860, 490]}
      at={[0, -12]}
    >
      <RecordRow />
    </ScrollList>
    <node name="noRecords" active={false}>
      <Sprite src={exchangeArt('goods-parcel')} opacity={170} at={[0, 30]} />
      <Text style="quiet" fontSize={26} text="暂无购买记录" at={[0, -90]} />
    </node>
  </Dialog>
);
