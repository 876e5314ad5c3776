import { Component, calls, component, fields, Label, Node } from '#engine';
import { callHandler } from '#engine/widgets/handler';
import type { FeedbackEntry } from './feedbackClient';
import { FeedbackStatus, Rating } from './feedbackRules';
import type { MyFeedbackPanel } from './myFeedbackPanel';

/** One of the player's own messages in the list. Until it is answered it counts as under review, and is not shown. */
@component('FeedbackListItem')
export class FeedbackListItem extends fields(Component, {
  received: Node,
  noReply: Node,
  resolved: Node,
  unResolved: Node,
  time: Label,
  message: Label,
  tip: Node,
  btnCheck: Node,
}) {
  entry?: FeedbackEntry;

  show(entry: FeedbackEntry): void {
    this.entry = entry;
    const isWaiting = entry.status === FeedbackStatus.waiting;
    this.noReply.active = this.tip.active = isWaiting;
    this.received.active = this.btnCheck.active = !isWaiting;
    this.message.text = isWaiting ? '******' : entry.message.replace(/[\r\n]/g, '');
    this.time.text = entry.time;
    this.resolved.active = entry.evaluation2 === Rating.resolved;
    this.unResolved.active = entry.evaluation2 === Rating.unresolved;
  }

  onBtnCheck(): void {
    callHandler(this.node, calls<MyFeedbackPanel>('checkFeedbackInfo'), this.entry);
  }
}
