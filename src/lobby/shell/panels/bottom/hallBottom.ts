import { component, fields } from '#engine';
import { Skeleton } from '#engine/animation/skeleton';
import { analyticsController } from '#framework/analytics/analyticsController';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { BottomPanelView } from './bottomPanelView';

/** The quick start, among the places where the player learns what he can buy. */
const QUICK_START = 6;

/** The collection edition's bottom bar, which has the customer service as well. */
@activeUIEmit
@component('HallBottom')
export class HallBottom extends fields(BottomPanelView, { quickStartGameAni: Skeleton }) {
  protected readonly isCollection = true;

  override start(): void {
    super.start();
    this.quickStartGameAni.setAnimation(0, 'animation2', true);
  }

  protected override offerGold(level?: number, least?: number): void {
    analyticsController.goodsExposureScene = QUICK_START;
    super.offerGold(level, least);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hallBottom: HallBottom;
  }
}
