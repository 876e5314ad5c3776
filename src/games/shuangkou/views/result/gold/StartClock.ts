import { Component, component, fields, Label } from '#engine';
import { OWN_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';

/** The seconds after which the table sends away a player who has not gone on. */
@component('StartClock_42038')
export class StartClock extends fields(Component, { txtStartTime: Label }) {
  /** A seat below 0 stops it. */
  onClock(seat: number): void {
    if (seat > OWN_SEAT) return;
    this.node.active = seat === OWN_SEAT;
    this.update();
  }

  override update(): void {
    const left = TableData.getStartLeftTime();
    this.txtStartTime.text = left;
    if (left <= 0) this.node.active = false;
  }
}
