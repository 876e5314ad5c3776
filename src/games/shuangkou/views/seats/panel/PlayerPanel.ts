import { component, fields, Node, stopTweens, toLocal, toScene, tween } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showNotice } from '#games/common/model/boxes';
import { popOrHide } from '#games/common/views/popIn';
import { tell } from '../../../model/bus';
import { isBoxMode } from '../../../model/controllers/currentRoom';
import { ENUM_PLAYER_STATE, NORMAL } from '../../../model/gameDefine';
import type { PlayerData } from '../../../model/table/PlayerData';
import { OWN_SEAT, PARTNER_SEAT, SEATS } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { showPlayerDetail } from '../../detail/showPlayerDetail';
import { playSpots } from '../../spots';
import { SEAT_PLACES } from '../places';
import { SeatView } from '../SeatView';
import { CardCount } from './CardCount';
import { RankBadge } from './RankBadge';

const { ZW_PLAYER_STATE_READY, ZW_PLAYER_STATE_PLAYING } = ENUM_PLAYER_STATE;

/** Where the own first place is celebrated: 300 above the screen's lower edge. */
const ABOVE_HAND = { x: 0, y: -75 };

/** How a seat stands: ready, passed, cards left, out. It shows and hides the whole seat. */
@activeUIEmit(true)
@component('PlayerPanel_42038')
export class PlayerPanel extends fields(SeatView, {
  frame: Node,
  aboveHand: Node,
  ready: Node,
  pass: Node,
  noPassTips: Node,
  sprTeamCard: Node,
  rankPlace: RankBadge,
  btnHead: Node,
  btnSitDown: Node,
}) {
  private shuffleCardNum = 0;
  /** Until somebody says otherwise, only the own seat is drawn. */
  private isShow = false;

  override hears() {
    return {
      resetUI: (): void => this.reset(),
      playerEnter: this.mine((player: PlayerData) => this.enter(player)),
      playerLeave: (seat: number): void => {
        if (seat === this.seat || seat === OWN_SEAT) this.leave();
      },
      playerReady: this.mine((_player: PlayerData, ready: boolean) => popOrHide(this.ready, ready)),
      boxRoomInit: this.mine(() => this.player.isVaildPlayer() || this.offerSeat()),
      updateMatchPlayer: this.mine(() => this.queueAgain()),

      gameStart: (): void => this.startHand(),
      /** Each card that lands counts for every seat. */
      reqShuffleCard: (_seat: number, _count: number): void => this.countDealtCard(),
      setHandCardNum: this.mine(() => this.showCount()),
      updatePlayerInfo: this.mine(() => this.showCount()),
      pass: this.mine((shown: boolean = true) => this.showPass(shown)),
      noBig: this.mine((canBeat?: boolean) => canBeat || this.showNoPassTips()),
      showTeamCardSpr: this.mine((shown: boolean) => popOrHide(this.sprTeamCard, shown)),
      /** The first place is 0. */
      winOrder: this.mine((order: number, isNews: boolean = true) => this.showRank(order, isNews)),
      onWinLost: (): void => this.endHand(),
    };
  }

  /** The own seat has none. */
  private get cardCount(): CardCount | null {
    return this.node.getComponentInChildren(CardCount);
  }

  override start(): void {
    this.show(this.isShow);
  }

  onClickHeadCB(): void {
    showPlayerDetail(this.seat);
  }

  onBtnSitDown(): void {
    if (TableData.isHost(TableData.getSelf())) showNotice('房主不能换座！');
    else if (!this.isOwn) tell('gameCenter', 'changeSeat', TableData.localToSeatEx(this.seat));
  }

  private show(shown: boolean): void {
    this.isShow = shown;
    this.node.active = shown || this.isOwn;
  }

  private reset(): void {
    this.pass.active = this.sprTeamCard.active = false;
    this.rankPlace.hide();
    this.cardCount?.hide();
    this.shuffleCardNum = 0;
  }

  private enter({ playState }: PlayerData): void {
    this.show(true);
    this.btnHead.active = true;
    this.btnSitDown.active = this.pass.active = false;
    this.ready.active = playState === ZW_PLAYER_STATE_READY;
    if (playState === ZW_PLAYER_STATE_PLAYING) this.showCount();
    else this.cardCount?.hide();
  }

  private leave(): void {
    this.ready.active = false;
    // Whoever sits down next must not inherit the rank.
    if (!this.isOwn || isBoxMode()) this.reset();
    if (isBoxMode()) this.offerSeat();
    else this.show(false);
  }

  private offerSeat(): void {
    this.show(true);
    this.btnHead.active = false;
    this.btnSitDown.active = true;
  }

  private queueAgain(): void {
    if (this.isOwn) this.reset();
  }

  private startHand(): void {
    this.show(true);
    this.sprTeamCard.active = false;
  }

  private countDealtCard(): void {
    if (++this.shuffleCardNum > NORMAL.MAX_PLAYER_CARD_COUNT) return;
    this.cardCount?.show(this.shuffleCardNum, TableData.getPlayerCardType(this.seat), true);
  }

  private showCount(): void {
    this.cardCount?.show(TableData.getLastCardNum(this.seat), TableData.getPlayerCardType(this.seat));
  }

  /** Beside a hand that lies open, the mark steps aside with the seat's plays. */
  private showPass(shown: boolean): void {
    const { pass, seat } = this;
    const [x, y] = SEAT_PLACES[seat].mark;
    const isAside = !this.isOwn && TableData.isKnown(seat);
    Object.assign(pass, isAside ? toLocal(this.frame, playSpots.at(seat)) : { x, y });
    popOrHide(pass, shown);
    if (shown) this.noPassTips.active = false;
  }

  private showNoPassTips(): void {
    const tips = this.noPassTips;
    // Auto-play's own words stand in the same place.
    if (!this.isOwn || pfbm.isShow('trustLayer')) return;
    stopTweens(tips);
    Object.assign(tips, { active: true, opacity: 255 });
    tween(tips)
      .to(2, { opacity: 0 }, 'cubicIn')
      .call(() => (tips.active = false))
      .start();
  }

  /** It takes the place of the count, also for those who end the hand with cards left. */
  private showRank(order: number, isNews: boolean): void {
    this.cardCount?.hide();
    if (this.isOwn && order === 0 && isNews) this.rankPlace.celebrate(toScene(this.aboveHand, ABOVE_HAND));
    else if (SEATS.includes(order)) this.rankPlace.show(order);
  }

  private endHand(): void {
    this.cardCount?.hide();
    if (TableData.getLastCardNum(PARTNER_SEAT) === 0) this.sprTeamCard.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerPanel_42038: PlayerPanel;
  }
}
