import { Platform } from '#framework/config/platform';
import { hostOf } from '#framework/config/serviceHost';
import { pcFrame } from '#framework/pcFrame';
import { isAndroidMode, isSkAppStore } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { ClausePage, showClause, showWebPage } from '#startup/consent/agreements';
import { agreementFor, LoadingConfig } from '#startup/consent/loadingConfig';

export type Agreement = 'privacy' | 'user' | 'collected' | 'shared' | 'guardianship';
/** How each is opened. */
export type AgreementPages = Record<Agreement, () => void>;

const guardianshipAt = (page: string): string => `${hostOf('guardianship')}/jiazhang/${page}.html`;

const userAgreement = (title: string) => showWebPage(title, agreementFor(LoadingConfig.userProtocolHtml));

const web: AgreementPages = {
  privacy: () => showWebPage('隐私条款', agreementFor(LoadingConfig.privateHtml)),
  user: () => userAgreement('游戏服务'),
  collected: () => showWebPage('个人清单', agreementFor(LoadingConfig.userChannelHtml)),
  shared: () => showWebPage('第三方清单', agreementFor(LoadingConfig.shareChannelHtml)),
  guardianship: () => showWebPage('家长监护', guardianshipAt('guardianship')),
};

export const fullPages: AgreementPages = {
  ...web,
  privacy: () => (isAndroidMode() ? web.privacy() : showClause(ClausePage.privacy)),
  user: () => (isSkAppStore() ? showClause(ClausePage.user) : userAgreement('')),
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
