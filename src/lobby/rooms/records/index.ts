export * from './BoxRoomRecords';
export * from './GoldRecords';
export * from './recordItem';
export * from './recordLayerBR';
export * from './recordNodeBR';
