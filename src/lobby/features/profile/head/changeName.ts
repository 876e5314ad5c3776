import { component, EditBox, fields, RichText } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage, showRichMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { userInfoController } from '#lobby/base/identity/index';
import { RENAME_CARD } from '#lobby/base/props/catalogue/normalProps';
import { lobbyPropController, PropConfig } from '#lobby/base/props/index';
import { buy, exchange, StoreConfig, yuanPrice } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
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

/** A new nickname. Who lacks the card for it buys one on the way, and the diamonds for that if need be. */
@component('changeName')
export class changeName extends fields(baseUI, { richText: RichText, editText: EditBox }) {
  protected readonly inks: Inks = { cost: '#1c7664', question: '#1c7664', highlight: '#ff7e15' };
  /** The next step after a purchase, which waits until the props tell of it. */
  private afterProps?: () => void;

  override start(): void {
    userInfoController.follow(this, {
      changeName: () => this.onRenamed(),
      errMsg(text) {
        hideWaiting();
        if (text) showMessage(text);
      },
    });
    lobbyPropController.follow(this, {
      UserYbInfo: () => {
        const step = this.afterProps;
        this.afterProps = undefined;
        step?.();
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
    else if (UserData.yb < cardPrice) {
      showRichMessage(moneyQuestion(yuanPrice({ parprice: FEN }), cardPrice, this.inks), () =>
        this.buyChangeNameCard(name),
      );
    } else showRichMessage(diamondQuestion(cardPrice, this.inks), () => this.exchangeChangeNameCard(name));
  }

  private buyChangeNameCard(name: string): void {
    const diamonds = sanFangFuManager.getInstance().getProductInfo(StoreConfig.lobbyZuanshiShop);
    const goods = diamonds.find(({ parprice }) => Number(parprice) === FEN);
    if (!goods) return showMessage(FAILED);
    buy(goods, {
      name: NAME,
      success: () => {
        HallData.updateLobbyUserCharge(yuanPrice(goods));
        UIEmit.emit('hallBottom', 'updateStoreInfo');
      },
      delivered: () => {
        this.afterProps = () => this.exchangeChangeNameCard(name);
      },
    });
  }

  private exchangeChangeNameCard(name: string): void {
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_BUY_CHANGENAME_CARD, '点击购买改名卡');
    if (!card.exchangeid) return showMessage('无法购买，请联系客服');
    if (UserData.yb < cardPrice) return showMessage('钻石不足，快去补充一些');
    exchange(card.exchangeid, {
      name: NAME,
      goods: card,
      failureText: FAILED,
      success: message => {
        this.afterProps = () => this.rename(name);
        if (this.isValid) showMessage(message);
      },
    });
  }

  private rename(name: string): void {
    userInfoController.reqChangeName(name);
    showWaiting(LOADING);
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
