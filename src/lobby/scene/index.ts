export * from './beautyLayer';
export * from './cameras';
export * from './hall';
export * from './hall_DVSK';
export * from './hallBg';
export * from './playerAni';
