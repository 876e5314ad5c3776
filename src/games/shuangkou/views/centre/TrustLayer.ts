import { Component, component, fields, Label, Skeleton } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import { gameController } from '../../model/controllers/gameController';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

const DOUBLE_TAP_MS = 500;

/** Lies on the hand while it plays by itself; a tap takes it back. */
@activeUIEmit
@component('TrustLayer_42038')
export class TrustLayer extends fields(Component, {
  botNode: Skeleton,
  trustTime: Label,
  trustPunish: Label,
}) {
  private begunAt = 0;
  private tappedAt = Number.NEGATIVE_INFINITY;

  override onEnable(): void {
    const limit = TableData.trustPunishTime;
    this.trustPunish.node.active = limit > 0;
    this.trustTime.text = '托管中…';
    if (limit <= 0) return;
    this.trustPunish.text = `托管超过${limit}秒，将触发托管惩罚!`;
    this.begunAt = Date.now() - 1000 * TableData.getTrustTime();
    this.count();
    this.schedule(this.count, 1);
  }

  override onDisable(): void {
    this.unschedule();
  }

  playBotAni(): void {
    this.botNode.setAnimation(0, 'animation', true);
  }

  onCloseTrusteeCB(): void {
    if (Date.now() - this.tappedAt < DOUBLE_TAP_MS) return;
    this.tappedAt = Date.now();
    // Without a seat no answer will come.
    if (!TableData.getSelf().isVaildPlayer()) tell('gameCenter', 'trust', OWN_SEAT, false);
    gameController.sendTrustee(TableData.getSelfSeat(), false);
  }

  /** By the wall clock, as the penalty also runs while the page is hidden. */
  private count(): void {
    this.trustTime.text = `托管中…${1 + Math.round((Date.now() - this.begunAt) / 1000)}秒`;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    trustLayer_42038: TrustLayer;
  }
}
