export * from './audition/index';
export * from './entries';
export * from './online/shuangKouRankController';
export * from './prizeMatch/banners';
export * from './prizeMatch/daJiangSaiServerController';
