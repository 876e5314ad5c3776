import { SEATS } from '#games/mahjong/model/config/seats';
import { WALL_SIZE } from '#games/mahjong/model/tiles/tiles';
import { DEALT_TILES, type Hand, noted, turnsBetween, withSeat } from './hand';
import { canDraw, swapped, TURNED_UP } from './wall';

/** Where in the wall a seat's dealt tiles begin. */
export const dealtFrom = (dealer: number, seat: number): number => turnsBetween(dealer, seat) * DEALT_TILES;

/** A picked first draw waits among the dead tiles, since claims may change whose turn comes when. */
export const putByFor = (seat: number): number => TURNED_UP + 1 + seat;

/** Thirteen tiles for everybody; the dealer draws his fourteenth like any other. */
export function deal(hand: Hand): Hand {
  const { wall, dealer } = hand;
  const seats = hand.seats.map((each, seat) => {
    const from = dealtFrom(dealer, seat);
    return { ...each, tiles: wall.tiles.slice(from, from + DEALT_TILES) };
  });
  return { ...hand, seats, wall: { ...wall, head: SEATS * DEALT_TILES }, phase: { is: 'draw' } };
}

/** The seat on turn draws, after a kong from the tail. When the wall is used up, nobody has won. */
export function draw(hand: Hand): Hand {
  if (!canDraw(hand.wall)) return { ...hand, phase: { is: 'over' } };
  const seat = hand.turn;
  const { tiles, kongs, hasPickedDraw } = hand.seats[seat];
  const { head, tail } = hand.wall;
  const index = kongs ? WALL_SIZE - 1 - tail : head;
  const before = hasPickedDraw ? swapped(hand.wall, index, putByFor(seat)) : hand.wall;
  const tile = before.tiles[index];
  return {
    ...noted(withSeat(hand, seat, { tiles: [...tiles, tile], holdsOthersUp: false, hasPickedDraw: false }), {
      is: 'draw',
      seat,
      tile,
    }),
    wall: kongs ? { ...before, tail: tail + 1 } : { ...before, head: head + 1 },
    phase: { is: 'turn', after: 'draw', hasDeclined: false },
  };
}
