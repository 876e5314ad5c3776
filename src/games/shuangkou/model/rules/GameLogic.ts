import { GlobalData } from '#framework/config/globalData';
import { TableData } from '../table/TableData';
import { type Cards, rankOf, sortMaxCardsByValue, sortMinCardsByValue } from './cardCode';
import { type CardRules, ENUM_GAME_MODE, firstWild } from './cardRules';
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

const { ZW_GAME_STEP_MWSK, ZW_GAME_STEP_SVSK, ZW_GAME_STEP_VQSK } = ENUM_GAME_MODE;

/** A replay goes by the game that it was recorded in. */
const RECORDED_MODES: Readonly<Record<number, number | undefined>> = {
  42059: ZW_GAME_STEP_MWSK,
  42061: ZW_GAME_STEP_SVSK,
};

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

export class GameLogic {
  readonly sortMaxCardsByValue = sortMaxCardsByValue;

  sortMaxCardsByNum(cards: Cards): number[] {
    return sortMaxCardsByNum(cards, tableRules());
  }

  /** Whether the card is wild. */
  isJokerCard(card: number): boolean {
    const nGameMode = TableData.isFupanMode()
      ? (RECORDED_MODES[Number(GlobalData.fpInfo?.gameid)] ?? ZW_GAME_STEP_VQSK)
      : TableData.getGameMode();
    return rankOf(card) >= firstWild({ nGameMode });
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

/** The rules as they hold at this table now. */
export const gameLogic = new GameLogic();
