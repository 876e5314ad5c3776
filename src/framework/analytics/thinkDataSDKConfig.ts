/*
 * Picks an edition's analytics project and its host by two separate tests on the edition.
 */
import type { AnalyticsProject } from '../bridges/hostBridges';
import { deployment } from '../config/deployment';
import { BaoTiLeiXingID, UniquePackageName } from '../config/edition';

export const ThinkDataSDKConfig = {
  /** Where an edition's events go; nowhere in a deployment without analytics. */
  getConfigByBaoTiLeiXing(edition: number): AnalyticsProject | null {
    const { projects, hosts } = deployment.analytics;
    const appId = projects[edition in UniquePackageName ? 0 : 1];
    const serverUrl = hosts[edition === BaoTiLeiXingID.TROV ? 0 : 1];
    // The host alone decides whether there is a result; a missing project id is passed on.
    return serverUrl ? { appId, serverUrl } : null;
  },
};
