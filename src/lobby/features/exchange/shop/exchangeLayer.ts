import { component, fields, Node, type Touch } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isSkAppStore } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { RailView } from '#lobby/base/offer/index';
import { refreshPurse, spend } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { mailController } from '#lobby/features/profile/index';
import { exchangeChannel } from '#session/exchange/exchangeChannel';
import { keepAsking } from '#session/links/keepAsking';
import { onNewDay } from '#session/newDay';
import { type Catalogue, categoriesIn, Tab } from '../model/categories';
import { canBeDelivered } from '../model/delivery';
import { exchangeController, exchangeData } from '../model/exchangeController';
import { closeLink, exchangeLink, onNewLink, onRedeemed, openLink, redeem } from '../model/link';
import { typeOf } from '../model/typeCodes';
import { skinned } from '../variants';
import { ExchangeRank } from './ExchangeRank';
import { ExchangeButton } from './exchangeButton';
import { ProductLists } from './productLists';

/** Seconds between two signs of life. */
const CHECK_PAUSE = 30;

/** The prize exchange. It holds the link for as long as it is shown, and hands each reply to whom it concerns. */
@activeUIEmit
@component('ExchangeLayer')
export class ExchangeLayer extends fields(baseUI, {
  topBar: ExchangeButton,
  rail: RailView,
  lists: ProductLists,
  Sprite_PaiHang: ExchangeRank,
  Sprite_IOSTips: Node,
}) {
  variant = skinned;

  override onLoad(): void {
    super.onLoad();
    this.isFullScreen = this.variant.hidesLobby;
  }

  override onEnable(): void {
    super.onEnable();
    openLink();
    keepAsking(this, () => exchangeController.getExchangeAddressInfo());
    exchangeChannel.follow(this, {
      respConnectInfo: catalogue => this.setUp(catalogue),
      respAllProductInfoBack: known => (this.lists.known = known),
      resqProductInfoBack: () => this.lists.draw(),
      respExchangeProps: reply => this.topBar.respExchangeProps(reply),
      respExchange: onRedeemed,
      respExchangeHistroy: reply => this.emit('ExchangeHistroy', 'onUpdateData', reply),
      respRankList: reply => this.Sprite_PaiHang.onUpdateData(reply),
    });
    exchangeChannel.onHandleMsg(hideWaiting);
    onNewDay(this, () => this.lists.request());
  }

  override hears() {
    return { redeem: this.redeem.bind(this) };
  }

  override onDisable(): void {
    super.onDisable();
    closeLink();
    this.unschedule(this.checkAct);
    mailController.getXiTongMail();
    mailController.getRedPoint();
    refreshPurse();
  }

  onBtnLeftUI(touch: Touch | null, tab: number): void {
    if (touch) playClick();
    this.rail.mark(tab);
    this.Sprite_PaiHang.node.active = tab === Tab.ranks;
    this.lists.node.active = tab !== Tab.ranks;
    if (tab !== Tab.ranks) this.lists.showTab(tab);
  }

  onExchangeTabOtherUI(_touch: Touch, id: number): void {
    const product = this.lists.known[id];
    if (product && canBeDelivered(typeOf(product), exchangeData.selfInfoData))
      openFeature('ExchangeProductInfo').playAnimation().callFun('onExchangeTabOtherUI', product);
    else
      showMessage('请在收件设置中填写个人信息，以便购买后奖品可以送达您的手中', () =>
        openFeature('SetAddress').playAnimation(),
      );
  }

  /** Also after the link has been renewed. */
  private setUp(catalogue: Catalogue): void {
    const tabs = [...categoriesIn(catalogue).map(({ tab }) => tab), Tab.ranks];
    onNewLink();
    this.lists.catalogue = catalogue;
    this.rail.offer(tab => tabs.includes(tab));
    this.Sprite_IOSTips.active = isSkAppStore();
    // A board that was waiting for the old link asks anew.
    this.Sprite_PaiHang.node.active = false;
    this.onBtnLeftUI(null, tabs.find(tab => tab === this.variant.firstTab) ?? tabs[0]);
    this.topBar.updateSR();
    exchangeLink.ReqExchangeProps();
    this.schedule(this.checkAct, CHECK_PAUSE);
    this.checkAct();
  }

  private checkAct(): void {
    exchangeLink.CheckAct({ nActive: 1 });
  }

  /** Takes so many of a product; a membership goes to an account. */
  private redeem(id: number, count: number, account: string): void {
    spend(answer => redeem(id, count, account, answer), {
      waitText: '加载中...',
      arrived: () => {
        if (this.isValid) this.lists.request();
        openFeature('ExchangeDebrisTips').playAnimation().callFun('onUpdateData');
      },
      failureText: words =>
        this.variant.tellsMonthlyLimit && words.includes('您本月福利券领取已达上限')
          ? '本月领奖已达上限，请下月再来~'
          : '购买错误，请稍后再试',
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    exchangeLayer: ExchangeLayer;
  }
}
