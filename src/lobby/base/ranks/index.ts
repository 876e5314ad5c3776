export * from './NightPlate';
export * from './Place';
export * from './RankBoard';
export * from './RankRow';
export * from './rankArt';
