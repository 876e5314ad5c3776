export { NEVER } from './catalogue/prop';
export * from './framePuppets';
export * from './getProp';
export * from './lobbyPropController';
export * from './propConfig';
