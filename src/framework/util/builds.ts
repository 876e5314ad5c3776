/*
 * Tells which platform, sales channel and edition the client is running as. The answers come from
 * pcFrame.PLATFORM, GameConfig.channeltype and GameConfig.baotileixing, except that isIOS asks the
 * host for its operating system. Nothing is cached: each call reads the current values, so these
 * must be set before an answer counts, and a later change shows at once.
 */
import { host } from '#engine/host/host';
import { ChannelListID, UniqueChannelName } from '../config/channel';
import { BaoTiLeiXingID, UniquePackageName } from '../config/edition';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';

const runsOn = (...platforms: Platform[]): boolean => platforms.includes(pcFrame.PLATFORM);

export const isIOSMode = (): boolean => runsOn(Platform.IOS_MOBILE);
/** The mini-game and the web build count as Android. */
export const isAndroidMode = (): boolean => runsOn(Platform.ANDROID_MOBILE, Platform.WECHAT, Platform.WEB);
/**
 * WEB_WV is a platform of its own and is not among those of isAndroidMode, so the two are never
 * true together.
 */
export const isAndroidWebMode = (): boolean => runsOn(Platform.WEB_WV);
/** Also true for a web or mini-game build on an iPhone. */
export const isIOS = (): boolean => host.os === 'ios';

const fromChannel = (...types: number[]): boolean => types.includes(GameConfig.channeltype);
/**
 * Looks at the channel alone. Callers add the platform check themselves.
 */
const isOfficial = (): boolean => fromChannel(ChannelListID.ANDROID_NORMAL, 1001, 1002, 1003, 1004);

export const isXiaoMi = (): boolean => fromChannel(ChannelListID.ANDROID_XIAOMI);
export const isHuaWei = (): boolean => fromChannel(ChannelListID.ANDROID_HUAWEI);
export const isOppo = (): boolean => fromChannel(ChannelListID.ANDROID_OPPO);
export const isVivo = (): boolean => fromChannel(ChannelListID.ANDROID_VIVO);
export const isYsdk = (): boolean => fromChannel(ChannelListID.ANDROID_YYB);
export const isSkAppStore = (): boolean => fromChannel(ChannelListID.IOS_APPSTORE);
/**
 * Either sign is enough: an iOS build from the WeChat game channel is in WeChat mode, and so is
 * the WECHAT platform with an official channel such as 1003.
 */
export const isWeChatMode = (): boolean =>
  fromChannel(ChannelListID.ANDROID_GAME_WECHAT, ChannelListID.IOS_GAME_WECHAT) || runsOn(Platform.WECHAT);
/**
 * Differs from isPlatFormGW outside Android: on CEF with channel 60001 this is false and
 * isPlatFormGW is true.
 */
export const isAndroidGW = (): boolean => isAndroidMode() && isOfficial();
/** Every iOS and desktop build counts as official. */
export const isPlatFormGW = (): boolean => !isAndroidMode() || isOfficial();

const isEdition = (id: number): boolean => GameConfig.baotileixing === id;

export const isDVSK = (): boolean => isEdition(BaoTiLeiXingID.DVSK);
export const isVeltrano = (): boolean => isEdition(BaoTiLeiXingID.TROV);
export const isTPMJ = (): boolean => isEdition(BaoTiLeiXingID.TPMJ);
export const isVQSK = (): boolean => isEdition(BaoTiLeiXingID.VQSK);
export const isTPMJWeChatMode = (): boolean => isTPMJ() && isWeChatMode();

/**
 * A channel without an entry gives an empty text, so getUniqueName still has its underscore, as in
 * "_VQSK".
 */
export const getUniqueChannelName = (): string => UniqueChannelName[GameConfig.channeltype] ?? '';
export const getUniquePackageName = (): string => UniquePackageName[GameConfig.baotileixing] ?? '';
/** Channel and edition, such as "OPPO_DVSK"; the official channel has no name of its own. */
export const getUniqueName = (): string => `${getUniqueChannelName()}_${getUniquePackageName()}`;
