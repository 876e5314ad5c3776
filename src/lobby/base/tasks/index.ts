export * from './marks';
export * from './TaskRow';
