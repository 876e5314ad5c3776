/** Games that are apps of their own: none can be started yet. */
export const lobbyPluginGameController = {
  isPluginGame: (_gameId: number | string): boolean => false,
};
