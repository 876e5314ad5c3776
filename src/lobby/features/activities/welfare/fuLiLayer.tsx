import { component, fields, Layout, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { isWeChatMode } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readVideos, VIDEO_SCRIPT, VideoType } from '#lobby/base/requests/videos';
import { openFeature } from '#lobby/base/screens/openFeature';
import { showVideos } from '#lobby/base/screens/showVideos';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { eachDay } from '#session/newDay';
import { dailySignInController } from '../signIn/dailySignInController';
import {
  type CardName,
  type Cards,
  cardsNow,
  hourlyCard,
  reliefNow,
  signInCard,
  subsidyCard,
  videoCard,
} from './cards';
import { SmallWelfareCard, WelfareCard } from './WelfareCard';

/** Heights of the dialog around one row of large cards, and around two of small ones. */
const LOW = 452;
const HIGH = 620;

/** All that can be had for free, a card for each. */
@component('FuLiLayer')
export class FuLiLayer extends fields(baseUI, {
  shelf: Layout,
  bg: Node,
  lotus: Node,
}) {
  private cards: Cards = {};

  override onEnable(): void {
    super.onEnable();
    this.change(cardsNow());
  }

  override start(): void {
    lobbyAwardController.follow(this, {
      respVideoInfo: reply => this.onVideos(reply),
      respXinRenBuZhuInfo: reply => this.change({ subsidy: subsidyCard(reply) }),
      respSkHourLoginInfo: reply => this.change({ hourly: hourlyCard(reply) }),
      finishLoginConfig: () => this.change({ relief: reliefNow() }),
    });
    dailySignInController.follow(this, { signInPage: page => this.change({ 'sign-in': signInCard(page) }) });
    eachDay(this, () => this.ask());
  }

  private ask(): void {
    for (const awardType of [VideoType.gold, VideoType.diamond])
      lobbyAwardController.onReqLobbyAward({ awardType, reqType: 'getInfo' }, VIDEO_SCRIPT);
    lobbyAwardController.onReqXinRenBuzhuInfo();
    dailySignInController.getActivePageInfo();
  }

  change(changes: Cards): void {
    this.cards = { ...this.cards, ...changes };
    const shown = Object.entries(this.cards).filter(([, state]) => state);
    const { shelf } = this;
    const isRow = shown.length <= shelf.columns;
    const Card = isRow ? WelfareCard : SmallWelfareCard;
    refill(
      shelf.node,
      shown.map(([card, state]) => <Card card={card as CardName} {...state} />),
    );
    shelf.spacingX = isRow ? 22 : 0;
    shelf.paddingTop = isRow ? 103 : 0;
    this.setHeight(isRow ? LOW : HIGH);
  }

  private setHeight(height: number): void {
    this.lotus.y += (height - this.bg.height) / 2;
    this.bg.height = height;
  }

  onBtnSign(): void {
    playClick();
    openFeature('dailySignIn');
  }

  onBtnBroken(): void {
    playClick();
    lobbyAwardController.onReqBankruptcy(GameConfig.lobbyid, ({ info }) => {
      refreshPurse();
      if (!this.isValid) return false;
      openFeature('dibaoLayer').callFun('updateDiBaoInfo', info, null, null, { showVip: true });
    });
  }

  onBtnVideo(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_AD_BTN_GET_NOW, '看广告点击立即领取按钮');
    showVideos('gold');
  }

  onBtnVideoDiamond(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_AD_BTN_GET_NOW, '看广告点击立即领取钻石按钮');
    showVideos('diamond');
  }

  onBtnHuiKuiAct(): void {
    openFeature('huiKuiAct');
    this.onBtnClose();
  }

  onBtnHourAward(): void {
    playClick();
    openFeature('hourLoginAward');
  }

  onBtnNatureBack(): void {
    openFeature('natureBackTask');
    this.onBtnClose();
  }

  onBtnAiHead(): void {
    playClick();
    openFeature('aiHead');
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_FULI, '点击每日福利-智能头像入口');
  }

  onBtnXinRenBuZhu(): void {
    playClick();
    showToast('游戏内破产时才能领取奖励哦', 2.5);
  }

  private onVideos(reply: unknown): void {
    const videos = readVideos(reply);
    if (videos.awardType === VideoType.gold && this.cards['video-gold'])
      this.change({ 'video-gold': videoCard('金币', videos) });
    if (videos.awardType === VideoType.diamond && isWeChatMode() && videos.awardList.length)
      this.change({ 'video-diamond': videoCard('钻石', videos) });
  }
}
