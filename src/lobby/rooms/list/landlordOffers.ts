import { Component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { secToTime } from '#framework/format/dateTexts';
import { GameIDList } from '../../data/gameIDList';
import { HallData } from '../../data/hallData';
import { playClick } from '../../data/soundConfig';
import { openFeature } from '../../later';
import { Countdown } from '../../panels/countdown';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { members, readPayload, type ScriptReply } from '../../requests/payload';
import { lobbyToolUtil } from '../../tools/lobbyToolUtil';
import { reportEvent } from '../../tools/reportEvent';

const { DVDDZ, DVDDZ_SK } = GameIDList;

/** What a script says of an offer; nothing where the lobby lacks the landlord game. */
const readOffer = (reply: ScriptReply): any =>
  (HallData.getHasLoaclGame(DVDDZ) && reply.length > 1 && readPayload(reply, members)) || {};

/** What the rooms of all games show of the landlord game: the way there, and two offers that end by the clock. */
export abstract class LandlordOffers extends fields(Component, {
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
    const ask = (question: string, type: number, answer: (reply: ScriptReply) => void) => {
      const parameters = { [question]: 1, usegameid: DVDDZ_SK };
      const orDrop = (reply: ScriptReply) => void (this.isValid && answer.call(this, reply));
      lobbyAwardController.onReqLobbyAward(parameters, type, GameConfig.gameid, orDrop);
    };
    ask('reqFreePlayAwardInfo', 7812, this.onShowInfiniteCoins);
    ask('reqActInfo', 7847, this.onShowLiabilityFreeGift);
  }

  onShowInfiniteCoins(reply: ScriptReply): void {
    const { flag, info } = this.curRoomId === DVDDZ ? {} : readOffer(reply);
    this.infiniteCoinsBtn.active = !!info && flag === 0;
    this.infiniteCoinsTime.node.parent!.active = false;
    this.coinsTime.start(info?.countdown || 0);
  }

  private showCoinsTime(left: number): void {
    this.infiniteCoinsTime.node.parent!.active = left > 0;
    this.infiniteCoinsTime.text = `${Math.floor(left / 3600)}时${Math.floor(left / 60) % 60}分`;
  }

  onShowLiabilityFreeGift(reply: ScriptReply): void {
    const { data, flag } = this.hasGift() ? readOffer(reply) : {};
    this.giftTime.start((flag === 1 && data?.id > 0 && data.countdown) || 0, true);
  }

  hideLiabilityFreeGift(): void {
    this.giftTime.stop();
    this.showGift(0);
  }

  /** The gift goes with its last second. */
  private showGift(left: number): void {
    this.LiabilityFreeGiftBtn.active = left > 0;
    this.LiabilityFreeGiftTime.text = secToTime(left);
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
