import { deployment } from '#framework/config/deployment';

const { weChat } = deployment;

/** How the partner platform knows the app. */
export const VkrConfig = {
  appId: weChat.partnerAppId,
  packageId: weChat.partnerPackageId,
  channelId: '10002',
  vkrLoginUrl: weChat.partnerLogin,
  vkrTradeUrl: weChat.partnerTrade,
  /** Midas sells a currency of its own: so many units for a yuan. */
  priceRate: 10,
  midasAppId: weChat.midasOfferId,
};
