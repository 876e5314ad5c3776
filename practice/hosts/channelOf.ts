import { ChannelListID } from '#framework/config/channel';
import { BaoTiLeiXingID } from '#framework/config/edition';

/** The stores that the stand-ins for hosts come from, and those that an address can name. */
const stores: Record<string, number> = {
  ios: ChannelListID.IOS_APPSTORE,
  wechat: ChannelListID.ANDROID_GAME_WECHAT,
  huawei: ChannelListID.ANDROID_HUAWEI,
  oppo: ChannelListID.ANDROID_OPPO,
  vivo: ChannelListID.ANDROID_VIVO,
  ysdk: ChannelListID.ANDROID_YYB,
  appstore: ChannelListID.IOS_APPSTORE,
};

/** The channel that a page's address asks for: the one it names, or else its edition in its host's store. */
export function channelOf(query: string): number {
  const address = new URLSearchParams(query);
  const channel = address.get('channel');
  if (channel) return Number(channel);
  const named = address.get('store') ?? address.get('host') ?? '';
  const store = stores[named] ?? ChannelListID.ANDROID_NORMAL;
  const editions: Record<string, number> = BaoTiLeiXingID;
  const edition = editions[address.get('edition')?.toUpperCase() ?? ''] ?? BaoTiLeiXingID.DVSK;
  return store * 1000 + edition;
}
