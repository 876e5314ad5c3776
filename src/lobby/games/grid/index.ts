export * from './CollectionGrid';
export * from './GameGrid';
export * from './GameTile';
export * from './gameItem';
export * from './gameItem_DVSK';
export * from './hallGameInfoLayer';
export * from './hallGameInfoLayer_DVSK';
export * from './hallGameInfoTopLayer';
