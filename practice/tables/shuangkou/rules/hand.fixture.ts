import { rankOf } from '#games/shuangkou/model/rules/cardCode';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { calculateCardType } from '#games/shuangkou/model/rules/detection';
import { followingHints } from '#games/shuangkou/model/rules/hints/following';
import { leadingHints } from '#games/shuangkou/model/rules/hints/leading';
import { type Hand, makeMove, PASS, startHand } from './hand';
import { type RoomRules, roomRules } from './roomRules';
import { type SeatView, seatView } from './seatView';

export type Player = (view: SeatView) => Play;

export const goldRules = (game = 42038): RoomRules => roomRules({ game, base: 100, entry: [1000] });

export const privateRules = (ruleText: string, game = 42038): RoomRules =>
  roomRules({ game, base: 1, entry: [0], privateKind: 3 }, ruleText);

/** Seat 0 leads. */
export const handOf = (held: string[], rules = goldRules(), doubled: number[] = []): Hand =>
  startHand(rules, { cards: held.map(cardsOf), doubled, leader: 0 });

/** Makes the moves in turn, such as "33 - 55", where a dash is a pass. */
export const played = (start: Hand, moves: string): Hand =>
  moves.split(' ').reduce((hand, text) => {
    const left = [...hand.held[hand.onTurn]];
    const take = (like: number) =>
      left.splice(
        left.findIndex(card => rankOf(card) === rankOf(like)),
        1,
      );
    const cards = text === '-' ? [] : cardsOf(text).flatMap(take);
    return accepted(hand, { cards, type: calculateCardType(cards, hand.rules) });
  }, start);

function accepted(hand: Hand, play: Play): Hand {
  const next = makeMove(hand, hand.onTurn, play);
  if (!next)
    throw new Error(`refused: ${textOf(play.cards)} as ${play.type} from ${textOf(hand.held[hand.onTurn])}`);
  return next;
}

/** Always takes the first hint. */
export const byHints: Player = ({ held, seat, toBeat, rules }) =>
  (toBeat ? followingHints(held[seat], toBeat, rules) : leadingHints(held[seat], rules))[0] ?? PASS;

/** Plays a hand to its end; `players` are by seat. */
export function playOut(start: Hand, players: Player[]): Hand {
  let hand = start;
  while (!hand.end) hand = accepted(hand, players[hand.onTurn](seatView(hand, hand.onTurn)));
  return hand;
}
