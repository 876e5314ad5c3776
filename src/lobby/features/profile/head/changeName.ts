import { component, EditBox, fields, RichText } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { baseUI } from '#framework/views/baseUI';
import { showMessage, showRichMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { userInfoController } from '#lobby/base/identity/index';
import { RENAME_CARD } from '#lobby/base/props/catalogue/normalProps';
import { lobbyPropController, PropConfig } from '#lobby/base/props/index';
import { buy, exchange, refusesToSell, StoreConfig, yuanPrice } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { UserData } from '#session/userData';
import { costLine, diamondQuestion, type Inks, moneyQuestion } from './renameTexts';

/** The screen's name in the analytics of goods. */
const NAME = '改名字';
const FAILED = '购买失败，请稍后再试';
/** The price of the diamonds that are enough for a card. */
const FEN = 800;

const card = PropConfig.lobbyNormalProp[RENAME_CARD];
const cardPrice = card.price ?? 0;

/** Nothing before the shop has answered. */
function diamondsForCard(): Product[] {
  const diamonds = sanFangFuManager.getInstance().getProductInfo(StoreConfig.lobbyZuanshiShop);
  return diamonds.filter(({ parprice }) => Number(parprice) === FEN);
}

/** A new nickname. Who lacks the card for it buys one on the way, and the diamonds for that if need be. */
@component('changeName')
export class changeName extends fields(baseUI, { richText: RichText, editText: EditBox }) {
  protected readonly inks: Inks = { cost: '#1c7664', question: '#1c7664', highlight: '#ff7e15' };

  override start(): void {
    userInfoController.follow(this, {
      changeName: () => this.onRenamed(),
      errMsg(text) {
        hideWaiting();
        if (text) showMessage(text);
      },
    });
    sanFangFuManager.getInstance().reqProductList(StoreConfig.lobbyZuanshiShop);
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(NAME);
    this.editText.text = '';
    this.richText.text = costLine(UserData.isFirstChangeNickname, this.inks);
  }

  onBtnChangeName(): void {
    const name = this.editText.text;
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_CHANGE_NICKNAME_OK, '点击确定更换昵称');
    if (!name) showMessage('输入您的昵称!');
    else if (UserData.isFirstChangeNickname || userInfoController.getChangeNameCardNum() > 0)
      this.rename(name);
    else if (UserData.yb >= cardPrice)
      showRichMessage(diamondQuestion(cardPrice, this.inks), () => this.exchangeChangeNameCard(name));
    else if (!refusesToSell(...diamondsForCard()))
      showRichMessage(moneyQuestion(yuanPrice({ parprice: FEN }), cardPrice, this.inks), () =>
        this.buyDiamonds(name),
      );
  }

  private buyDiamonds(name: string): void {
    const [goods] = diamondsForCard();
    if (goods) buy(goods, { name: NAME, arrived: () => this.isValid && this.exchangeChangeNameCard(name) });
    else showMessage(FAILED);
  }

  private exchangeChangeNameCard(name: string): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_BUY_CHANGENAME_CARD, '点击购买改名卡');
    if (!card.exchangeid) return showMessage('无法购买，请联系客服');
    if (UserData.yb < cardPrice) return showMessage('钻石不足，快去补充一些');
    exchange(card.exchangeid, {
      name: NAME,
      goods: card,
      failureText: FAILED,
      arrived: ({ message }) => {
        showMessage(message);
        if (this.isValid) this.rename(name);
      },
    });
  }

  private rename(name: string): void {
    showWaiting(LOADING);
    userInfoController.reqChangeName(name);
    this.editText.text = '';
    lobbyPropController.reqNewProp();
  }

  private onRenamed(): void {
    this.close();
    hideWaiting();
    lobbyPropController.reqNewProp();
    showToast('更换昵称成功！', 2.5);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_CHANGE_NICKNAME_SUCCESS, '昵称修改成功人数');
  }
}

@component('changeName_commonSkin')
export class changeName_commonSkin extends changeName {
  protected override readonly inks = { cost: '#c96d23', question: '#8a4700', highlight: '#ff1d1d' };
}
