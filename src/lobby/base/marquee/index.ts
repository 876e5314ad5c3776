export * from './MarqueePlace';
export * from './runHorse';
export * from './runHorseController';
