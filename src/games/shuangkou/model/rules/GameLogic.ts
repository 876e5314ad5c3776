import { TableData } from '../table/TableData';
import { type Cards, rankOf, sortMaxCardsByValue, sortMinCardsByValue } from './cardCode';
import type { CardRules } from './cardRules';
import { compCardLine, type Play, typeOf } from './cardType';
import { calculateCardType } from './detection';
import { longestRunWithin, straightBetween } from './hints/completing';
import { followingHints, laidOut } from './hints/following';
import { leadingHints } from './hints/leading';
import { getNormalBoom, sortMaxCardsByNum } from './splitCard';

/** Plays and their types, index for index. */
export interface Tips {
  tipArr: number[][];
  lineArr: number[];
}

const tableRules = (): CardRules => ({
  nGameMode: TableData.getGameMode(),
  nTWZ: TableData.getTWZMode(),
  n6JunksLimit: TableData.getSixJunksMode(),
  nSarvoLianZha: Number(TableData.getSarvoLianZha()),
  bLianZhaBuDai: TableData.getLianZhaBuDai(),
});

const asTips = (plays: Play[]): Tips => ({
  tipArr: plays.map(({ cards }) => [...cards]),
  lineArr: plays.map(({ type }) => type),
});

/** The rules as they hold at this table now. */
export class GameLogic {
  readonly sortMaxCardsByValue = sortMaxCardsByValue;

  sortMaxCardsByNum(cards: Cards): number[] {
    return sortMaxCardsByNum(cards, tableRules());
  }

  isEqualByCardsValue(a: number, b: number): boolean {
    return rankOf(a) === rankOf(b);
  }

  calculateCardType(cards?: Cards): number {
    return calculateCardType(cards ?? [], tableRules());
  }

  compCardLine(type?: number, toBeat?: number): number {
    return compCardLine(type, toBeat, tableRules());
  }

  getNormalBoom(hand: Cards): number[] {
    return getNormalBoom(hand, tableRules());
  }

  getTipCard(hand: Cards, last: Cards, type: number, isEqualAllowed = false): Tips {
    return asTips(followingHints(hand, { cards: last, type }, tableRules(), isEqualAllowed));
  }

  getSelfTipCard(hand: Cards): Tips {
    return asTips(leadingHints(hand, tableRules()));
  }

  /** A selection from its lowest card up, with the wilds where they stand in; as it is, when no hint is like it. */
  layOut(cards: Cards, type: number): Cards {
    return laidOut({ cards, type }, tableRules()).cards;
  }

  getPopCardScreen(cards: Cards): { tipArr: number[]; lineArr: number } | null {
    const run = longestRunWithin(cards, tableRules());
    return run ? { tipArr: [...run.cards], lineArr: run.type } : null;
  }

  /** `tipArr` are the cards to add to the two, `tip` is the whole straight. */
  getPopCardScreenShunzi(
    hand: Cards,
    two: Cards,
  ): { tipArr: number[]; tip: number[]; lineArr: number } | null {
    const tipArr = straightBetween(hand, two, tableRules());
    if (!tipArr) return null;
    const tip = sortMinCardsByValue([...tipArr, ...two]);
    return { tipArr, tip, lineArr: typeOf(1, tip.length) };
  }
}
