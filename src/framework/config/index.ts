export * from './channel';
export * from './edition';
export * from './gameConfig';
export * from './platform';
export * from './realNameGameId';
export * from './resourcesConfig';
export * from './review';
export * from './sceneName';
export { Srs } from './servers';
