import { Button, clamp, component, fields, Label, Node, PageView, type Touch } from '#engine';
import { purseText } from '#framework/format/amounts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { lobbyPropController, type Prop } from '#lobby/base/props/index';
import { exchange } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { SHOP_NAME } from '../store/analytics';
import { BackgroundPage, sharpen } from './BackgroundPage';
import { BackgroundStrip } from './FilmStrip';
import { type BackgroundKind, dressOf, indexInUse, standingTo } from './kinds';
import { choicesFor } from './terms';

const TURN_SECONDS = 0.5;

const captionOf = (button: Node): Label => button.getComponentInChildren(Label)!;

/** Shows the wallpapers or the table cloths one by one over the whole screen, to be worn or bought. */
@activeUIEmit
@component('StoreSceneBgLayer')
export class StoreSceneBgLayer extends fields(baseUI, {
  pageView: PageView,
  strip: BackgroundStrip,
  labelTitleBg: Label,
  purse: Node,
  ybLabel: Label,
  btnLeftNode: Node,
  btnRightNode: Node,
  btnBuy: Node,
  zuanshiBugNode: Node,
  btnUseProp: Button,
  btnVip: Node,
}) {
  private kind: BackgroundKind = 'zhuobu';
  private list: Prop[] = [];
  private index = 0;

  override onLoad(): void {
    super.onLoad();
    Util.adpaterWechatNodePos(this.purse, { x: 20, y: 0 });
    lobbyPropController.follow(this, { DressPropInfo: () => this.draw() });
    lobbyAwardController.follow(this, {
      respVipInfo: () => {
        this.draw();
        return false;
      },
    });
  }

  /** `index` is a place in the shop's list of that kind. */
  initData(kind: BackgroundKind, index = indexInUse(kind)): void {
    const { pageView } = this;
    this.kind = kind;
    this.list = dressOf(kind);
    this.labelTitleBg.text = kind === 'zhuobu' ? '桌布' : '壁纸';
    // First, because the pages turn as they go and come, and each turn is shown on the strip.
    this.strip.fill(this.list);
    pageView.removeAllPages();
    for (const prop of this.list) pageView.addPage((<BackgroundPage prop={prop} />).build());
    this.turnTo(index, 0);
  }

  onTouchBgPageView(): void {
    this.choose(this.pageView.getCurrentPageIndex());
  }

  onBtnBottomIcon(_: Touch | null, index: number): void {
    playClick();
    this.turnTo(index);
  }

  onBtnLeftOrNext(_: Touch | null, way: 'left' | 'right'): void {
    playClick();
    this.turnTo(this.index + (way === 'left' ? -1 : 1));
  }

  onBtnUseProp(): void {
    playClick();
    const { id } = this.list[this.index];
    lobbyPropController.reqDress(id, id, 1);
  }

  onBtnBuyProp(): void {
    playClick();
    const prop = this.list[this.index];
    const { exchangeid, from, price = 0 } = prop;
    const failureText = '购买失败，请稍后再试';
    const arrived = ({ message }: Reply) => showMessage(message);
    if (from) showMessage(`仅通过${from}活动限时获取`);
    else if (!exchangeid) showMessage('无法购买，请联系客服');
    else if (UserData.yb < price) showMessage('钻石不足，快去补充一些');
    else exchange(exchangeid, { name: SHOP_NAME, goods: prop, failureText, arrived });
  }

  onBtnOpenVip(): void {
    playClick();
    showWaiting(LOADING);
    openFeature('vipInfo');
  }

  private turnTo(wanted: number, seconds = TURN_SECONDS): void {
    const index = clamp(wanted, 0, this.list.length - 1);
    this.pageView.scrollToPage(index, seconds);
    this.choose(index, seconds);
  }

  private choose(index: number, seconds = TURN_SECONDS): void {
    this.index = index;
    this.strip.mark(index, seconds);
    this.pageView.getPages().forEach((page, i) => {
      if (Math.abs(i - index) <= 1) sharpen(page, this.list[i]);
    });
    this.draw();
  }

  private draw(): void {
    const { btnBuy, btnUseProp, btnVip, index, list } = this;
    const prop = list[index];
    if (!prop) return;
    const { canUse, buy = '', vip = '' } = choicesFor(prop, standingTo(prop));
    const isInUse = index === indexInUse(this.kind);
    // The desktop shell's relay tells no diamonds, and sells nothing.
    const canBuy = !protocolManager.desktopShell;
    btnUseProp.node.active = canUse;
    btnUseProp.interactable = !isInUse;
    captionOf(btnUseProp.node).text = isInUse ? '使用中' : '使用';
    btnVip.active = canBuy && !!vip;
    captionOf(btnVip).text = vip;
    btnBuy.active = canBuy && !!buy;
    captionOf(btnBuy).text = buy;
    captionOf(btnBuy).node.x = prop.from ? 0 : this.zuanshiBugNode.width / 2;
    this.zuanshiBugNode.active = !prop.from;
    this.btnLeftNode.active = index > 0;
    this.btnRightNode.active = index < list.length - 1;
    this.purse.active = canBuy;
    this.ybLabel.text = purseText(UserData.yb);
    this.strip.showTerms(list);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    storeSceneBgLayer: StoreSceneBgLayer;
  }
}
