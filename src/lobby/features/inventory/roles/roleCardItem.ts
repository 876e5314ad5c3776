import { Button, Component, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { showRows } from '#lobby/base/screens/rows';
import { figureName, ROLE_ART } from './figures';
import { QualityMark } from './qualityMark';
import type { RoleCard } from './roleCards';
import { roleData } from './roleData';

/** By the roles' places. */
const GROUNDS = ['jade', 'plum'];

/** What each place that shows cards says of them. */
export interface CardMarks {
  isChosen: boolean;
  isRed?: boolean;
  isLocked?: boolean;
  /** In red at the upper corner. */
  badge?: string;
  /** On a dark plate above the name. */
  note?: string;
}

/** A role's card. A tap on it hands the role's id to `onSelectBtn`. */
@component('RoleCardItem')
export class RoleCardItem extends fields(Component, {
  card: Button,
  ground: Sprite,
  portrait: Sprite,
  roleName: Label,
  quality: QualityMark,
  chosen: Node,
  lock: Node,
  badge: Node,
  badgeText: Label,
  note: Node,
  noteText: Label,
  redPoint: Node,
}) {
  setCardInfo(
    { id, propInfo: { name, quality } }: RoleCard,
    { isChosen, isRed, isLocked, badge, note }: CardMarks,
  ): void {
    this.node.name = `role${id}`;
    this.card.data = id;
    this.ground.frame = frameAt(`${ROLE_ART}role-card-${GROUNDS[roleData.getIdxById(id) ?? 0]}`);
    this.portrait.frame = frameAt(ROLE_ART + figureName(id));
    this.roleName.text = name;
    this.quality.show(quality);
    this.chosen.active = isChosen;
    this.redPoint.active = !!isRed;
    this.lock.active = !!isLocked;
    this.badge.active = !!badge;
    this.badgeText.text = badge ?? '';
    this.note.active = !!note;
    this.noteText.text = note ?? '';
  }
}

@component('RoleCardPanel')
export class RoleCardPanel extends fields(Component, { cardList: Node, card: Node }) {
  show(cards: RoleCard[], marksOf: (card: RoleCard) => CardMarks): void {
    const nodes = showRows(this.cardList, this.card, cards.length);
    for (const [i, card] of cards.entries())
      nodes[i].getComponent(RoleCardItem)!.setCardInfo(card, marksOf(card));
  }
}
