import type { AnalyticsProject } from '../bridges/hostBridges';
import { BaoTiLeiXingID, UniquePackageName } from '../config/edition';
import { services } from '../start/services';

export const ThinkDataSDKConfig = {
  /** Where an edition's events go; nowhere in a deployment without analytics. */
  getConfigByBaoTiLeiXing(edition: number): AnalyticsProject | null {
    if (!services.analytics) return null;
    const { projects, hosts } = services.analytics;
    return {
      appId: projects[edition in UniquePackageName ? 0 : 1],
      serverUrl: hosts[edition === BaoTiLeiXingID.TROV ? 0 : 1],
    };
  },
};
