import settings from '#settings';
import { GameIDList } from '../../data/gameIDList';

const { games = {} } = settings as object as { games?: Record<number, { pluginId?: string }> };

/** Games that are Android apps of their own: the client's app downloads and runs them as plug-ins. */
const pluginGames: readonly number[] = [GameIDList.Zelofish, GameIDList.PZBY];

export const isPluginGame = (gameId: number | string): boolean => pluginGames.includes(Number(gameId));

/** Under which id the plug-in framework knows a game. */
export const pluginIdOf = (gameId: number): string => games[gameId]?.pluginId ?? '';
