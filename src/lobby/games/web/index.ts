export * from './gameH5';
export * from './lobbyGameH5Controller';
