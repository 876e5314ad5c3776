export { auditionRankController } from './auditionRankController';
export { auditionRankData } from './auditionRankData';
export { AuditionRankConfig } from './config';
export { onResetScore, openAuditionHelp, resetScore } from './scoreReset';
