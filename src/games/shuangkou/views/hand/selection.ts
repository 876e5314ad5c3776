import { type Cards, CardValue, faceOf } from '../../model/rules/cardCode';
import { isBombType, isJokerBomb, type Play, runLength } from '../../model/rules/cardType';
import type { GameLogic } from '../../model/rules/GameLogic';
import { positionsOf } from './heldHand';

/** The fewest cards of a slide that are searched for a run. */
const LONG_SLIDE = 5;

/** Raised cards, and the play that they are: of type 0 when they are none. */
export interface Selection extends Play {
  /** Their positions in the hand, from left to right. */
  raised: number[];
}

export const NOTHING: Selection = { raised: [], cards: [], type: 0 };

/** The rules list a play from its lowest card up; it is sent from its highest down. */
export const selectionOf = ({ cards, type }: Play, hand: Cards, among = [...hand.keys()]): Selection => ({
  raised: positionsOf(cards, hand, among),
  cards: [...cards].reverse(),
  type,
});

/** The swept cards change sides. What is no play then is cut down to a run, or filled up to a straight. */
export function afterTouch(hand: Cards, before: number[], swept: number[], logic: GameLogic): Selection {
  const raised = [...hand.keys()].filter(idx => before.includes(idx) !== swept.includes(idx));
  if (!swept.length || !raised.length) return NOTHING;
  const cards = raised.map(idx => hand[idx]);
  const type = logic.calculateCardType(cards);

  if (type) {
    const laidOut = logic.layOut(cards, type);
    return { raised, cards: laidOut === cards ? cards : [...laidOut].reverse(), type };
  }
  if (cards.length >= LONG_SLIDE && !before.length) {
    const run = logic.getPopCardScreen(cards);
    if (run) return selectionOf({ cards: run.tipArr, type: run.lineArr }, hand, raised);
  }
  if (before.length === 1 && swept.length === 1 && mayEndAStraight(cards, logic)) {
    const straight = logic.getPopCardScreenShunzi(hand, cards)?.tip;
    if (straight)
      return selectionOf({ cards: straight, type: logic.calculateCardType(straight) }, hand, [
        ...raised,
        ...hand.keys(),
      ]);
  }
  return { raised, cards, type };
}

const mayEndAStraight = ([first, second]: Cards, logic: GameLogic): boolean =>
  !logic.isEqualByCardsValue(first, second) && faceOf(first) !== CardValue.CV_2;

const isBombRun = (type: number): boolean => isBombType(type) && !isJokerBomb(type) && runLength(type) > 1;

/** Without a play to beat, any combination will do. */
export function mayPlay(cards: Cards, toBeat: Play | undefined, logic: GameLogic): boolean {
  const type = logic.calculateCardType(cards);
  if (!type || !toBeat) return type !== 0;
  const verdict = logic.compCardLine(type, toBeat.type);
  if (verdict !== 0) return verdict > 0;
  const { tipArr } = logic.getTipCard(cards, toBeat.cards, toBeat.type);
  return tipArr.some(({ length }) => length === toBeat.cards.length || isBombRun(type));
}

export function hintsFor(hand: Cards, toBeat: Play | undefined, logic: GameLogic): Play[] {
  const { tipArr, lineArr } = toBeat
    ? logic.getTipCard(hand, toBeat.cards, toBeat.type)
    : logic.getSelfTipCard(hand);
  return tipArr.map((cards, i) => ({ cards, type: lineArr[i] }));
}
