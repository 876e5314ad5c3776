import { ENUM_JOKER_TYPE } from '#games/mahjong/model/tiles/Constants';
import { delMahs, isSubMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { TILE_KINDS, type Tile, WALL_SIZE, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import { tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { seededRandom } from '../../../gateway/random';
import { DEALT_TILES, type Hand, type Move, newHand, turnsBetween } from './hand';
import type { Chooser } from './playHand.fixture';
import { rightsOf } from './rights';
import { goldRule, type RoomRule } from './roomRule';
import { ALL_TILES, TURNED_UP } from './wall';

/** A hand that is laid out beforehand. Seats count from the dealer; what is left open is filled with junk. */
export interface FixedHand {
  /** Where it differs from a gold room's. */
  rule?: Partial<RoomRule>;
  laoZhuang?: number;
  /** Without one, the white dragon "7z" is wild. */
  turnedUp?: string;
  hands: string[];
  /** From the head, whoever draws them, and from the tail. */
  draws?: string;
  replacements?: string;
  /**
   * By seat: "discard 5p", "meld 555p" or "win", each made as soon as it is on offer.
   * Until then the seat passes, and discards its newest tile.
   */
  moves: string[][];
}

/** Every third kind, round and round: no thirteen of these in a row have much to do with each other. */
const SCATTERED = ALL_TILES.map((_, i) => TILE_KINDS[(3 * i) % TILE_KINDS.length]);

/** The 136 tiles for `newHand`. */
export function fixedWall({ hands, draws = '', replacements = '', turnedUp = '' }: FixedHand): Tile[] {
  const wall: Tile[] = Array(WALL_SIZE).fill(0);
  const lay = (from: number, laid: Tile[]) => wall.splice(from, laid.length, ...laid);
  for (const [seat, hand] of hands.entries()) lay(seat * DEALT_TILES, tiles(hand));
  lay(4 * DEALT_TILES, tiles(draws));
  lay(TURNED_UP, tiles(turnedUp));
  lay(WALL_SIZE - tiles(replacements).length, tiles(replacements).reverse());
  if (!isSubMahs(ALL_TILES, wall.filter(Boolean))) throw new Error('There are only four tiles of a kind.');

  // Wild tiles that nobody has asked for lie at the far end.
  const [wild = WHITE_DRAGON] = tiles(turnedUp);
  const junk = delMahs(SCATTERED, wall).sort((a, b) => Number(a === wild) - Number(b === wild));
  return wall.map(tile => tile || junk.shift()!);
}

const fixedRule = ({ rule, turnedUp }: FixedHand): RoomRule => ({
  ...goldRule(1),
  nJokerType: turnedUp ? ENUM_JOKER_TYPE.TYPE_JOKER_SEL : ENUM_JOKER_TYPE.TYPE_JOKER_BAI,
  ...rule,
});

export const fixedHand = (fixed: FixedHand, dealer = 0): Hand =>
  newHand(fixedRule(fixed), { dealer, laoZhuang: fixed.laoZhuang ?? 1 }, seededRandom(1), fixedWall(fixed));

function onOffer(hand: Hand, seat: number, text: string): Move | undefined {
  const { discards, melds, win } = rightsOf(hand, seat);
  const named = tiles(text);
  if (text === 'win') return win && { is: 'win' };
  if (text.startsWith('discard'))
    return discards.includes(named[0]) ? { is: 'discard', tile: named[0] } : undefined;
  const meld = melds.find(({ mahs }) => String(mahs) === String(named));
  return meld && { is: 'meld', meld };
}

/** Makes the `moves`, for one run through the hand. */
export function scriptOf({ moves }: FixedHand): Chooser {
  const left = moves.map(own => [...own]);
  return (hand, seat) => {
    const own = left[turnsBetween(hand.dealer, seat)] ?? [];
    const move = own.length ? onOffer(hand, seat, own[0]) : undefined;
    if (move) own.shift();
    const newest = hand.seats[seat].tiles.at(-1)!;
    return move ?? (hand.phase.is === 'turn' ? { is: 'discard', tile: newest } : { is: 'pass' });
  };
}
