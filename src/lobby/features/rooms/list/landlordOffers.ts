import { fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { hoursAndMinutes, minutesClock } from '#framework/format/times';
import { Closable } from '#framework/views/closable';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { askForInfiniteGold } from '#lobby/base/requests/infiniteGold';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { members, readPayload, type ScriptReply } from '#lobby/base/requests/payload';
import { Script } from '#lobby/base/requests/scripts';
import { Countdown } from '#lobby/base/screens/countdown';
import { openFeature } from '#lobby/base/screens/openFeature';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';

const { DVDDZ, DVDDZ_SK } = GameIDList;

/** Flag 1: it is offered. */
const readGift = read.record({
  flag: read.code,
  data: read.record({ id: read.number, countdown: read.number }),
});

/** What the rooms of all games show of the landlord game: the way there, and two offers that end by the clock. */
export abstract class LandlordOffers extends fields(Closable, {
  dvddzIcon: Node,
  infiniteCoinsBtn: Node,
  /** Its frame is shown only while time is left. */
  infiniteCoinsTime: Label,
  LiabilityFreeGiftBtn: Node,
  LiabilityFreeGiftTime: Label,
}) {
  /** The game whose rooms are shown. */
  curRoomId = 0;
  private readonly coinsTime = new Countdown(this, left => this.showCoinsTime(left));
  private readonly giftTime = new Countdown(this, left => this.showGift(left));

  /** Whether the gift is offered among the rooms of this game. */
  protected abstract hasGift(): boolean;

  protected askForOffers(): void {
    askForInfiniteGold(seconds => this.isValid && this.onShowInfiniteCoins(seconds));
    const parameters = { reqActInfo: 1, usegameid: DVDDZ_SK };
    lobbyAwardController.onReqLobbyAward(parameters, Script.noLossGift, GameConfig.gameid, reply => {
      if (this.isValid) this.onShowLiabilityFreeGift(reply);
    });
  }

  onShowInfiniteCoins(seconds?: number): void {
    this.infiniteCoinsBtn.active = seconds !== undefined && this.curRoomId !== DVDDZ;
    this.infiniteCoinsTime.node.parent!.active = false;
    this.coinsTime.start(seconds ?? 0);
  }

  private showCoinsTime(left: number): void {
    this.infiniteCoinsTime.node.parent!.active = left > 0;
    this.infiniteCoinsTime.text = hoursAndMinutes(left);
  }

  onShowLiabilityFreeGift(reply: ScriptReply): void {
    const mayBeOffered = this.hasGift() && HallData.getHasLoaclGame(DVDDZ) && reply.length > 1;
    const { data, flag } = readGift(mayBeOffered && readPayload(reply, members));
    this.giftTime.start(flag === 1 && data.id > 0 ? data.countdown : 0, true);
  }

  hideLiabilityFreeGift(): void {
    this.giftTime.stop();
    this.showGift(0);
  }

  /** The gift goes with its last second. */
  private showGift(left: number): void {
    this.LiabilityFreeGiftBtn.active = left > 0;
    this.LiabilityFreeGiftTime.text = minutesClock(left);
  }

  onGotoGameBtn(): void {
    lobbyToolUtil.jumpOtherLayer({ gameid: DVDDZ });
  }

  onBtnInfiniteCoins(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_DVDDZ_INFINITE_COIN_BTN_ICON, '大厅ICON点击');
    openFeature('infiniteGoldGuide').callFun('showByType', 2);
  }

  onBtnLiabilityFreeGift(): void {
    openFeature('liabilityFreeGift').callFun('setType', 2);
  }
}
