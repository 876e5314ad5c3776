/*
 * Adds the customer service to the shared top bar and names the views that repeat the player's
 * gold and diamonds. Its red dot comes from a reply that is heard along with the other award
 * messages.
 */
import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { askForAnswers, enterService, hasAnswer } from '../service';
import { TopPanelView } from './topPanelView';

/** The top bar of the edition that runs by default, which has the customer service as well. */
@activeUIEmit
@component('HallTopPanel_DVSK')
export class HallTopPanel_DVSK extends fields(TopPanelView, { feedbackRedNode: Node }) {
  protected readonly goldViews = ['roomList', 'moreGameList', 'HallBottom'];
  protected readonly diamondViews = ['roomList', 'moreGameList'];

  override start(): void {
    super.start();
    // Asked after super.start, which registers the handlers, including the one for this reply.
    askForAnswers();
  }

  protected override awardHandlers() {
    return {
      ...super.awardHandlers(),
      respSkFeedbackRed: (answer: { flag: number; info: number }) => {
        this.feedbackRedNode.active = hasAnswer(answer);
      },
    };
  }

  onServiceBtn(): void {
    // The dot doubles as the record of whether an answer waits, and is passed on as such.
    enterService(this.feedbackRedNode.active);
  }

  override onDayChargeBtn(): void {
    super.onDayChargeBtn();
    this.daySaleChargeRedNode.active = false;
  }
}
