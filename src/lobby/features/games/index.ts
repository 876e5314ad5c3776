export * from './entries';
export * from './grid/CollectionGrid';
export * from './grid/GameGrid';
export * from './grid/QuickStartButton';
export * from './lobbyGameUpdateController';
export * from './web/lobbyGameH5Controller';
