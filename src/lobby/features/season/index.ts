export * from './entries';
export * from './later/battlePass';
export * from './later/treasure';
