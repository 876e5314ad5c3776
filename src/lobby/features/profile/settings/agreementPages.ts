import { Platform } from '#framework/config/platform';
import { hostOf } from '#framework/config/serviceHost';
import { pcFrame } from '#framework/pcFrame';
import { isAndroidMode } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import {
  ClausePage,
  showClause,
  showPrivacyPolicy,
  showUserAgreement,
  showWebPage,
} from '#startup/consent/agreements';
import { agreementFor, LoadingConfig } from '#startup/consent/loadingConfig';

export type Agreement = 'privacy' | 'user' | 'collected' | 'shared' | 'guardianship';
/** How each is opened. */
export type AgreementPages = Record<Agreement, () => void>;

const guardianshipAt = (page: string): string => `${hostOf('guardianship')}/jiazhang/${page}.html`;

const web: AgreementPages = {
  privacy: () => showWebPage('隐私条款', agreementFor(LoadingConfig.privateHtml)),
  user: () => showWebPage('游戏服务', agreementFor(LoadingConfig.userProtocolHtml)),
  collected: () => showWebPage('个人清单', agreementFor(LoadingConfig.userChannelHtml)),
  shared: () => showWebPage('第三方清单', agreementFor(LoadingConfig.shareChannelHtml)),
  guardianship: () => showWebPage('家长监护', guardianshipAt('guardianship')),
};

export const fullPages: AgreementPages = {
  ...web,
  privacy: showPrivacyPolicy,
  user: showUserAgreement,
  collected: () => (isAndroidMode() ? web.collected() : showClause(ClausePage.thirdParties)),
  guardianship: () =>
    isAndroidMode() ? web.guardianship() : thirdSdkManager.getInstance().openURL(guardianshipAt('index')),
};

const isMiniGame = (): boolean => pcFrame.PLATFORM === Platform.WECHAT;

export const skinPages: AgreementPages = {
  ...web,
  privacy: () => (isMiniGame() ? showClause(ClausePage.privacy) : web.privacy()),
  user: () => (isMiniGame() ? showClause(ClausePage.user) : web.user()),
};
