export * from './gameMore';
export * from './gameMoreLayer';
export * from './moreGameItem';
export * from './moreGameList';
export * from './moreGamePage';
export * from './topGameItem';
export * from './topGamePage';
