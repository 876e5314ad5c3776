import type { Feature } from '../../gateway/Feature';
import { type TableGame, tableGames } from '../../gateway/rooms/tableGames';
import { serverMessages } from '../../link/serverMessages';

interface Offer extends TableGame {
  /** The ids of the games that are played this way. */
  games: readonly number[];
  families: Parameters<typeof serverMessages.addGameProtocol>[0][];
}

/** Makes a game playable in its rooms. */
export const tableFeature = ({ games, families, ...game }: Offer): Feature => ({
  start() {
    for (const family of families) serverMessages.addGameProtocol(family, game.messages);
    for (const id of games) tableGames.set(id, game);
  },
});
