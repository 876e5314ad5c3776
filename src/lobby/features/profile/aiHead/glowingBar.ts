import { Component, component, fields, Label, Node, Progress, stopTweens, tween } from '#engine';

/** The service reports in quarters. The bar runs ahead of each, so that it hardly ever stands still. */
const autoGoNum: Record<number, number | undefined> = { 0: 20, 25: 45, 50: 70, 75: 95 };
const SECONDS = 3;

/** How far a generation has come. */
@component('GlowingBar')
export class GlowingBar extends fields(Component, {
  ZW_Live_Speed_Mask: Progress,
  ZW_Live_Speed_Light: Node,
  ZW_Live_SpeedText: Label,
}) {
  /** In per cent. */
  show(reported: number): void {
    const bar = this.ZW_Live_Speed_Mask;
    stopTweens(bar);
    if (reported === 0 || reported >= 100) bar.progress = Math.min(1, reported);
    if (reported < 100)
      tween(bar)
        .to(SECONDS, { progress: (autoGoNum[reported] ?? reported) / 100 })
        .start();
    this.ZW_Live_Speed_Light.active = reported < 100;
  }

  override update(): void {
    const { progress, total } = this.ZW_Live_Speed_Mask;
    this.ZW_Live_SpeedText.text = `${Math.ceil(progress * 100)}%`;
    this.ZW_Live_Speed_Light.x = (progress - 0.5) * total;
  }
}
