import { Component, component, Frame, fields, Label, Node, Sprite } from '#engine';
import type { Edition } from './editions';
import { isClaimable, type MailRecord } from './mails';
import { shortSubject } from './mailTexts';

/** A mail in the list. Its envelope tells whether it is new, holds a gift, or is done with. */
@component('MailRow')
export class MailRow extends fields(Component, {
  subject: Label,
  time: Label,
  envelope: Sprite,
  unread: Node,
  closed: Frame,
  gift: Frame,
  open: Frame,
}) {
  show(mail: MailRecord, isRead: boolean, { longestSubject, showsTimeInRow }: Edition): void {
    this.subject.text = shortSubject(mail.subject, longestSubject);
    this.subject.node.y = showsTimeInRow ? 19 : 2;
    this.time.text = showsTimeInRow ? mail.recvtime : '';
    this.unread.active = !isRead;
    const plain = isRead ? this.open : this.closed;
    this.envelope.frame = isClaimable(mail) ? this.gift : plain;
  }
}
