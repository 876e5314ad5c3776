import { EndType } from '#games/shuangkou/model/gameDefine';
import {
  type Cards,
  holdsCards,
  sortMinCardsByValue,
  withoutCards,
} from '#games/shuangkou/model/rules/cardCode';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { splitCards } from '#games/shuangkou/model/rules/splitCard';
import { afterSwap, type Deal, type Leftovers } from './deal';
import { beats } from './judge';
import { bombsContribute, type RoomRules } from './roomRules';
import { nextSeat, partnerOf } from './seats';

/** A play, or without cards a pass. */
export interface Move extends Play {
  seat: number;
}

export const PASS: Play = { cards: [], type: 0 };

/** A hand from its first lead on. Each step gives a new record, or undefined when it is refused. */
export interface Hand {
  rules: RoomRules;
  doubled: readonly number[];
  /** What each seat still holds. */
  held: readonly Cards[];
  moves: readonly Move[];
  /** Counts from 1. */
  turn: number;
  onTurn: number;
  /** None at a free lead. */
  toBeat?: Move;
  /** Where in `moves` this trick begins. */
  trickStart: number;
  /** The seats that are out, the first one first. */
  finished: readonly number[];
  /** One of `EndType`, with the first finisher or whoever has ended the hand early. */
  end?: { type: number; seat: number };
}

const { EndType_ShuangKou, EndType_DanKou, EndType_PingKou, EndType_ChaoDi, EndType_TaoPao } = EndType;
const CHAO_DI_CARDS = 9;

export const startHand = (rules: RoomRules, dealt: Deal): Hand => ({
  rules,
  doubled: dealt.doubled,
  held: afterSwap(dealt.cards, dealt),
  moves: [],
  turn: 1,
  onTurn: dealt.leader,
  trickStart: 0,
  finished: [],
});

/** `turn` is the one for which the play was meant; a pass does not say. */
export function makeMove(hand: Hand, seat: number, play: Play, turn = hand.turn): Hand | undefined {
  if (hand.end || seat !== hand.onTurn) return undefined;
  if (play.cards.length === 0) return hand.toBeat && passOn(hand, { ...PASS, seat }, hand.toBeat);
  if (turn !== hand.turn || !holdsCards(hand.held[seat], play.cards)) return undefined;
  if (!beats(play, hand.toBeat, hand.rules)) return undefined;

  const move = { seat, cards: [...play.cards], type: play.type };
  const held = hand.held.map((cards, at) => (at === seat ? withoutCards(cards, play.cards) : cards));
  const finished = held[seat].length ? hand.finished : [...hand.finished, seat];
  return { ...passOn({ ...hand, held }, move, move), finished, end: endOf(finished) };
}

function passOn(hand: Hand, move: Move, toBeat: Move): Hand {
  const isOut = (seat: number) => hand.held[seat].length === 0;
  const next = { ...hand, moves: [...hand.moves, move], turn: hand.turn + 1 };
  let seat = nextSeat(move.seat);
  while (seat !== toBeat.seat && isOut(seat)) seat = nextSeat(seat);
  if (seat !== toBeat.seat) return { ...next, onTurn: seat, toBeat };
  return {
    ...next,
    onTurn: isOut(seat) ? partnerOf(seat) : seat,
    toBeat: undefined,
    trickStart: next.moves.length,
  };
}

function endOf(finished: readonly number[]): Hand['end'] {
  const [seat, second, third] = finished;
  if (second === undefined) return undefined;
  if (second === partnerOf(seat)) return { type: EndType_ShuangKou, seat };
  if (third === undefined) return undefined;
  return { type: third === partnerOf(seat) ? EndType_DanKou : EndType_PingKou, seat };
}

/** Until the first play, nine cards of a rank may be shown for their contribution, which ends the hand. */
export function canChaoDi({ rules, held, moves, end }: Hand, seat: number): boolean {
  if (end || moves.length > 0 || !bombsContribute(rules)) return false;
  const { groups, wilds } = splitCards(held[seat], rules);
  return groups.some(group => group.length + wilds.length >= CHAO_DI_CARDS);
}

export const chaoDi = (hand: Hand, seat: number): Hand | undefined =>
  canChaoDi(hand, seat) ? { ...hand, end: { type: EndType_ChaoDi, seat } } : undefined;

export const escapeFrom = (hand: Hand, seat: number): Hand | undefined =>
  hand.rules.nCanEscape && !hand.end ? { ...hand, end: { type: EndType_TaoPao, seat } } : undefined;

/** The cards that were not played go on top, sorted as their players held them. */
export const leftovers = ({ moves, held, finished }: Hand): Leftovers => ({
  pile: [...moves.flatMap(move => move.cards), ...held.flatMap(sortMinCardsByValue)],
  firstOut: finished[0],
});
