import { type Node, type Point, toLocal, toScene } from '#engine';
import type { Cards } from '../../model/rules/cardCode';
import type { Card } from './Card';
import { addCard } from './CardSprite';
import { calculateOffsetCards, fanPlace, type RowLayout } from './slots';

/** How a seat's cards look. */
export interface Dress {
  skin: number;
  isWild(card: number): boolean;
}

/** The cards of one hand or play below their anchor. Sprites that are left over wait hidden for the next time. */
export class CardList {
  /** From left to right. */
  cards: Card[] = [];
  private readonly sprites: Card[] = [];
  private layout: RowLayout | null = null;

  constructor(readonly anchor: Node) {}

  get ids(): number[] {
    return this.cards.map(({ card }) => card);
  }

  /** All cards lie down at once, without marks. */
  show(ids: Cards, layout: RowLayout, dress: Dress): void {
    this.clear();
    while (this.sprites.length < ids.length) this.sprites.push(addCard(this.anchor));
    this.cards = this.sprites.slice(0, ids.length);
    this.layout = layout;
    this.setFaces(ids, dress);
    this.cards.forEach((card, idx) => {
      card.node.active = true;
      card.node.scale = layout.size;
      card.setPos(calculateOffsetCards(idx, ids.length, layout));
    });
  }

  /** Nothing moves. */
  setFaces(ids: Cards, { skin, isWild }: Dress): void {
    this.cards.forEach((card, idx) => {
      card.setCard(ids[idx], skin);
      card.setJokerMask(isWild(ids[idx]));
    });
  }

  clear(): void {
    for (const card of this.cards) {
      card.setPos(card.pos);
      card.setSelect(false);
      card.setPopBoom(false);
      card.node.active = false;
    }
    this.cards = [];
  }

  /** Every hand begins with the same empty table, whatever the last one needed. */
  dropSprites(): void {
    this.clear();
    for (const { node } of this.sprites.splice(0)) node.destroy();
  }

  setAllCardsSelect(isOn: boolean, opacity?: number): void {
    for (const card of this.cards) card.setSelect(isOn, opacity);
  }

  /** In the scene. */
  places(): Point[] {
    return this.cards.map(({ pos }) => toScene(this.anchor, pos));
  }

  /** All cards come together in the middle. */
  gather(then: () => void): void {
    if (!this.cards.length) return then();
    for (const card of this.cards) card.gather({ x: 0, y: 0 }, card === this.cards.at(-1) ? then : undefined);
  }

  spread(then: () => void): void {
    const { length } = this.cards;
    if (!length) return then();
    for (const [idx, card] of this.cards.entries())
      card.spread(2 * idx - length, idx === length - 1 ? then : undefined);
  }

  /** A bomb at this point of the scene blows the cards into a fan. */
  blow(bomb: Point): void {
    const { cards, layout, anchor } = this;
    if (!layout) return;
    cards.forEach((card, idx) => {
      const { x, y, angle } = fanPlace(idx, cards.length, layout);
      card.blow({ ...toLocal(anchor, { x: bomb.x + x, y: bomb.y + y }), angle });
    });
  }
}
