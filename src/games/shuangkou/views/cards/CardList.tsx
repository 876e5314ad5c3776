import { type Node, type Point, Sprite, toLocal, toScene } from '#engine';
import { Text } from '#kit';
import { CardID, type Cards, faceOf } from '../../model/rules/cardCode';
import { gameLogic } from '../../model/rules/GameLogic';
import { Card } from './Card';
import { CardFace } from './CardFace';
import { cardArt } from './cardArt';
import { calculateOffsetCards, fanPlace, type RowLayout } from './slots';

// The marks keep to the strip that the next card leaves free.
const blankCard = (
  <CardFace name="card" card={CardID.CID_NONE} component={Card}>
    <Sprite name="bombSpr" src={cardArt('frame-main')} active={false} />
    <Sprite name="jokerStar" src={cardArt('mark-wild')} active={false} />
    <Sprite name="bombLine" src={cardArt('mark-lines')} at={[-46, -28]} active={false}>
      <Text name="lineNum" style="lightStrong" fontSize={22} at={[0, 16]} />
      <Text style="number" fontSize={20} text="线" at={[0, -6]} />
    </Sprite>
    <node name="liPaiNode" at={[-44, -76]} active={false}>
      <Sprite name="liPaiSpr" src={cardArt('mark-group')} />
      <Text name="liPaiIndex" style="scene" fontSize={22} outlineWidth={3} at={[-3, -3]} />
    </node>
    <Sprite name="selectSpr" src={cardArt('shade')} active={false} />
  </CardFace>
);

/** The cards of one hand or play below their anchor. Sprites that are left over wait hidden for the next time. */
export class CardList {
  /** From left to right. */
  cards: Card[] = [];
  private readonly sprites: Card[] = [];
  private layout: RowLayout | null = null;
  /** A `CARD_BACK_TYPE`. */
  private skin = 0;

  constructor(readonly anchor: Node) {}

  get ids(): number[] {
    return this.cards.map(({ card }) => card);
  }

  /** All cards lie down at once, without marks. */
  show(ids: Cards, layout: RowLayout, skin: number): void {
    this.clear();
    while (this.sprites.length < ids.length) this.sprites.push(this.addCard());
    this.cards = this.sprites.slice(0, ids.length);
    this.layout = layout;
    this.skin = skin;
    this.setFaces(ids);
    this.cards.forEach((card, idx) => {
      card.node.active = true;
      card.node.scale = layout.size;
      card.setPos(calculateOffsetCards(idx, ids.length, layout));
    });
  }

  /** The cards become others where they are. */
  setFaces(ids: Cards): void {
    this.cards.forEach((card, idx) => {
      card.setCard(ids[idx], this.skin);
      card.setJokerMask(gameLogic.isJokerCard(ids[idx]));
    });
  }

  /** Those of these cards that lie here, by face and from left to right. */
  byFace(wanted: Cards): Map<number, Card[]> {
    const groups = new Map<number, Card[]>();
    for (const one of this.cards.filter(({ card }) => wanted.includes(card))) {
      const face = faceOf(one.card);
      groups.set(face, [...(groups.get(face) ?? []), one]);
    }
    return groups;
  }

  /** `groups` hold positions. */
  mark(bombs: Cards, groups: readonly (readonly number[])[]): void {
    for (const bomb of this.byFace(bombs).values())
      for (const card of bomb) card.setBombSelect(card === bomb[0] ? bomb.length : 0);
    for (const [g, group] of groups.entries())
      for (const idx of group) this.cards[idx]?.setLiPaiIndex(g + 1, idx === group[0]);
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

  private addCard(): Card {
    const node = blankCard.build();
    this.anchor.addChild(node);
    return node.getComponent(Card) as Card;
  }
}
