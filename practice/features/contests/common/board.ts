import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';
import type { Ranking, Standing } from './Ranking';

/** The players of a contest among made-up rivals, so that none is empty. Of equal scores a player's stands above. */
export class Board {
  constructor(
    private readonly players: Ranking,
    private readonly rivals: readonly Standing[],
  ) {}

  top(most: number): Standing[] {
    return [...this.players.top(most), ...this.rivals].sort((a, b) => b.score - a.score).slice(0, most);
  }

  scoreOf({ numid }: Player): number | undefined {
    return this.players.scoreOf(numid);
  }

  /** From 1; 0 for one who is not on the board. */
  placeOf(player: Player): number {
    const { numid } = player;
    const score = this.scoreOf(player);
    if (score === undefined) return 0;
    return (
      1 + this.players.countAbove({ numid, score }) + this.rivals.filter(one => one.score > score).length
    );
  }
}

export const nameOf = ({ numid, nickname }: Omit<Standing, 'score'>, { players }: World): string =>
  nickname ?? players.numbered(numid)?.nickname ?? '';

/** What a place wins. The tiers are keyed by their last place. */
export function tierOf<Prize>(tiers: Readonly<Record<number, Prize>>, place: number): Prize | undefined {
  return place > 0 ? Object.entries(tiers).find(([last]) => place <= Number(last))?.[1] : undefined;
}

/** The players who have won something, with their places. */
export function winnersOn<Prize>(board: Board, tiers: Readonly<Record<number, Prize>>, { players }: World) {
  const lastPlace = Math.max(...Object.keys(tiers).map(Number));
  return board.top(lastPlace).flatMap(({ numid, score }, i) => {
    const prize = tierOf(tiers, i + 1);
    const player = prize && players.numbered(numid);
    return player ? [{ player, place: i + 1, score, prize }] : [];
  });
}

/** As the audition and the online match list their best. */
export const rowsOnTheWire = (board: Board, most: number, world: World) =>
  board.top(most).map(row => ({ nickname: nameOf(row, world), count: row.score }));
