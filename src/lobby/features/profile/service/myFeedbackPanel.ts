import { Component, component, fields, List, Node } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { Bubble } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { showOwnHead } from '../head/showOwnHead';
import { type FeedbackEntry, feedbackClient, type Line } from './feedbackClient';
import { FeedbackListItem } from './feedbackListItem';
import { Rating } from './feedbackRules';

const SERVICE_HEAD = 'res/texture/feedback/service-head';

/**
 * The player's messages, and the conversation about one of them. Its node emits "continued" when he wants to write
 * again, and "rated" with the message's id and his rating.
 */
@component('MyFeedbackPanel')
export class MyFeedbackPanel extends fields(Component, {
  feedbackList: List,
  nothing: Node,
  feedbackInfo: Node,
  conversation: List,
  rating: Node,
}) {
  private entries: FeedbackEntry[] = [];
  /** The conversations that have come, by id: one that is opened again is there at once. */
  private readonly listData = new Map<number, Line[]>();
  private opened?: FeedbackEntry;

  private get lines(): Line[] {
    return (this.opened && this.listData.get(this.opened.id)) ?? [];
  }

  override onEnable(): void {
    this.show(undefined);
  }

  initData(entries: FeedbackEntry[]): void {
    this.entries = entries;
    this.feedbackList.numItems = entries.length;
    this.nothing.active = !this.opened && !entries.length;
  }

  checkFeedbackInfo(entry: FeedbackEntry): void {
    playClick();
    this.show(entry);
    feedbackClient.fetchConversation(entry.id, lines => this.takeConversation(entry, lines));
  }

  takeConversation(entry: FeedbackEntry, lines: Line[]): void {
    this.listData.set(entry.id, lines);
    const isAnotherOpen = this.opened && this.opened.id !== entry.id;
    if (this.isValid && !isAnotherOpen) this.show(entry);
  }

  fillEntry(row: Node, i: number): void {
    row.getComponent(FeedbackListItem)!.show(this.entries[i]);
  }

  fillLine(row: Node, i: number): void {
    const { adddate, message, numid } = this.lines[i];
    const bubble = row.getComponent(Bubble)!;
    const isOwn = numid !== 0;
    bubble.show({ text: message, time: adddate, isOwn });
    if (isOwn) showOwnHead(bubble.head);
    else loadRemoteImage(bubble.head, SERVICE_HEAD, 'hall');
  }

  onBtnBack(): void {
    playClick();
    this.show(undefined);
  }

  onBtnContinue(): void {
    this.onBtnBack();
    this.node.emit('continued');
  }

  onBtnRate(_touch: unknown, rating: number): void {
    const { opened } = this;
    if (!opened) return;
    if (rating === Rating.resolved) this.onBtnBack();
    else this.onBtnContinue();
    this.node.emit('rated', opened.id, rating);
  }

  /** A conversation, or else the list. */
  private show(opened: FeedbackEntry | undefined): void {
    this.opened = opened;
    this.conversation.numItems = this.lines.length;
    this.feedbackInfo.active = !!opened;
    this.feedbackList.node.active = !opened;
    this.nothing.active = !opened && !this.entries.length;
    this.rating.active = opened?.evaluation === 1;
  }
}
