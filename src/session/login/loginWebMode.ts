import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { LoginWebModeConfig } from '#framework/start/loginWebModeConfig';

export const LoginWebMode = {
  /** Every open page of the browser keeps an account of its own. */
  get isSupperPagesToAccounts(): boolean {
    return pcFrame.PLATFORM === Platform.WEB && LoginWebModeConfig.isSupperPagesToAccounts;
  },
};
