import settings from '#settings';

/** What a deployment sets for the login; a test server does without. */
interface LoginSettings {
  customerServicePhone?: string;
  /** The app's id at the payment platform. */
  ploverAppId?: number;
}

export const loginSettings: LoginSettings = settings as object;
