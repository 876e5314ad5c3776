import { Component, component, fields, Label } from '#engine';
import type { GLProtocol } from '../../../model/messages/GLProtocol';
import { OWN_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';

/** The seconds after which the table sends away a player who has not gone on. */
@component('StartClock_42038')
export class StartClock extends fields(Component, { txtStartTime: Label }) {
  private endsAt = 0;

  /** A seat below 0 stops it. */
  onClock(seat: number, clock?: GLProtocol.msgClock): void {
    if (seat > OWN_SEAT) return;
    const seconds = clock ? clock.nTimeTotal - clock.nTime : TableData.getStartLeftTime();
    this.node.active = seat === OWN_SEAT && TableData.isBetweenHands() && seconds > 0;
    this.endsAt = Date.now() + seconds * 1000;
    this.txtStartTime.text = seconds;
  }

  override update(): void {
    const left = Math.floor((this.endsAt - Date.now()) / 1000);
    if (left > 0) this.txtStartTime.text = left;
    else this.node.active = false;
  }
}
