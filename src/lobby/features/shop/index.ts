export * from './entries/offers';
export * from './entries/store';
export * from './later/offers';
export * from './later/shop';
