import { Component, component, fields, Label, Progress, Sprite } from '#engine';
import { formatTimeString } from '#framework/format/dateTexts';
import { isWeChatMode } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { centreArt } from '../tableArt';

const CLOCK_SECONDS = 30;
const BATTERY_MS = 600_000;
const UNKNOWN_LEVEL = 0.5;
const LOCAL_NETWORK = 1;

/** The status bar: network, time of day and battery. */
@component('ExtraInfoLayer_42038')
export class ExtraInfoLayer extends fields(Component, {
  netSpr: Sprite,
  timeLabel: Label,
  batteryNode: Progress,
}) {
  private lastBatteryTime = Number.NEGATIVE_INFINITY;

  override start(): void {
    // A browser gives no answer.
    const network = thirdSdkManager.getInstance().getNetworkType() ?? LOCAL_NETWORK;
    this.netSpr.src = centreArt(network === LOCAL_NETWORK ? 'status-wifi' : 'status-mobile');
    this.netSpr.node.active = !isWeChatMode();
    this.batteryNode.progress = UNKNOWN_LEVEL;
    this.refresh();
    this.schedule(this.refresh, CLOCK_SECONDS);
  }

  private refresh(): void {
    this.timeLabel.text = formatTimeString();
    if (Date.now() - this.lastBatteryTime <= BATTERY_MS) return;
    this.lastBatteryTime = Date.now();
    thirdSdkManager.getInstance().getBatteryLevel(level => {
      if (this.isValid) this.batteryNode.progress = Number(level) || UNKNOWN_LEVEL;
    });
  }
}
