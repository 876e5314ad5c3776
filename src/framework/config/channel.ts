import { BaoTiLeiXingID } from './edition';

/** Channel types: the stores and hosts that distribute the app. */
export const ChannelListID = {
  ANDROID_NORMAL: 10002,
  ANDROID_XIAOMI: 10035,
  ANDROID_HUAWEI: 60006,
  ANDROID_OPPO: 60001,
  ANDROID_VIVO: 60030,
  ANDROID_YYB: 10017,
  ANDROID_GAME_WECHAT: 10019,
  IOS_GAME_WECHAT: 20019,
  IOS_APPSTORE: 200015,
} as const;

/** The official channel has no name. */
export const UniqueChannelName: Record<number, string> = {
  [ChannelListID.ANDROID_XIAOMI]: 'XIAOMI',
  [ChannelListID.ANDROID_HUAWEI]: 'HUAWEI',
  [ChannelListID.ANDROID_OPPO]: 'OPPO',
  [ChannelListID.ANDROID_VIVO]: 'VIVO',
  [ChannelListID.ANDROID_YYB]: 'YYB',
  [ChannelListID.ANDROID_GAME_WECHAT]: 'ANDROID_GAME_WECHAT',
  [ChannelListID.IOS_GAME_WECHAT]: 'IOS_GAME_WECHAT',
  [ChannelListID.IOS_APPSTORE]: 'APPSTORE',
};

/**
 * Edition and channel type of a distribution channel id. Above 1000000 an id is the channel type and three more
 * digits, the last of which is the edition; up to there it is a bare channel type of the collection edition.
 */
export function decodeChannelId(channelid: number): { baotileixing: number; channeltype: number } {
  if (channelid <= 1000000) return { baotileixing: BaoTiLeiXingID.TROV, channeltype: channelid };
  return { baotileixing: channelid % 10, channeltype: Math.floor(channelid / 1000) };
}
