import { ChannelListID } from '#framework/config/channel';
import { GameConfig } from '#framework/config/gameConfig';

const OFFICIAL = 10009;

/** Under which number the fishing plug-in knows the stores that bring it players. */
const cpsIds: Record<number, number> = {
  [ChannelListID.ANDROID_NORMAL]: OFFICIAL,
  [ChannelListID.ANDROID_HUAWEI]: 10010,
  [ChannelListID.ANDROID_VIVO]: 10011,
  [ChannelListID.ANDROID_OPPO]: 10012,
  [ChannelListID.ANDROID_XIAOMI]: 10013,
  [ChannelListID.ANDROID_YYB]: 10014,
};

export const getZelofishCpsId = (): number => cpsIds[GameConfig.channeltype] ?? OFFICIAL;
