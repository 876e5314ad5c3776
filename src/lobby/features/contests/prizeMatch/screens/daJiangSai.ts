import { component, fields, Label, Node, stopTweens, tween } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { buy, onArrival, refreshPurse } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { Countdown } from '#lobby/base/screens/countdown';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { getQuickStartGameid } from '#lobby/base/tools/quickStart';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { keepAsking } from '#session/links/keepAsking';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { daJiangSaiController } from '../daJiangSaiController';
import { daJiangSaiServerController } from '../daJiangSaiServerController';
import {
  type Gift,
  type MatchInfo,
  MatchState,
  REMINDER_PERCENT,
  type SignUpResult,
  TOO_FEW_DIAMONDS,
} from '../replies';
import { footerOf, isPlaying } from './footer';
import { GiftPosterView } from './GiftPoster';
import { MatchBoardView } from './MatchBoard';
import { MatchFooterView } from './MatchFooter';

const NAME = '大奖赛';
const BESIDE_GIFT = -143;
const BOUGHT = 1;

/** The game that the quick start would enter, if it counts for the match. */
function matchGame(): number {
  const room = RoomData.getRecommendRoomInfo(UserData.numid, UserData.sr, getQuickStartGameid());
  const gameId = typeof room === 'object' ? Number(room.gameId) : GameIDList.VQSK;
  return gameId in (HallData.getDaJiangSaiSignUpInfo()?.roomids ?? {}) ? gameId : GameIDList.VQSK;
}

/** Today's grand prize match: its board, the way in, and its gift. */
@component('daJiangSai')
export class DaJiangSai extends fields(baseUI, {
  ZW_Act_Bg: Node,
  ZW_Time_Text: Label,
  ZW_Button_Close: Node,
  ZW_Product_Info_Bg: GiftPosterView,
  ranking: MatchBoardView,
  footer: MatchFooterView,
}) {
  private info?: MatchInfo;
  private countdown?: Countdown;

  override start(): void {
    analyticsController.trackThinkGoods(NAME);
    // The record also comes unasked when a match begins or ends, as at midnight.
    daJiangSaiServerController.follow(this, { respConnectMatch: () => this.fetchInfo() });
    onArrival(this, () => this.fetchInfo());
    this.fetchInfo();
    reportEvent(TK_ID.ZW_TK_EVENT_DAJIANGSAI_LOBBY_BTN, '大奖赛界面展示');
  }

  private fetchInfo(): void {
    keepAsking(this, () =>
      daJiangSaiController.getInfo(reply => {
        if (!this.isValid) return;
        if (reply.code !== 0) this.tellFailure(reply);
        else if (reply.data) this.showInfo(reply.data);
      }),
    );
  }

  private showInfo(info: MatchInfo): void {
    const { bag, today2, stime, etime } = info;
    this.info = info;
    if (bag.state !== undefined) {
      this.placeGift(bag);
      this.ZW_Product_Info_Bg.show(bag);
      reportEvent(TK_ID.ZW_TK_EVENT_DAJIANGSAI_SHOW_GIFT, '大奖赛界面礼包曝光次数');
    }
    if (today2 && stime && etime) this.ZW_Time_Text.text = `${today2}(${stime}-${etime})`;
    this.ranking.show(info);
    this.showState(info);
  }

  onBtnBaoMing(): void {
    const person = this.info?.person;
    if (person && isPlaying(person)) this.goToGame();
    else this.signUp(person?.signtimes ?? 0);
  }

  onBtnBuyProduct(): void {
    const gift = this.info?.bag;
    if (!gift) return;
    playClick();
    const { shopid, pid: id, price } = gift;
    const goods = {
      shopid,
      id,
      itemcode: ChargeItemType.GOLD,
      parprice: 100 * price,
      name: '大奖赛限定礼包',
    };
    const arrived = () => {
      if (this.isValid) showMessage('购买成功');
    };
    buy(goods, { name: NAME, failureText: false, arrived });
  }

  onBtnScrollToSelfPos(): void {
    this.ranking.scrollToOwnRow();
  }

  onBtnHistory(): void {
    openFeature('daJiangSaiHistory');
  }

  onBtnRule(): void {
    openFeature('daJiangSaiRule');
  }

  private placeGift({ state }: Gift): void {
    const isBought = state === BOUGHT;
    this.ZW_Button_Close.active = isBought;
    this.ZW_Product_Info_Bg.node.active = !isBought;
    stopTweens(this.ZW_Act_Bg);
    tween(this.ZW_Act_Bg)
      .to(0.3, { x: isBought ? 0 : BESIDE_GIFT }, 'cubicOut')
      .start();
  }

  /** A match that is still to begin does so here by the clock, without asking. */
  private showState(info: MatchInfo): void {
    const draw = () => info.person && this.footer.show(footerOf(info, info.person));
    this.countdown?.stop();
    if (info.state !== MatchState.early) return void draw();
    this.countdown = new Countdown(this, left => {
      info.countdown = left;
      if (left <= 0) info.state = MatchState.running;
      draw();
    });
    this.countdown.start(info.countdown, true);
  }

  private goToGame(): void {
    UIEmit.emit('hallGameInfoLayer', 'onBtnGame', null, matchGame());
    this.close();
    reportEvent(TK_ID.ZW_TK_EVENT_DAJIANGSAI_BTN_GO_TO_GAME, '大奖赛界面点击去游戏');
  }

  private signUp(timesSoFar: number): void {
    showClearWaiting('正在为您报名中...', 10);
    daJiangSaiController.signUp(reply => {
      hideWaiting();
      if (reply.code !== 0) this.tellFailure(reply);
      else if (reply.data) this.onSignedUp(reply.data);
    });
    reportEvent(TK_ID.ZW_TK_EVENT_DAJIANGSAI_LOBBY_BTN, '大奖赛界面报名', { id: timesSoFar });
  }

  private onSignedUp({ state, countdown, signtimes }: SignUpResult): void {
    daJiangSaiServerController.reqDaJiangSai();
    showToast('恭喜您报名成功~', 1);
    if (getSceneName() !== SceneName.hall) return this.close();
    const { info } = this;
    if (this.isValid && info?.person) {
      Object.assign(info.person, { signtimes, gamenum: 0, count: 0 });
      this.showState(Object.assign(info, { state, countdown }));
      if (state === MatchState.early) openFeature('daJiangSaiBaoMing').callFun('show', REMINDER_PERCENT);
    }
    refreshPurse();
    reportEvent(TK_ID.ZW_TK_EVENT_DAJIANGSAI_BTN_BAOMING_RESP, '大奖赛界面报名返回', { state });
  }

  private tellFailure({ code, message }: Reply): void {
    if (!message) return;
    if (code !== TOO_FEW_DIAMONDS || !message.includes('钻石不足')) return showMessage(message);
    showMessage('钻石不足，可前往商城购买~', () => {
      this.close();
      openShop('zuanshi');
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    daJiangSai: DaJiangSai;
  }
}
