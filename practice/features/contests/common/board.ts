import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';

/** A row of a board. Only a made-up rival has a name of his own here. */
export interface Standing {
  numid: number;
  nickname?: string;
  score: number;
}

/** The best first. Of equal scores a player's stands above a rival's. */
export const boardOf = (players: readonly Standing[], rivals: readonly Standing[]): Standing[] =>
  [...players, ...rivals].sort((a, b) => b.score - a.score);

/** From 1; 0 for one who is not on the board. */
export const placeOf = (board: readonly Standing[], { numid }: Player): number =>
  board.findIndex(row => row.numid === numid) + 1;

export const nameOf = ({ numid, nickname }: Standing, { players }: World): string =>
  nickname ?? players.numbered(numid)?.nickname ?? '';

/** What a place wins. The tiers are keyed by their last place. */
export function tierOf<Prize>(tiers: Readonly<Record<number, Prize>>, place: number): Prize | undefined {
  return place > 0 ? Object.entries(tiers).find(([last]) => place <= Number(last))?.[1] : undefined;
}

/** The players who have won something, with their places. */
export const winnersOn = <Prize>(
  board: readonly Standing[],
  tiers: Readonly<Record<number, Prize>>,
  { players }: World,
) =>
  board.flatMap(({ numid, score }, i) => {
    const prize = tierOf(tiers, i + 1);
    const player = prize && players.numbered(numid);
    return player ? [{ player, place: i + 1, score, prize }] : [];
  });

/** As the audition and the online match list their best. */
export const rowsOnTheWire = (board: readonly Standing[], most: number, world: World) =>
  board.slice(0, most).map(row => ({ nickname: nameOf(row, world), count: row.score }));
