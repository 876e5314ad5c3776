import { deployment } from '#framework/config/deployment';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { HallData } from '#lobby/data/hallData';

/** What a player shares with others. */
export const ShareType = {
  shareAward: 0,
  shareFriends: 1,
  shareNormal: 2,
  sharePrintScreen: 3,
  shareResult: 4,
} as const;

HallData.platfromConfig = {
  /** The mini-game host shows this edition its rewarded videos. */
  [BaoTiLeiXingID.TPMJ]: { VideoAdId: deployment.videoAdId },
};
