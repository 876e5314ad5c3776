export * from './entries';
export * from './later/aiHead';
export * from './later/mail';
