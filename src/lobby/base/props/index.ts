export * from './getProp';
export * from './lobbyPropController';
export * from './propConfig';
