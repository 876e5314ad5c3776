import { weChatSettings } from '../settings';

/** How the partner platform knows the app. */
export const VkrConfig = {
  appId: weChatSettings.partnerAppId,
  packageId: weChatSettings.partnerPackageId,
  channelId: '10002',
  vkrLoginUrl: weChatSettings.partnerLogin,
  vkrTradeUrl: weChatSettings.partnerTrade,
  /** Midas sells a currency of its own: so many units for a yuan. */
  priceRate: 10,
  midasAppId: weChatSettings.midasOfferId,
};
