/*
 * Adds to BottomPanelView what the collection edition's bar has beyond the shared one: the looping
 * quick start animation, the customer service entry with its red dot, and a shop dot that follows
 * the award reply. It works by overriding the base class's hooks, and each override that replaces
 * behaviour still calls super where the base has work to do.
 */
import { component, fields, Node } from '#engine';
import { Skeleton } from '#engine/animation/skeleton';
import { analyticsController } from '#framework/analytics/analyticsController';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { HallData } from '../../data/hallData';
import { askForAnswers, enterService, hasAnswer } from '../service';
import { BottomPanelView } from './bottomPanelView';

/** The quick start, among the places where the player learns what he can buy. */
const QUICK_START = 6;

/** The collection edition's bottom bar, which has the customer service as well. */
@activeUIEmit
@component('HallBottom')
export class HallBottom extends fields(BottomPanelView, {
  quickStartGameAni: Skeleton,
  storeRedPointNode: Node,
  feedbackRedNode: Node,
}) {
  protected get shopPoint(): Node {
    return this.storeRedPointNode;
  }

  /**
   * super.start() registers the award handlers, respSkFeedbackRed among them, so it has to run
   * before the answers are asked for.
   */
  override start(): void {
    super.start();
    askForAnswers();
    this.quickStartGameAni.setAnimation(0, 'animation2', true);
  }

  protected override awardHandlers() {
    return {
      ...super.awardHandlers(),
      respShopAwardInfo: () => this.onUpdateStoreInfo(),
      respSkFeedbackRed: (answer: { flag: number; info: number }) => {
        this.feedbackRedNode.active = hasAnswer(answer);
      },
    };
  }

  protected override noteGame(gameId: number): void {
    HallData.setEnterGameId(gameId, true);
  }

  /**
   * The scene is set before super runs, so that it is in place when the gold is offered.
   */
  protected override offerGold(level?: number, least?: number): void {
    analyticsController.goodsExposureScene = QUICK_START;
    super.offerGold(level, least);
  }

  onServiceBtn(): void {
    enterService(this.feedbackRedNode.active);
  }
}
