/*
 * Drives the detail dialog from the moment a product is handed in until the player confirms the
 * purchase. `onExchangeTabOtherUI` must come first: it stores the product and resets the amount,
 * and without a product the buttons change nothing. Changes of the amount go through `choose`,
 * which keeps number, total and remaining stock in step. Buying is checked here, confirmed by the
 * player and then passed to the exchange layer as an event.
 */
import { component, EditBox, fields, Label, Node, RichText, Sprite } from '#engine';
import { deployment } from '#framework/config/deployment';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { askPlayer, showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import type { Product } from '#session/exchange/products';
import { exchangeData } from '../model/exchangeController';
import { balanceOf } from '../model/link';
import { faultInAccount, limitOf, oneMore, questionFor, refusalOf } from '../model/order';
import { isPhoneCredit, platformOf, priceOf, stockOf, termsOf } from '../model/product';
import { openPage } from '../openPage';
import { currencyIcons, ProductPicture } from '../pictures';

const TOAST_SECONDS = 2.5;

/** One product, of which the player chooses how many to take. */
@component('ExchangeProductInfo')
export class ExchangeProductInfo extends fields(baseUI, {
  Sprite_ProductInfo_Pic: Node,
  Label_name: Label,
  Label_desc: Label,
  Label_all: Label,
  RichText_limitTips: RichText,
  Label_nowNum: Label,
  Label_price: Label,
  Spite_icon: Sprite,
  Node_srBG: Node,
  Node_editBG: Node,
  EditID: EditBox,
  Button_goAli: Node,
}) {
  /**
   * Colour of the limit text, handed in by the screen for its variant.
   */
  limitInk = '';
  private product?: Product;
  /**
   * Stays at 1 or above while there is stock, and is 0 for a product that is sold out.
   */
  private count = 1;

  onExchangeTabOtherUI(product: Product): void {
    const { szName, szDesc, szUrl, nEnd, nUsePid } = product;
    const platform = platformOf(product);
    const icon = currencyIcons[nUsePid];
    this.product = product;
    this.Label_name.text = szName;
    this.Label_desc.text = szDesc;
    refill(this.Sprite_ProductInfo_Pic, [<ProductPicture url={szUrl} size={[260, 234]} />]);
    if (icon) this.Spite_icon.src = icon;
    // Starts at one piece, or at none without stock: a stock of 7 gives a count of 1 and shows 6
    // left, a stock of 0 gives 0 and 0.
    this.choose(product, Math.min(1, stockOf(product)));
    // `nEnd` is in seconds and 0 means no end. This must follow `choose`, which writes the same
    // label.
    if (nEnd && nEnd * 1000 < Date.now()) this.Label_all.text = '库存:0';
    this.showLimit(product);
    this.Node_editBG.active = platform !== undefined;
    this.Node_srBG.active = platform === undefined;
    this.Button_goAli.active = platform === undefined && !!termsOf(product).isMobileCardSecret;
    // Buying reads this field even while it is hidden, so text typed for an earlier product must
    // not stay behind.
    this.EditID.text = '';
    this.EditID.placeholder = `请输入${platform ?? ''}账号`;
  }

  onBtnAdd(): void {
    playClick();
    if (!this.product) return;
    // The answer is either a text that says why no more can be taken, or the new count. An
    // unchanged count needs no redraw.
    const next = oneMore(this.product, this.count);
    if (typeof next === 'string') showToast(next, TOAST_SECONDS);
    else if (next !== this.count) this.choose(this.product, next);
  }

  onBtnDel(): void {
    playClick();
    // Stops at 1, and does nothing at 0 either.
    if (this.product && this.count > 1) this.choose(this.product, this.count - 1);
  }

  onBtnBuy(): void {
    const { product, count } = this;
    if (!product) return;
    const account = this.EditID.text;
    // The order itself is judged first. The account is looked at when the order gives no refusal,
    // with an empty platform for products that need no account.
    const refusal =
      refusalOf(product, count, balanceOf(product.nUsePid)) ??
      faultInAccount(account, platformOf(product) ?? '');
    if (refusal) return showMessage(refusal);
    // Product, count and account are held in constants, so what is sent is what the player was
    // asked about, even if the dialog changes while the question is open.
    askPlayer(questionFor(product, count, exchangeData.selfInfoData.mobile), () =>
      UIEmit.emit('exchangeLayer', 'redeem', product.nID, count, account),
    );
  }

  /**
   * The two tests are independent: a product that meets both opens the page and the box.
   */
  onBtnGo(): void {
    playClick();
    if (!this.product) return;
    if (isPhoneCredit(this.product)) openPage(deployment.exchange.phoneCreditApp);
    if (this.product.szName.includes(deployment.giftCard)) openFeature('ExchangeJDBox').playAnimation();
  }

  /**
   * Callers pass a count that is already within bounds; nothing is checked here. With a stock of 5
   * and a count of 2 the label shows 3 left. A count of 0 still shows the price of one piece, not
   * a total of nothing.
   */
  private choose(product: Product, count: number): void {
    this.count = count;
    this.Label_nowNum.text = String(count);
    this.Label_price.text = String(priceOf(product, count || 1));
    this.Label_all.text = `库存:${stockOf(product) - count}`;
  }

  /**
   * A product without a limit hides the line, which also clears away the limit of an earlier
   * product. Otherwise the numbers stand in orange inside the variant's ink, for instance 2/5
   * where `left` is 2 and `most` is 5.
   */
  private showLimit(product: Product): void {
    const limit = limitOf(product);
    this.RichText_limitTips.node.active = !!limit;
    if (!limit) return;
    const { caption, left, most } = limit;
    this.RichText_limitTips.text = `<color=${this.limitInk}>${caption}<color=#FF6600>${left}/${most}</color>件</color>`;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeProductInfo: ExchangeProductInfo;
  }
}
