import settings from '#settings';

/** What a deployment sets for the login view; a test server does without. */
interface LoginViewSettings {
  /** The user-information service, and the text that it shares with the client for signatures. */
  userInfo?: { address: string; key: string };
  /** The app's id at the host of the plug-in games. */
  pluginHostAppId?: string;
  /** The place for rewarded videos that the mini-game host has given to the mahjong edition. */
  videoAdId?: string;
}

export const loginViewSettings: LoginViewSettings = settings as object;
