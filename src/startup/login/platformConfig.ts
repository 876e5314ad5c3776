import { deployment } from '#framework/config/deployment';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { HallData } from '#lobby/base/data/hallData';

HallData.platfromConfig = {
  /** The mini-game host shows this edition its rewarded videos. */
  [BaoTiLeiXingID.TPMJ]: { VideoAdId: deployment.videoAdId },
};
