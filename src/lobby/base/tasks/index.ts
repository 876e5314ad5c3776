export * from './gamePicture';
export * from './marks';
export * from './TaskRow';
