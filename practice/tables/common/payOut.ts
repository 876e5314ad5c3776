import type { HandEnded } from '../../gateway/notices';
import { Player } from '../../gateway/Player';
import type { Sitter } from '../../gateway/rooms/Table';
import type { Company } from './Company';
import { type Bonus, claimBonus, NO_BONUS, totalOf } from './house';

const EXPERIENCE = { win: 8, lost: 3, peace: 3 };

/** How a hand at a gold table has ended. The lists are by seat. */
export interface Outcome {
  /** Already within what everybody has. They sum to 0, but for what a mahjong table takes from who escapes. */
  scores: readonly number[];
  /** The house pays only for a hand that was played to a win. */
  housePays: boolean;
  multiplier: number;
  endValue?: number;
  bombs?: readonly HandEnded['bombs'][];
  /** The seat that has escaped. */
  runaway?: number;
  /** Who has won where gold doesn't tell it: the others' bombs can cost a winner more than he gets. */
  won?: readonly boolean[];
}

export function takeFee({ fee, sitters }: Company): void {
  for (const sitter of sitters) sitter.gold = Math.max(0, sitter.gold - fee);
}

/** Whether the sitter can pay for something at the table, and still has the room's least gold after the hand's fee. */
export const canSpare = ({ fee, isPlaying, table }: Company, { gold }: Sitter, price: number): boolean =>
  gold - price - (isPlaying ? fee : 0) >= table.room.entry[0];

/** Changes gold, records and props, and then lets the world know. Gives what the house has added, by seat. */
export function payOut(company: Company, outcome: Outcome): Bonus[] {
  const { room } = company.table;
  const { sitters, world } = company;
  const { scores, housePays, multiplier, endValue, bombs, runaway, won } = outcome;
  const fates = scores.map((score, seat) => {
    if (won?.[seat]) return 'win';
    return won || seat === runaway ? 'lost' : fateOf(score);
  });
  const bonuses = sitters.map((sitter, seat) =>
    housePays ? claimBonus(sitter, scores[seat], fates[seat] === 'win') : NO_BONUS,
  );
  const gains = scores.map((score, seat) => score + totalOf(bonuses[seat]));
  sitters.forEach((sitter, seat) => {
    const fate = fates[seat];
    sitter.gold += gains[seat];
    sitter.record[fate]++;
    if (seat !== runaway) sitter.record.jy += EXPERIENCE[fate];
  });
  sitters.forEach((player, seat) => {
    if (!(player instanceof Player)) return;
    world.notices.handEnded.tell({
      player,
      game: room.game,
      room,
      level: room.level,
      won: fates[seat] === 'win',
      goldWon: gains[seat],
      multiplier,
      endValue,
      bombs: bombs?.[seat] ?? {},
      ranAway: seat === runaway,
    });
    if (seat !== runaway && !company.isWatching(player))
      company.missed.set(player, `输赢：${gains[seat]}金币`);
  });
  return bonuses;
}

function fateOf(score: number): keyof typeof EXPERIENCE {
  if (score === 0) return 'peace';
  return score > 0 ? 'win' : 'lost';
}
