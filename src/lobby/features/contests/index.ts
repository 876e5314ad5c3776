export * from './entries';
export * from './later/audition';
export * from './later/onlineMatch';
export * from './later/prizeMatch';
