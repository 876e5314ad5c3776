import { perSeat } from '#games/mahjong/model/config/seats';
import { type Random, seededRandom } from '../../../gateway/random';
import { firstDealer } from '../rules/dealer';
import { type Move, newHand, winOf } from '../rules/hand';
import { playHand } from '../rules/playHand.fixture';
import { goldRule } from '../rules/roomRule';
import { type SeatView, seatView } from '../rules/seatView';

export type Player = (view: SeatView, random: Random) => Move;

/** Wins when he can and keeps his wild tiles; that is all he knows. */
export const careless: Player = ({ tiles, wild, rights }, random) => {
  if (rights.win) return { is: 'win' };
  if (!rights.discards.length) return { is: 'pass' };
  const plain = tiles.filter(tile => tile !== wild && rights.discards.includes(tile));
  return { is: 'discard', tile: random.pick(plain.length ? plain : rights.discards) };
};

/** Plays seeded hands in both kinds of gold room: the share that each seat has won, and the share that was drawn. */
export function match(players: readonly Player[], hands: number): { won: number[]; drawn: number } {
  const winners = Array.from({ length: hands }, (_, seed) => {
    const random = seededRandom(seed);
    const rule = goldRule(1 + (seed % 2));
    const start = newHand(rule, firstDealer(rule, random), random);
    return winOf(playHand(start, (hand, seat) => players[seat](seatView(hand, seat), random)).at(-1)!)?.seat;
  });
  const share = (seat?: number) => winners.filter(winner => winner === seat).length / hands;
  return { won: perSeat(share), drawn: share() };
}
