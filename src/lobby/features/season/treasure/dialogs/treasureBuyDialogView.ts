import { component, fields, Label, Node, RichText } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { exactAmount } from '#framework/format/amounts';
import { colored } from '#framework/format/colored';
import { baseUI } from '#framework/views/baseUI';
import { askPlayer, showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { buy, diamondShop, isFirstOfferOpen, PayMode } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { UserData } from '#session/userData';
import { faceOf } from '../awardFaces';
import { AutoDraw, BoxName } from '../define';
import type { Award, BoxOffer } from '../records';
import { report } from '../report';
import { treasureController } from '../treasureController';
import { treasureData } from '../treasureData';
import { diamondsIn, topUpFor } from './topUp';

const GOODS_NAME = '购买提示框';
const USUAL_BOXES = 10;
const STEP = 2;

const controls = { BUY: '点击购买按钮', REDUCE: '点击-2按钮', ADD: '点击+2按钮', CLOSE: '点击关闭ICON' };

const held = (): number => Number(UserData.yb) || 0;

function contentText(award: Award, boxes: number): string {
  const { name, amount } = faceOf(award, boxes);
  return `${name}${colored('#ff7200', `x${amount}`)}${award.extra === 1 ? '（附赠）' : ''}`;
}

/** Sells boxes for diamonds, and diamonds to him who has too few. */
@component('TreasureBuyDialogView')
export class TreasureBuyDialogView extends fields(baseUI, {
  count: Label,
  contents: RichText,
  cost: Label,
  steps: Node,
  btnMax: Node,
  caption: Node,
}) {
  private offer: BoxOffer = { price: 0, awards: [] };
  private kind: AutoDraw = AutoDraw.NONE;
  private boxes = USUAL_BOXES;

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(GOODS_NAME);
    if (!treasureData.boxInfo) return this.close();
    this.offer = treasureData.boxInfo;
    this.updateView(AutoDraw.NONE);
  }

  /** For a draw that is to follow, the number of boxes is fixed. */
  updateView(kind: AutoDraw): void {
    this.kind = kind;
    this.steps.active = !kind;
    this.caption.active = !!kind;
    this.btnMax.active = this.most >= USUAL_BOXES;
    this.showBoxes(kind === AutoDraw.ONE ? 1 : USUAL_BOXES);
  }

  onBtnReduce(): void {
    if (this.boxes <= STEP) return playClick();
    this.tapped('REDUCE');
    this.showBoxes(this.boxes - STEP);
  }

  onBtnAdd(): void {
    this.tapped('ADD');
    this.showBoxes(this.boxes + STEP);
  }

  onBtnMax(): void {
    this.tapped('ADD');
    this.showBoxes(this.most);
  }

  override onBtnClose(): void {
    this.report('CLOSE');
    super.onBtnClose();
  }

  onBtnBuy(): void {
    this.tapped('BUY');
    if (!this.offer.price) return;
    if (this.boxes <= this.most) this.buyBoxes(this.boxes);
    else this.offerTopUp();
  }

  private get most(): number {
    return this.offer.price && Math.floor(held() / this.offer.price);
  }

  private showBoxes(boxes: number): void {
    this.boxes = boxes;
    this.count.text = `${boxes}份`;
    this.cost.text = `${exactAmount(this.offer.price * boxes)}购买`;
    this.contents.text = `内含：${this.offer.awards.map(award => contentText(award, boxes)).join(',')}`;
  }

  private buyBoxes(boxes: number): boolean {
    treasureController.reqBuyBox(boxes, this.kind);
    this.close();
    return true;
  }

  private offerTopUp(): void {
    const products = sanFangFuManager.getInstance().getProductInfo(diamondShop());
    const topUp = topUpFor(products, { held: held(), price: this.offer.price, boxes: this.boxes });
    if (!topUp) return showMessage('获取钻石商品档位失败');
    const { product, boxes } = topUp;
    askPlayer(
      `您的钻石不足，是否使用 ${product.parprice / 100}元 充值 【${diamondsIn(product)}钻石】？充值成功后将为您自动购买【${BoxName}X${boxes}】`,
      () => this.pay(product, boxes),
    );
  }

  /** A popup of the diamonds would come down on the boxes and the draw. */
  private pay(product: Product, boxes: number): void {
    const arrived = () => {
      if (isFirstOfferOpen()) HallData.getLobbyUserAwardInfo().nFiveSale = 1;
      sanFangFuManager.getInstance().reqProductList(diamondShop());
      return this.isValid && this.buyBoxes(boxes);
    };
    buy(product, { name: GOODS_NAME, paymode: PayMode.money, arrived });
  }

  private tapped(control: keyof typeof controls): void {
    playClick();
    this.report(control);
  }

  private report(control: keyof typeof controls): void {
    const label = controls[control];
    if (this.kind === AutoDraw.ONE) report(`BTN_BEAD_VIEW_ONE_${control}`, `${label}（点击抽1次弹出的界面）`);
    else report(`BTN_BEAD_VIEW_${control}`, `${label}（点击上方抽奖宝珠和抽10次弹出的界面）`);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    treasureBuyDialogView: TreasureBuyDialogView;
  }
}
