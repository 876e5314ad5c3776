import type { Player } from '../../../gateway/Player';

/** A row of a board. A made-up rival has no `player`. */
export interface Standing {
  numid: number;
  nickname: string;
  score: number;
  player?: Player;
}

export const standingOf = (player: Player, score: number): Standing => ({
  numid: player.numid,
  nickname: player.nickname,
  score,
  player,
});

/** The best first. Of equal scores a player's stands above a rival's. */
export const boardOf = (players: readonly Standing[], rivals: readonly Standing[]): Standing[] =>
  [...players, ...rivals].sort((a, b) => b.score - a.score);

/** From 1; 0 for one who is not on the board. */
export const placeOf = (board: readonly Standing[], { numid }: Player): number =>
  board.findIndex(row => row.numid === numid) + 1;

/** What a place wins. The tiers are keyed by their last place. */
export function tierOf<Prize>(tiers: Readonly<Record<number, Prize>>, place: number): Prize | undefined {
  return place > 0 ? Object.entries(tiers).find(([last]) => place <= Number(last))?.[1] : undefined;
}

/** As the audition and the online match list their best. */
export const rowsOnTheWire = (board: readonly Standing[], most: number) =>
  board.slice(0, most).map(({ nickname, score }) => ({ nickname, count: score }));
