import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { AuditionRankConfig } from './config';

export { auditionRankController } from './auditionRankController';
export { auditionRankData } from './auditionRankData';
export { onResetScore, openAuditionHelp, resetScore } from './scoreReset';
export { AuditionRankConfig };

declare module '#framework/hall' {
  interface HallServices {
    AuditionRankConfig: typeof AuditionRankConfig;
  }
}

Hall.add('AuditionRankConfig', AuditionRankConfig);
GlobalData.addData('AuditionRankConfig', AuditionRankConfig);
