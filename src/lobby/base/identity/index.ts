export * from './headConfig';
export * from './levelConfig';
export * from './lobbyHeadController';
export * from './locationController';
export * from './playerGameDataController';
export * from './sex';
export * from './userInfoController';
