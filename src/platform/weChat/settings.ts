import settings from '#settings';

/** What a deployment knows of WeChat and of the partner platform; all empty for one that leaves WeChat out. */
export const weChatSettings = {
  /** The app and its package at the partner platform. */
  partnerAppId: '',
  partnerPackageId: '',
  partnerLogin: '',
  partnerTrade: '',
  /** The app's goods at Midas, WeChat's own payment. */
  midasOfferId: '',
  /** Host of the pictures that go into WeChat's conversations. */
  pictures: '',

  /** The web build's own id at WeChat, and where WeChat asks a player for his consent. */
  webAppId: '',
  authorise: '',
  /** The login page to which WeChat sends a player of a developer's page, which it would not accept itself. */
  loginPage: '',
  // Each for the public and for a developer's page.
  signServices: ['', ''],
  syncServices: ['', ''],
  ...(settings as { weChat?: object }).weChat,
};
