import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Srs, VkrClientKey } from '#framework/config/servers';
import { WXAuthType } from './codes';

/** What the logins tell the gateway and the partner platform of this build. */
export const ServerConfig = {
  /** The lobby gateway's address; start-up chooses it. */
  get srsUrl(): string | undefined {
    return Srs.value;
  },

  /** The resource version of the build, whatever has been updated since. */
  VERSION: GameConfig.resversion,

  WXAuthType,

  /** Who this build is for others. */
  ST_DEV: {
    /** For the partner platform, in WeChat logins. */
    vkr: {
      auth_type: WXAuthType.no_auth,
      appid: GameConfig.appid,
      channel: GameConfig.channelid,
      platform_id: GameConfig.platform_id,
      package_id: deployment.weChat.partnerPackageId || GameConfig.packageid,
      platform_name: GameConfig.platform_name,
      clientkey: VkrClientKey,
    },
    /** For the payment platform. */
    plover: { ploverAppId: deployment.ploverAppId, shopId: 1017, channelId: 41 },
  },
};
