/*
 * Works out what a seat may do from the hand alone, without changing it. `rightsOf` picks the case
 * by phase and turn: the seat on turn discards, lays kongs or wins, the others claim the tile that
 * is up. `makeMove` measures moves against the result, and `powerOf` packs it into bits.
 */
import { ENUM_ACTION_POWER as Power } from '#games/mahjong/model/tiles/Constants';
import { ENUM_CMF, type MahComb } from '#games/mahjong/model/tiles/MahComb';
import { somesOnes } from '#games/mahjong/model/tiles/MahRuleUtil';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import { MOST_LAO_ZHUANG } from './dealer';
import { type Hand, type Phase, seatAfter, type Win } from './hand';
import { canDraw } from './wall';
import { meldTestsFor } from './wildTile';
import { judgeWin } from './wins';

/** What a seat may do now. */
export interface Rights {
  /** The kinds that it may discard. */
  discards: readonly Tile[];
  melds: readonly MahComb[];
  win?: Win;
}

type In<Name> = Extract<Phase, { is: Name }>;

const NO_RIGHTS: Rights = { discards: [], melds: [] };

/** After a thrown wild tile the others claim nothing, and discard only what they draw. */
const isHeldUp = (hand: Hand, seat: number): boolean =>
  hand.seats.some((other, at) => at !== seat && other.holdsOthersUp);

/**
 * The judge wants the winning tile apart from the rest. After a draw it is already the last of the
 * seat's tiles and is cut off; a claimed tile is not in the hand yet. `from` is the seat on turn,
 * so for a draw it is the winner itself.
 */
function winOf(hand: Hand, seat: number, tile: Tile, by: Win['by']): Win | undefined {
  const { tiles, kongs, piao, threwAfterKong } = hand.seats[seat];
  const held = by === 'draw' ? tiles.slice(0, -1) : tiles;
  const isCaiKaoXiang = !!hand.rule.nCaiKaoXiang;
  const judged = judgeWin({ held, tile, by, kongs, piao, threwAfterKong, wild: hand.wild, isCaiKaoXiang });
  return judged && { ...judged, seat, tile, by, from: hand.turn };
}

function onTurn(hand: Hand, seat: number, { after, hasDeclined }: In<'turn'>): Rights {
  const { tiles, melds } = hand.seats[seat];
  // Relies on a drawn tile being put last.
  const newest = tiles.at(-1)!;
  const discards = isHeldUp(hand, seat) ? [newest] : somesOnes(tiles);
  // No melds and no win means nothing to decline, so a discard is all that is left.
  if (hasDeclined || after === 'chow') return { discards, melds: [] };
  const { testCkong, testTkong } = meldTestsFor(hand.wild);
  // A kong is followed by a draw, so it is offered only while the wall allows one. After a pung
  // there is no drawn tile to win with.
  return {
    discards,
    melds: canDraw(hand.wall) ? [...testCkong(tiles, seat), ...testTkong(melds, tiles)] : [],
    win: after === 'draw' ? winOf(hand, seat, newest, 'draw') : undefined,
  };
}

/**
 * For example, with dealer 0 a discard of seat 2 can win for seat 0 but not for seat 3.
 */
const winsOnDiscards = ({ rule, laoZhuang, dealer, turn }: Hand, seat: number): boolean =>
  rule.nHuType === 0 && laoZhuang === MOST_LAO_ZHUANG && (seat === dealer || turn === dealer);

function onTileOfAnother(hand: Hand, seat: number, { tile, isRobbing, answers }: In<'claims'>): Rights {
  // A seat that has answered loses its rights, so a second answer is refused.
  if (answers[seat] || isHeldUp(hand, seat)) return NO_RIGHTS;
  // Robbing a kong does not depend on `winsOnDiscards`, so it can win even where no discard does.
  if (isRobbing) return { ...NO_RIGHTS, win: winOf(hand, seat, tile, 'robbing') };
  const { turn, wall } = hand;
  const { tiles } = hand.seats[seat];
  const { testChow, testPung, testMkong } = meldTestsFor(hand.wild);
  return {
    discards: [],
    melds: [
      ...(canDraw(wall) ? testMkong(tiles, tile, turn) : []),
      ...testPung(tiles, tile, turn),
      ...(seat === seatAfter(turn) ? testChow(tiles, tile, turn) : []),
    ],
    win: winsOnDiscards(hand, seat) ? winOf(hand, seat, tile, 'discard') : undefined,
  };
}

export function rightsOf(hand: Hand, seat: number): Rights {
  const { phase, turn } = hand;
  if (phase.is === 'turn' && seat === turn) return onTurn(hand, seat, phase);
  if (phase.is === 'claims' && seat !== turn) return onTileOfAnother(hand, seat, phase);
  return NO_RIGHTS;
}

/** Whatever is offered can be declined; a discard is owed. */
export const mayPass = ({ melds, win }: Rights): boolean => melds.length > 0 || !!win;

/**
 * A flag without an entry would add no bit, as `bits | undefined` is just `bits`.
 */
const POWER_OF_MELD: Readonly<Record<number, number>> = {
  [ENUM_CMF.CMF_CHOW]: Power.POWER_ID_CHOW,
  [ENUM_CMF.CMF_PUNG]: Power.POWER_ID_PUNG,
  [ENUM_CMF.CMF_MKONG]: Power.POWER_ID_MKONG,
  [ENUM_CMF.CMF_CKONG]: Power.POWER_ID_CKONG,
  [ENUM_CMF.CMF_TKONG]: Power.POWER_ID_TKONG,
};

/** The rights as bits of `ENUM_ACTION_POWER`. */
export const powerOf = (rights: Rights): number =>
  rights.melds.reduce((bits, { flag }) => bits | POWER_OF_MELD[flag], 0) |
  (rights.discards.length ? Power.POWER_ID_PLAY : 0) |
  (rights.win ? Power.POWER_ID_HU : 0) |
  (mayPass(rights) ? Power.POWER_ID_CANCEL : 0);
