export * from './BoxRoomPage';
export * from './boxRoomLayer';
export * from './CreateDialog';
export * from './createBoxRoom';
export * from './rulePages';
