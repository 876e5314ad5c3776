/*
 * Runs the subsidy dialog: it shows a free and a paid purse from the info in `HallData`, claims
 * from them and sells the activation of the paid one. On enabling, it follows the controller's two
 * answers, draws what is already stored and asks for the goods. A claim disables its purse's
 * button at once; a successful award then asks for new info, and that answer redraws both purses
 * with the new counts.
 */
import { Button, Component, component, fields, Label, Node, RichText } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { prizeAmount } from '#framework/format/amounts';
import * as read from '#framework/format/read';
import { baseUI } from '#framework/views/baseUI';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readNewPlayerHelp } from '#lobby/base/requests/subsidies';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { onNewDay } from '#session/newDay';

import { Activation } from '../activation';
import { daysText, gamesText, timesText } from './subsidyTexts';

export const readAward = read.record({ code: read.code, nGoldAdd: read.maybe(read.number) });

const subsidy = () => readNewPlayerHelp(HallData.getData('respXinRenBuZhuInfo'));

/** One of the two purses, with its buttons. */
@component('SubsidyPurse')
export class SubsidyPurse extends fields(Component, {
  amount: Label,
  times: RichText,
  btnClaim: Button,
  btnSpent: Node,
}) {
  left = 0;
  /** How many were left when he asked for one, as he can once in each opening of the dialog. */
  leftBefore?: number;

  /** Without `left` it is still to be activated. */
  show(gold: number, daily: number, left?: number): void {
    // Undefined and 0 differ: 0 means used up, undefined not yet activated. Both hide the claim
    // button, but only 0 brings up the spent one.
    this.left = left ?? 0;
    this.amount.text = prizeAmount(gold, 1);
    this.times.text = left === undefined ? timesText('每天可领取', daily) : timesText('今日剩余', left);
    // Without a purse less, he was refused.
    this.btnClaim.node.active = this.left >= (this.leftBefore ?? 1);
    // With 3 left, a claim sets `leftBefore` to 3, so the button stays but is disabled. Once the
    // count comes back as 2, the spent button replaces it; if it is still 3, the disabled button
    // remains.
    this.btnClaim.interactable = this.leftBefore === undefined;
    this.btnSpent.active = left !== undefined && !this.btnClaim.node.active;
  }
}

/** Gold for a new player who has run out of it at a table: some for free, and more once he has paid a yuan. */
@component('xinRenBuZhu')
export class BuZhuJinLayer extends fields(baseUI, {
  free: SubsidyPurse,
  payed: SubsidyPurse,
  bargain: Node,
  timeLeft: Label,
  games: Label,
}) {
  private gameid?: number;
  /**
   * The callback reads `gameid` when it runs, as `setGameId` can only be called after
   * construction.
   */
  private readonly activation = new Activation(this, () =>
    lobbyAwardController.onReqXinRenBuzhuInfo(this.gameid),
  );

  override onEnable(): void {
    super.onEnable();
    lobbyAwardController.follow(this, {
      respXinRenBuZhuInfo: () => this.showPurses(),
      respXinRenBuZhuAward: answer => this.onAward(readAward(answer)),
    });
    this.games.text = gamesText(game => HallData.getHasLoaclGame(game));
    // Draws from the stored info without waiting for an answer.
    this.showPurses();
    this.activation.askForGoods();
    onNewDay(this, () => {
      // The marks go before the new counts are asked for, so that the purses can be claimed from
      // again.
      this.free.leftBefore = this.payed.leftBefore = undefined;
      lobbyAwardController.onReqXinRenBuzhuInfo(this.gameid);
    });
  }

  setGameId(gameid: number): void {
    this.gameid = gameid;
  }

  setRoomLevel(roomlevel: number): void {
    reportEvent(TK_ID.ZW_TK_EVENT_XRBZ_UI_SHOW, '新人补助界面曝光', { roomlevel });
  }

  setCloseCallBack(closed: () => void): void {
    this.whenClosed = closed;
  }

  onBtnFree(): void {
    this.claim(this.free);
    reportEvent(TK_ID.ZW_TK_EVENT_XRBZ_UI_GET_FREE_CLICK, '常规4000补助-领取点击');
  }

  onBtnPayed(): void {
    // The info is read afresh at each tap, so the same handler buys before the activation and
    // claims after it.
    if (subsidy().nIsPayed > 0) {
      this.claim(this.payed);
      return reportEvent(TK_ID.ZW_TK_EVENT_XRBZ_UI_GET_PAYED_CLICK, '1万补助-领取点击');
    }
    playClick();
    if (this.activation.buy({ failureText: false }))
      reportEvent(TK_ID.ZW_TK_EVENT_XRBZ_UI_BUY_CLICK, '仅需1元按钮点击');
  }

  private claim(purse: SubsidyPurse): void {
    playClick();
    // The mark has to be set before the redraw, which reads it to disable the button. That keeps a
    // second tap from sending another request.
    purse.leftBefore = purse.left;
    this.showPurses();
    lobbyAwardController.onReqXinRenBuzhuAward(this.gameid, purse === this.free);
  }

  private onAward({ code, nGoldAdd }: read.Read<typeof readAward>): void {
    // A refusal or an award without gold shows nothing and asks for nothing.
    if (code !== 0 || !nGoldAdd) return;
    refreshPurse();
    showAwards({ gold: nGoldAdd });
    lobbyAwardController.onReqXinRenBuzhuInfo();
  }

  private showPurses(): void {
    const info = subsidy();
    const isActivated = info.nIsPayed > 0;
    // With 3 allowed and 1 taken, 2 are left. Undefined makes the purse show its daily allowance
    // instead.
    const payedLeft = isActivated ? info.nMaxGotPayed - info.nCntGotPayed : undefined;
    this.free.show(info.nGoldAddFree, info.nMaxGotFree, info.nMaxGotFree - info.nCntGotFree);
    this.payed.show(info.nGoldAddPayed, info.nMaxGotPayed, payedLeft);
    this.bargain.active = !isActivated;
    this.timeLeft.text = daysText(info.nCountDown);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    xinRenBuZhu: BuZhuJinLayer;
  }
}
