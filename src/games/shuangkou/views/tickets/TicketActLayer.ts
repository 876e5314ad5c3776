import { Component, component, fields, Label } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { tell } from '../../model/bus';
import { reportTicketTap, ticketProgress } from './progress';

/** Asks a player who wants to leave to stay for the day's coupons. */
@component('ticketActLayer_42038')
export class TicketActLayer extends fields(Component, { LabelCnt: Label, LabelAward: Label }) {
  override onEnable(): void {
    const { left, awd } = ticketProgress();
    this.LabelCnt.text = `${left}局`;
    this.LabelAward.text = `x${awd}`;
  }

  onBtnQuit(): void {
    this.node.active = false;
    tell('exitGame', 'btnExit');
    reportTicketTap(TK_ID.ZW_TK_EVENT_GAME_TICKET_ACT_EXIT_BTN_QUIT);
  }

  onBtnGetTicket(): void {
    this.node.active = false;
    reportTicketTap(TK_ID.ZW_TK_EVENT_GAME_TICKET_ACT_EXIT_BTN_CONTINUE);
  }
}
