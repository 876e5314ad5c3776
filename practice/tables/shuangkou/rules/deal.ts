import { NORMAL } from '#games/shuangkou/model/gameDefine';
import { type Cards, FACES, isJoker, PACK, withoutCards } from '#games/shuangkou/model/rules/cardCode';
import type { Random } from '../../../gateway/random';
import type { RoomRules } from './roomRules';
import { partnerOf, SEATS } from './seats';

const HAND_SIZE = NORMAL.MAX_PLAYER_CARD_COUNT;

export const DECK: Cards = [...PACK, ...PACK];

/** The seats are those before any change of places. */
export interface Deal {
  /** Unsorted. */
  cards: Cards[];
  /** The card whose holders become partners. One player can hold both. */
  shown?: { card: number; first: number; second: number };
  /** Who changes places for that; none when there is nothing to change. */
  swap?: [second: number, opposite: number];
  /** The faces whose bombs double the multiple. */
  doubled: number[];
  /** He never changes places. */
  leader: number;
}

/** What a hand leaves for the next. */
export interface Leftovers {
  /** All cards, in the order in which they were played. */
  pile: Cards;
  firstOut?: number;
}

/** `picks` are the cards that the seats have chosen for themselves, each list passed through `grantedPicks`. */
export function deal(rules: RoomRules, random: Random, last?: Leftovers, picks: readonly Cards[] = []): Deal {
  const deck = last && rules.nNoShuffleCards ? cut(last.pile, random) : random.shuffle(DECK);
  const pile = withoutCards(deck, picks.flat());
  const cards: number[][] = SEATS.map(() => []);
  const handedOut: { card: number; seat: number }[] = [];
  const give = (seat: number, packet: Cards) => {
    cards[seat].push(...packet);
    handedOut.push(...packet.map(card => ({ card, seat })));
  };
  for (const seat of SEATS) give(seat, picks[seat] ?? []);
  // The first to be served is the likeliest first holder of the shown card, so it is not always the same.
  for (let turn = random.int(SEATS.length); pile.length > 0; turn++) {
    const seat = turn % SEATS.length;
    give(seat, pile.splice(0, Math.min(rules.nDivided, HAND_SIZE - cards[seat].length)));
  }

  const doubled = rules.bDoubleBomb ? random.shuffle(PACK.slice(0, FACES)).slice(0, 2) : [];
  if (!rules.nSwapSeat) return { cards, doubled, leader: last?.firstOut ?? random.pick(SEATS) };

  const card = random.pick(PACK.filter(id => !isJoker(id)));
  const [first, second] = handedOut.filter(each => each.card === card).map(({ seat }) => seat);
  const isSettled = second === first || second === partnerOf(first);
  const swap: Deal['swap'] = isSettled ? undefined : [second, partnerOf(first)];
  return { cards, doubled, leader: first, shown: { card, first, second }, swap };
}

function cut(pile: Cards, random: Random): Cards {
  const at = random.int(pile.length);
  return [...pile.slice(at), ...pile.slice(0, at)];
}

/** Anything that is kept by seat, after the change of places. */
export function afterSwap<T>(bySeat: readonly T[], { swap }: Deal): T[] {
  const moved = [...bySeat];
  if (swap) [moved[swap[0]], moved[swap[1]]] = [bySeat[swap[1]], bySeat[swap[0]]];
  return moved;
}

/** Of the cards that a player wants for his hand, those that the others have left. */
export function grantedPicks(wanted: Cards, takenByOthers: Cards): Cards {
  const pool = withoutCards(DECK, takenByOthers);
  const take = (card: number) => pool.includes(card) && pool.splice(pool.indexOf(card), 1);
  return wanted.filter(take).slice(0, HAND_SIZE);
}
