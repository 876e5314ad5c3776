import type { Feature } from '../../gateway/Feature';
import { type TableGame, tableGames } from '../../gateway/rooms/tableGames';

interface Offer extends TableGame {
  /** The ids of the games that are played this way. */
  games: readonly number[];
}

/** Makes a game playable in its rooms. */
export const tableFeature = ({ games, ...game }: Offer): Feature => ({
  start() {
    for (const id of games) tableGames.set(id, game);
  },
});
