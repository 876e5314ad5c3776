import { deployment } from '#framework/config/deployment';
import { GameIDList } from '#lobby/base/data/gameIDList';

/** Games that are Android apps of their own: the client's app downloads and runs them as plug-ins. */
const pluginGames: readonly number[] = [GameIDList.Zelofish, GameIDList.PZBY];

export const isPluginGame = (gameId: number | string): boolean => pluginGames.includes(Number(gameId));

/** Under which id the plug-in framework knows a game. */
export const pluginIdOf = (gameId: number): string => deployment.games[gameId]?.pluginId ?? '';
